/*
 * Offers the same choices for a row in two ways: as buttons uncovered by a swipe, and in a dialog
 * opened by a button. Both come from `choicesFor`, which keeps the options that apply to the
 * record and ties them to it. A row whose options all fall away can't be swiped and has no button,
 * though it keeps the `with-options` class.
 */
import { AfterViewInit, Component, ElementRef, inject, Input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import { TranslatePipe } from '@ngx-translate/core';
import { ellipsisVertical } from 'ionicons/icons';
import { Choice, Dialogs } from '@screens/base/dialogs/dialogs';
import { RowOption } from '@screens/base/list/row-option';

/** The options that apply to a record, ready to run. */
export function choicesFor<T>(record: T, options: readonly RowOption<T>[]): Choice[] {
  // An option without `show` is offered for every record. With options A (no `show`) and B (`show`
  // returns false for this record), only A is left. Each `run` is wrapped so that it can be called
  // without the record.
  return options
    .filter(({ show }) => !show || show(record))
    .map(({ text, color, run }) => ({ text, color, run: () => run(record) }));
}

/** Numbers the rows, since an id must be unique in the page. */
let count = 0;

/** Wraps a row and offers its options: a finger swipes it, mouse and keyboard have a button. */
@Component({
  selector: 'row-options',
  imports: [IonIcon, IonItemOption, IonItemOptions, IonItemSliding, TranslatePipe],
  template: `
    @let offered = choices;
    <ion-item-sliding #sliding [class.with-options]="options.length" [disabled]="!offered.length">
      <ng-content />
      @if (offered.length) {
        <button
          type="button"
          [attr.aria-label]="'Options' | translate"
          [attr.aria-describedby]="nameId"
          (click)="choose()"
        >
          <ion-icon aria-hidden="true" [icon]="icons.ellipsisVertical" />
        </button>
      }
      <ion-item-options>
        @for (choice of offered; track choice.text) {
          <ion-item-option [color]="choice.color" (click)="sliding.close(); choice.run()">
            {{ choice.text | translate }}
          </ion-item-option>
        }
      </ion-item-options>
    </ion-item-sliding>
  `,
  styleUrl: './row-options.css',
})
export class RowOptions<T> implements AfterViewInit {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private readonly dialogs = inject(Dialogs);
  protected readonly icons = { ellipsisVertical };
  /**
   * Counted up once per instance: the first row gets `row-1`, the next `row-2`. The button refers
   * to this id, and `ngAfterViewInit` gives it to the element that holds the name.
   */
  protected readonly nameId = `row-${++count}`;
  @Input({ required: true }) row!: T;
  @Input({ required: true }) options!: readonly RowOption<T>[];

  /** The button is spoken with what the row is called. */
  ngAfterViewInit(): void {
    // This component's own template has neither element, so the match comes from the wrapped row.
    // An `h3` wins over a label, as it is the narrower name. An id the element already has is
    // replaced.
    const name = this.element.querySelector('h3') ?? this.element.querySelector('ion-label');
    if (name) name.id = this.nameId;
  }

  /**
   * Worked out anew at each reading, so an option comes or goes as `show` changes its answer. The
   * template reads it once per pass, into `offered`, so that its parts agree.
   */
  protected get choices(): Choice[] {
    return choicesFor(this.row, this.options);
  }

  protected choose(): Promise<void> {
    // The choices are built again at the click, so the dialog offers what applies to the row at
    // that moment.
    return this.dialogs.choose(this.choices);
  }
}
