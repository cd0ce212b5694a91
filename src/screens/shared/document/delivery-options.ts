import { inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import {
  isProdTransfCancelable,
  isProdTransfDeleteable,
  isProdTransfEditable,
} from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { RowOption } from '@screens/base/list/row-option';
import { Navigation } from '@screens/base/navigation/navigation';

/** Tells of which deliveries the signed-in user may do more than read them. */
export function deliveryWriter(): (delivery: ProdTransf) => boolean {
  const funcService = inject(FuncService);
  const doCreate_f = funcService.checkCurrUserFuncByVal(FuncParam.DOCREATE);
  const rentalDO_f = funcService.checkCurrUserFuncByVal(FuncParam.RENTAL_DO);
  return ({ type }) => doCreate_f || (rentalDO_f && type === TypeParam.PRODTRANSF_T_RENTAL_DO);
}

/** "Edit", "Cancel" and "Delete" of a delivery order or a goods receipt, wherever it is shown. */
export function deliveryOptions(actions: {
  cancel: (delivery: ProdTransf) => unknown;
  delete: (delivery: ProdTransf) => unknown;
}): RowOption<ProdTransf>[] {
  const navigation = inject(Navigation);
  const mayWrite = deliveryWriter();
  return [
    {
      text: 'Edit',
      color: 'medium',
      show: (delivery) => mayWrite(delivery) && isProdTransfEditable(delivery),
      run: ({ prodTransfId }) => navigation.push('DOWithInv', { prodTransfId }),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: (delivery) => mayWrite(delivery) && isProdTransfCancelable(delivery),
      run: actions.cancel,
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (delivery) => mayWrite(delivery) && isProdTransfDeleteable(delivery),
      run: actions.delete,
    },
  ];
}
