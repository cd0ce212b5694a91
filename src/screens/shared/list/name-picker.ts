import { Directive } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { answer, Reply } from '@app/core/entity/result';
import { PickerPage } from '@screens/base/list/picker-page';
import { ListSearch } from '@screens/shared/list/list-search';
import { kit } from '@screens/shared/page/kit';

/** The imports of the components that share `name-picker.html`. */
export const namePickerKit = [kit, ListSearch] as const;

/**
 * Chooses from a list that the server can't search: it comes whole, and the names are looked
 * through here.
 */
@Directive()
export abstract class NamePicker<T extends object> extends PickerPage<T> {
  readonly query: BaseEntity = { size: 30, keywords: '' };
  protected readonly letter = (row: T) => this.letterOf(this.nameOf(row));
  private all?: T[];
  private searched?: string;

  abstract readonly heading: string;
  protected abstract fetchAll(): Reply<T[]>;
  protected abstract nameOf(row: T): string;

  protected async fetch({ keywords = '', index = 0, size = 0 }: BaseEntity) {
    // Whoever asks for the same once more wants to see what has changed.
    const again = !index && keywords === this.searched;
    this.searched = keywords;
    if (again || !this.all) {
      const result = await this.fetchAll();
      if (!result.ok) return result;
      this.all = result.data;
    }
    const found = this.all.filter((row) => matches(this.nameOf(row), keywords));
    return answer(found.slice(index, index + size));
  }
}

function matches(name: string, text: string): boolean {
  return name.toLowerCase().includes(text.toLowerCase());
}
