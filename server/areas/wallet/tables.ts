import { MnyTrans } from '@app/fms/entity/mny-trans';
import { table } from '@server/store/table';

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
