import type { InfiniteScrollCustomEvent } from '@ionic/angular';
import {
  Component,
  ContentChild,
  Directive,
  DoCheck,
  ElementRef,
  inject,
  Input,
  TemplateRef,
} from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { IonItemDivider } from '@ionic/angular/ion-item-divider';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { PagedLoader } from '@screens/base/loading/paged-loader';
import { LoadState } from '../page/load-state';
import { ListPortion } from './list-portion';
import { RowOptions } from './row-options';

/**
 * The template of a row: `<ion-item *row="loader; let prod">`. The loader gives the row its type.
 */
@Directive({ selector: 'ng-template[row]' })
export class RowTemplate<T extends object> {
  @Input({ required: true }) row!: Loader<T[]>;
  readonly template = inject<TemplateRef<{ $implicit: T }>>(TemplateRef);

  static ngTemplateContextGuard<T extends object>(
    _: RowTemplate<T>,
    context: unknown,
  ): context is { $implicit: T } {
    return !!context;
  }
}

/** The usual and the largest number of rows in a portion. */
const PORTION = 10;
const LONGEST_PORTION = 100;
/** How many more rows each scroll to the end renders. */
const BATCH = 30;

interface Headed<T> {
  row: T;
  heading?: string;
}

/**
 * The rows of a loader under their headings, each with its options. It renders more of them, and
 * loads further pages, as the user scrolls. It also shows that they are loading or have failed.
 */
@Component({
  selector: 'record-list',
  imports: [
    IonInfiniteScroll,
    IonInfiniteScrollContent,
    IonItemDivider,
    IonLabel,
    NgTemplateOutlet,
    ListPortion,
    LoadState,
    RowOptions,
    TranslatePipe,
  ],
  templateUrl: './record-list.html',
  styleUrl: './record-list.css',
})
export class RecordList<T extends object> implements DoCheck {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private drawn?: T[];
  /** What the loader held when the rows were drawn. */
  private loaded?: T[];
  private clearings = -1;
  private limit = BATCH;
  @Input({ required: true }) loader!: Loader<T[]>;
  /** The rows to show, if they are a selection of the loader's. */
  @Input() rows?: T[];
  @Input() options: readonly RowOption<T>[] = [];
  /** The heading above a row; rows with the same one stand together. */
  @Input() groupBy?: (row: T) => string;
  /** How a heading is shown, if not as it is compared. */
  @Input() headingOf = (group: string) => group;
  @ContentChild(RowTemplate) protected template!: RowTemplate<T>;
  protected portions: Headed<T>[][] = [];

  ngDoCheck(): void {
    const { value, error, clearings } = this.loader;
    const rows = this.rows ?? value;
    if (!rows && error) this.portions = [];
    if (this.drawn === rows) return;
    // The loader was cleared, or the screen has selected other rows of what it holds.
    const isNewList = this.clearings !== clearings || this.loaded === value;
    this.drawn = rows;
    this.loaded = value;
    if (!rows) return;
    this.clearings = clearings;
    if (isNewList) this.startAtTop();
    this.draw(rows);
  }

  protected get paged(): PagedLoader<T> | undefined {
    return this.loader instanceof PagedLoader ? this.loader : undefined;
  }

  protected get hasMore(): boolean {
    const { drawn = [], paged } = this;
    return drawn.length > this.limit || (!!paged && !paged.complete && !paged.nextPage.error);
  }

  private draw(rows: T[]): void {
    this.portions = portions(rows.slice(0, this.limit), this.groupBy);
    requestAnimationFrame(() => void this.fill());
  }

  private startAtTop(): void {
    this.limit = BATCH;
    const { element } = this;
    const edge = element.closest('ion-content')?.getBoundingClientRect().top ?? 0;
    if (element.getBoundingClientRect().top < edge) element.scrollIntoView();
  }

  private async showMore(): Promise<void> {
    const { drawn = [], limit } = this;
    this.limit = Math.min(limit, drawn.length) + BATCH;
    if (drawn.length > limit) this.draw(drawn);
    else await this.paged?.more();
  }

  /** Rows that don't fill the screen can't be scrolled, so the next page is loaded at once. */
  private async fill(): Promise<void> {
    const content = this.element.closest<HTMLIonContentElement>('ion-content');
    const { scrollHeight = 0, clientHeight = 0 } = (await content?.getScrollElement()) ?? {};
    if (clientHeight && scrollHeight <= clientHeight && this.hasMore) await this.showMore();
  }

  protected async more(event: Event): Promise<void> {
    await this.showMore();
    await (event as InfiniteScrollCustomEvent).target.complete();
  }
}

/**
 * Splits the rows into portions at their headings, since a heading sticks only within its portion.
 */
function portions<T>(rows: T[], groupBy?: (row: T) => string): Headed<T>[][] {
  const cut: Headed<T>[][] = [];
  let last: string | undefined;
  for (const row of rows) {
    const group = groupBy?.(row);
    const isNew = group !== last || !groupBy;
    const { length = Infinity } = cut.at(-1) ?? {};
    if ((isNew && length >= PORTION) || length >= LONGEST_PORTION) cut.push([]);
    cut.at(-1)!.push({ row, heading: isNew ? group : undefined });
    last = group;
  }
  return cut;
}
