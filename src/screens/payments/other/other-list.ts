import { Directive } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransOther } from '@app/fms/entity/mny-trans-other';
import { FormParams, MnyTransList } from '../mny-trans-list';

/** The company's other expenses or other incomes. */
@Directive()
export abstract class OtherList extends MnyTransList<MnyTransOther> {
  protected abstract readonly title: string;
  protected abstract list(query: MnyTrans): Reply<MnyTransOther[]>;

  /** The server expects the same query for incomes as for expenses; only the action differs. */
  protected fetch(query: MnyTrans) {
    const frId = this.shareDataService.userSession.owner;
    return this.list({ ...query, frId, transType: TypeParam.MNYTRANS_TT_OTHER_EXPENSE });
  }

  protected openForm(params: FormParams): Promise<void> {
    return this.navigation.push('OtherMnyTransCreate', params);
  }

  protected gotoDetail({ mnyTransId }: MnyTrans): Promise<void> {
    return this.navigation.push('OtherMnyTransDetail', { mnyTransId });
  }
}
