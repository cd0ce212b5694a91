import { MnyTrans } from '@app/fms/entity/mny-trans';
import { table } from '@server/store/table';

class ShownAmount {
  shownAmountId?: number;
  prodTransId?: number;
  mny?: number;
}

/** What was due when a counter order got its last QR code, and so what the payment screen shows. */
export const shownAmounts = table(
  ShownAmount,
  { shownAmountId: 'id', prodTransId: 'int', mny: 'real' },
  { indexes: [['prodTransId']] },
);

class StoredTopUp extends MnyTrans {}

/** What a company pays into its wallet. Top-ups book nothing, so they aren't among its payments. */
export const topUps = table(
  StoredTopUp,
  {
    mnyTransId: 'id',
    ref: 'text',
    type: 'int',
    frId: 'int',
    toId: 'int',
    toName: 'text',
    curr: 'text',
    mny: 'real',
    transDate: 'day',
    stat: 'int',
  },
  { alias: 'mnyTrans', date: 'transDate', indexes: [['transDate']] },
);
