import { isProdTransCancelable, isProdTransDeleteable } from '@app/core/entity/status-rules';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { RowOption } from '@screens/base/list/row-option';

/** "Cancel" and "Delete", each for the orders whose state allows it. */
export function endingOptions(actions: {
  cancel: (order: ProdTrans) => unknown;
  delete: (order: ProdTrans) => unknown;
}): RowOption<ProdTrans>[] {
  return [
    { text: 'Cancel', color: 'danger', show: isProdTransCancelable, run: actions.cancel },
    { text: 'Delete', color: 'danger', show: isProdTransDeleteable, run: actions.delete },
  ];
}
