/*
 * Works out which kinds of document apply to one staff member and shows an `ApproverChoice` for
 * each, grouped into cards. The rights are the staff member's and come from the server in one
 * request, while the features are those of the current site. The page saves nothing itself: each
 * choice loads and saves on its own.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { mapReply, Reply } from '@app/core/entity/result';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { SessionPage } from '@screens/base/page/session-page';
import { kit } from '@screens/shared/page/kit';
import { ApproverChoice } from './approver-choice';
import { APPROVER_ROWS, ApproverRow } from './approver-rows';

/**
 * `right ?? []` drops a row that needs no right, and the set drops repeats: `CLAIMEDIT` stands in
 * four rows but is asked for once.
 */
const RIGHTS = new Set(APPROVER_ROWS.flat().flatMap(({ right }) => right ?? []));

/** Chooses who approves each kind of document that one staff member may write. */
@Component({
  selector: 'staff-approver-create',
  imports: [ApproverChoice, kit],
  template: `
    <screen-page heading="Approvers" [loader]="loader">
      @for (group of loader.value; track group) {
        <div class="card">
          @for (row of group; track row.type) {
            <approver-choice [label]="labelOf(row)" [type]="row.type" [owner]="userId" />
          }
        </div>
      } @empty {
        @if (loader.value) {
          <p class="empty">{{ 'No Data' | translate }}</p>
        }
      }
    </screen-page>
  `,
})
export class StaffApproverCreate extends SessionPage {
  private readonly funcService = inject(FuncService);
  private readonly transForChina = this.shareDataService.checkTransForChina();
  protected readonly loader = preload(() => this.initUserApproverData());
  /** The staff member. */
  userId!: Needed<number>;

  /**
   * `chinaLabel` falls back to `label`, so a row without one reads the same in both modes.
   */
  protected labelOf({ label, chinaLabel = label }: ApproverRow): string {
    return this.transForChina ? chinaLabel : label;
  }

  /** The groups of rows that apply to the staff member. */
  private initUserApproverData(): Reply<ApproverRow[][]> {
    const reply = this.funcService.getUserFuncListByValList({
      funcValList: [...RIGHTS].join(),
      'func.userId': this.userId,
      'func.entId': this.shareDataService.userSession.owner,
    });
    return mapReply(reply, (granted) => {
      // A row without a right depends on its features alone.
      const applies = ({ right, features }: ApproverRow) =>
        (!right || granted.some(({ val }) => val === right)) &&
        features.every((feature) => this.funcService.checkCurrWebSiteFuncByVal(feature));
      // A group that has lost all its rows is dropped too, or it would be drawn as an empty card.
      // If no group is left, the empty list brings up "No Data".
      return APPROVER_ROWS.map((group) => group.filter(applies)).filter(({ length }) => length);
    });
  }
}
