/*
 * Edits a stored draft of an expense or income together with its pay item and its memo, which are
 * loaded and sent as one. read gathers the three into a Draft, the form changes that, and write or
 * submit flattens it through paramsOf into the parameters of one request. Two tests tell the kinds
 * apart: side goes by who pays and sets the labels, while isExpense goes by the transaction type
 * and picks the server action.
 */
import { Component, inject } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { fields, Id, Params } from '@app/core/util/fields';
import { PayItm } from '@app/crm/entity/pay-itm';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage } from '@screens/base/page/draft-page';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { isExpense, sideOf } from './other-sides';
import { PayItmReader } from './pay-itm-reader';

interface Draft {
  other: MnyTrans;
  /** The chosen "Expense Type", and what it is chosen from. */
  payItmId?: number;
  payItms: PayItm[];
  memo: Rmk;
}

/** The form of an "other" expense or income. The record tells which of the two it is. */
@Component({
  selector: 'other-mny-trans-create',
  templateUrl: './other-mny-trans-create.html',
  imports: [DetailNote, DocumentAlbum, DraftBar, formKit, kit],
})
export class OtherMnyTransCreate extends DraftPage<Draft> {
  private readonly mnyTransService = inject(MnyTransService);
  private readonly payItmReader = inject(PayItmReader);
  private readonly rmkService = inject(RmkService);

  mnyTransId: Needed<Id>;
  protected readonly ALBUM_T_MNY_ATTACHMENT = TypeParam.ALBUM_T_MNY_ATTACHMENT;

  /**
   * Worked out anew on each access, so it follows the record once that has loaded. Before that,
   * sideOf gets undefined and answers with the expense side.
   */
  protected get side() {
    return sideOf(this.record?.other);
  }

  /** The line and the memo are saved with the record, so they are in before the form shows. */
  protected async read(): Reply<Draft> {
    // The record has to come first, since PayItmReader needs its transType to choose between the
    // expense and the income items.
    const other = await dataOf(this.mnyTransService.getMnyTransById(this.mnyTransId));
    const query = { owner: this.mnyTransId, type: TypeParam.RMK_T_MNY };
    // These two don't depend on each other, so they run together. If either fails, there is no
    // Draft, and saving can't overwrite a line or memo that was never read.
    const [{ currPayItmList, currExpensePayItm }, memo] = await Promise.all([
      dataOf(this.payItmReader.read(other)),
      dataOf(this.rmkService.getRmkByAttr(query)),
    ]);
    return success({
      other: { ...other, crtDate: getDayFromDB(other.crtDate) },
      payItmId: currExpensePayItm?.payItmId,
      payItms: currPayItmList,
      memo,
    });
  }

  /** The server expects the customer as the payee, also of an income. */
  async gotoSelectCustomer(other: MnyTrans): Promise<void> {
    const customer = await this.navigation.modal('CustomerSelector');
    if (!customer) return;
    // The id goes to toId for both kinds, but the name goes where the side shows it: toName for an
    // expense, frName for an income.
    other.toId = customer.entId;
    other[this.side.partnerName] = customer.fullName;
  }

  protected override write(draft: Draft): Reply {
    return isExpense(draft.other)
      ? this.mnyTransService.saveOtherExpenseAllData(this.paramsOf(draft))
      : this.mnyTransService.saveOtherIncomeAllData(this.paramsOf(draft));
  }

  protected submit(draft: Draft): Reply {
    return isExpense(draft.other)
      ? this.mnyTransService.doneOtherExpenseAllData(this.paramsOf(draft))
      : this.mnyTransService.doneOtherIncomeAllData(this.paramsOf(draft));
  }

  /**
   * Any status other than "creating" counts as submitted, also that of a cancelled or deleted
   * record.
   */
  protected isSubmitted({ other }: Draft): boolean {
    return other.stat !== StatusParam.COMMON_CREATING;
  }

  /**
   * One action serves both kinds here, unlike in the lists, where each kind has its own.
   */
  protected delete(): Reply {
    return this.mnyTransService.deleteMnyTransList(this.mnyTransId);
  }

  /**
   * The session's owner replaces frId in a copy, so the record on the screen keeps its payer. Only
   * the fields named here are sent, each with its prefix, such as "mnyTrans.toId". The chosen pay
   * item travels as the invId of the line, which is where PayItmReader looks for it on the next
   * read.
   */
  private paramsOf({ other, payItmId, memo }: Draft): Params {
    return {
      ...fields('mnyTrans', { ...other, frId: this.shareDataService.userSession.owner }, [
        'mnyTransId',
        'custRef',
        'frId',
        'toId',
        'crtDate',
        'curr',
        'mnyUse',
        'mny',
        'text1',
        'text2',
        'rmk',
      ]),
      'mnyTransDet.invId': payItmId,
      'mnyRmk.rmk1': memo.rmk1,
    };
  }
}
