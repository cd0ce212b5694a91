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
import { IonSpinner } from '@ionic/angular/ion-spinner';
import type { InfiniteScrollCustomEvent } from '@ionic/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { ListPage } from '@screens/base/list/list-page';
import { PullRefresh } from '../page/pull-refresh';
import { ListPortion } from './list-portion';
import { RowOptions } from './row-options';

/**
 * The template of a row: `<ion-item *row="this; let prod">`. The list only gives the row its type.
 */
@Directive({ selector: '[row]' })
export class RowTemplate<T extends object> {
  @Input({ required: true }) row!: { rows?: T[] };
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

interface Headed<T> {
  row: T;
  heading?: string;
}

type RowSource<T extends object> = Pick<
  ListPage<T, never>,
  'rows' | 'complete' | 'options' | 'load' | 'more'
>;

/**
 * The rows of a list screen: pulled down to refresh, under headings, with their options, and
 * more of them as the user scrolls.
 */
@Component({
  selector: 'record-list',
  imports: [
    IonInfiniteScroll,
    IonInfiniteScrollContent,
    IonItemDivider,
    IonLabel,
    IonSpinner,
    NgTemplateOutlet,
    ListPortion,
    PullRefresh,
    RowOptions,
    TranslatePipe,
  ],
  templateUrl: './record-list.html',
  styleUrl: './record-list.css',
})
export class RecordList<T extends object> implements DoCheck {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private drawn?: T[];
  /** A list screen, or what shows rows in its place. */
  @Input({ required: true }) screen!: RowSource<T>;
  /** The heading above a row; rows with the same one stand together. */
  @Input() groupBy?: (row: T) => string;
  @ContentChild(RowTemplate) protected template!: RowTemplate<T>;
  protected portions: Headed<T>[][] = [];

  ngDoCheck(): void {
    const { rows } = this.screen;
    if (this.drawn === rows) return;
    this.drawn = rows;
    this.portions = portions(rows ?? [], this.groupBy);
    requestAnimationFrame(() => void this.fill());
  }

  /** Rows that don't fill the screen can't be scrolled, so the next page is loaded at once. */
  private async fill(): Promise<void> {
    const content = this.element.closest<HTMLIonContentElement>('ion-content');
    const { scrollHeight = 0, clientHeight = 0 } = (await content?.getScrollElement()) ?? {};
    if (clientHeight && scrollHeight <= clientHeight && !this.screen.complete) {
      await this.screen.more();
    }
  }

  protected async more(event: Event): Promise<void> {
    await this.screen.more();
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
