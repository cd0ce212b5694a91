import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { ShareDataService } from '@app/core/service/share-data-service';

export const NEWEST_FIRST = { ref: '', custRef: '', ordering: ' prodTrans.transDate DESC ' };

export function wholeToday() {
  return { frDate: today(), toDate: `${today()} 23:59:59` };
}

/** Selects today's orders that are delivered and paid. */
export function soldToday() {
  const { TRANS_DLV: stat, MNY_FINISH: statMny } = StatusParam;
  return { stat, statMny, ...wholeToday() };
}

/** Selects the company's customers. The caller adds what it knows of the one that it looks for. */
export function memberQuery({ transProfile }: ShareDataService) {
  return { cust: SystemParam.RS_YES, toId: transProfile.owner, userCode: '', custCode: '' };
}
