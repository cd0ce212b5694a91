import { PayItm } from '@app/crm/entity/pay-itm';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransDet } from '@app/fms/entity/mny-trans-det';
import { stmts } from '@server/areas/ledger/tables';
import { Row, table } from '@server/store/table';

/** Payments, receipts, other income and other expense, which `transType` and `frId` tell apart. */
export const payments = table(
  MnyTrans,
  {
    mnyTransId: 'id',
    owner: 'int',
    ref: 'text',
    custRef: 'text',
    type: 'int',
    transType: 'int',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    curr: 'text',
    toCurrRate: 'real',
    mny: 'real',
    mnyUse: 'real',
    crtDate: 'text',
    text1: 'text',
    text2: 'text',
    userId: 'int',
    userName: 'text',
    stat: 'int',
    statAudit: 'int',
    bankStat: 'int',
  },
  {
    form: {
      payType: 'int',
      val1: 'text',
      val2: 'text',
      stmtId: stmts,
      transDate: 'day',
      rmk: 'note',
    },
    search: ['custRef', 'frName', 'toName'],
    date: 'transDate',
    indexes: [['transDate'], ['frId', 'transDate'], ['toId', 'transDate']],
  },
);

export type Payment = Row<typeof payments>;

export const paymentLines = table(
  MnyTransDet,
  {
    mnyTransDetId: 'id',
    mnyTransId: 'int',
    invId: 'int',
    type: 'int',
    mnyInv: 'real',
    invCustRef: 'text',
    transCustRef: 'text',
  },
  { indexes: [['mnyTransId'], ['invId']] },
);

export type PaymentLine = Row<typeof paymentLines>;

export const payItms = table(PayItm, {
  payItmId: 'id',
  name: 'text',
  catgyType: 'int',
  fundType: 'int',
  iraCodeId: 'int',
  stmtId: 'int',
  descri: 'text',
  stat: 'int',
});
