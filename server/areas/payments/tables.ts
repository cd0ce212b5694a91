import { PayItm } from '@app/crm/entity/pay-itm';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransDet } from '@app/fms/entity/mny-trans-det';
import { table } from '@server/store/table';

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
    payType: 'int',
    val1: 'text',
    val2: 'text',
    stmtId: 'int',
    transDate: 'text',
    crtDate: 'text',
    rmk: 'text',
    text1: 'text',
    text2: 'text',
    userId: 'int',
    userName: 'text',
    stat: 'int',
    statAudit: 'int',
    bankStat: 'int',
  },
  {
    search: ['custRef', 'frName', 'toName'],
    date: 'transDate',
    indexes: [['transDate'], ['frId'], ['toId']],
  },
);

export const paymentLines = table(
  MnyTransDet,
  {
    mnyTransDetId: 'id',
    mnyTransId: 'int',
    invId: 'int',
    type: 'int',
    mnyInv: 'real',
    invRef: 'text',
    invCustRef: 'text',
    mnyTransRef: 'text',
    mnyTransCustRef: 'text',
    transRef: 'text',
    transCustRef: 'text',
  },
  { indexes: [['mnyTransId'], ['invId']] },
);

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
