export { InvDetail } from './invoice/inv-detail';
export { InvMgt } from './invoice/inv-mgt';
export { InvWithDO } from './invoice/inv-with-do';
export { InvChinaDetail } from './tax-invoice/inv-china-detail';
export { InvChinaMgt } from './tax-invoice/inv-china-mgt';
export { InvChinaRefUpdate } from './tax-invoice/inv-china-ref-update';
