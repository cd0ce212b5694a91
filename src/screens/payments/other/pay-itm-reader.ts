import { inject, Injectable } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { PayItm } from '@app/crm/entity/pay-itm';
import { LookupService } from '@app/erp/service/lookup-service';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransDet } from '@app/fms/entity/mny-trans-det';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { isExpense } from './other-sides';

interface PayItms {
  /** The active pay items of the record's kind. */
  currPayItmList: PayItm[];
  /** Of these, the one that the record names. If it has several lines, the last such one. */
  currExpensePayItm?: PayItm;
}

/** Reads the pay items of an "other" expense or income. */
@Injectable({ providedIn: 'root' })
export class PayItmReader {
  private readonly lookupService = inject(LookupService);
  private readonly mnyTransService = inject(MnyTransService);

  async read(record: MnyTrans): Reply<PayItms> {
    const list = isExpense(record) ? 'S_K_MNY_EXPENSE_PAYITM_LIST' : 'S_K_MNY_INCOME_PAYITM_LIST';
    const query = { mnyTransId: record.mnyTransId, type: TypeParam.MNYTRANSDET_T_PAYITM };
    const [currPayItmList, lines] = await Promise.all([
      dataOf(this.lookupService.get(list)),
      dataOf(this.mnyTransService.getMnyTransDetList(Object.assign(new MnyTransDet(), query))),
    ]);
    const named = lines.map(({ invId }) => currPayItmList.find((one) => one.payItmId === invId));
    return success({ currPayItmList, currExpensePayItm: named.filter(Boolean).at(-1) });
  }
}
