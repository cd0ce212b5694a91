import { computed, Directive, signal } from '@angular/core';
import { searchable } from '@app/core/entity/search';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { ListSearch } from '@screens/shared/list/list-search';
import { kit } from '@screens/shared/page/kit';

/** The imports of the components that share `name-picker.html`. */
export const namePickerKit = [kit, ListSearch] as const;

/** Chooses from a list that the server sends whole. The names are searched on the device. */
@Directive()
export abstract class NamePicker<T extends object> extends WholeListPage<T, T> {
  readonly keywords = signal('');
  protected readonly letter = (row: T) => this.letterOf(this.nameOf(row));
  private readonly matches = computed(() => {
    const keywords = searchable(this.keywords());
    if (!keywords) return this.loader.value;
    return this.loader.value?.filter((row) => searchable(this.nameOf(row)).includes(keywords));
  });

  private pause?: ReturnType<typeof setTimeout>;

  abstract readonly title: string;
  protected abstract nameOf(row: T): string;

  /** Runs when the user has typed a name that isn't listed. */
  protected onNoMatch?(): Promise<void>;

  protected search(keywords: string): void {
    this.keywords.set(keywords);
    clearTimeout(this.pause);
    this.pause = setTimeout(() => {
      if (this.rows && !this.rows.length) void this.onNoMatch?.();
    }, 500);
  }

  override get rows(): T[] | undefined {
    return this.matches();
  }

  select(row: T): Promise<void> {
    return this.close(row);
  }
}
