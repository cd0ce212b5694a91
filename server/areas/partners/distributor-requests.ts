import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import {
  companyNames,
  deleteRequests,
  insertRequest,
  publicSuppliers,
  sentRequests,
  suppliers,
} from '@server/areas/cross-company';
import { isPendding } from '@app/core/entity/status-rules';
import { Answer, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { setStatus } from '@server/channel/standard-actions';
import { addDistributor } from './grants';
import { distributorRequests } from './tables';

const { DISTRIBUTOR_SUPPLIER_MGT: ASKING, MODULE_FUNC_REL_COM_DISTRIBUTOR: ANSWERING } = FuncParam;
const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

const decide = (stat: number) => setStatus(distributorRequests, 'messageIdList', stat, isPendding);

/** A company asks a supplier to become its distributor, and the supplier answers. */
export const distributorRequestActions: Area = {
  ...requireRight([ASKING], { getPublicDistributorSupplierList, sendDistributorSupplierRequest }),
  ...requireRight([ANSWERING], {
    approveDistributorSupplierRequestList,
    rejectDistributorSupplierRequestList: decide(COMMON_UNACTIVE),
  }),
  ...requireRight([ASKING, ANSWERING], {
    getDistributorSupplierRequestList,
    deleteDistributorSupplierRequestListByStat,
  }),
};

function getPublicDistributorSupplierList(call: Call): Answer {
  const companies = companyNames(call).find({ entId: publicSuppliers(call) }, { ordering: 'name' });
  return { WebSite: companies.map(({ entId, name }) => ({ owner: entId, ownerName: name })) };
}

/** A company may ask again once it has been rejected, or its grant disabled. */
function sendDistributorSupplierRequest(call: Call): string {
  const referId = call.number('message.referId');
  if (referId === call.owner) refuse('Your company can not be its own distributor');
  if (suppliers(call).includes(referId)) refuse('You are already a distributor of this company');
  if (sentRequests(call).count({ referId, stat: COMMON_CREATE })) {
    refuse('Your request to this company is still waiting for an answer');
  }
  insertRequest(call, referId);
  return 'Submitted';
}

function approveDistributorSupplierRequestList(call: Call): Answer {
  const answer = decide(COMMON_ACTIVE)(call);
  const approved = call.store.find(distributorRequests, { messageId: call.ids('messageIdList') });
  for (const { frId } of approved) addDistributor(call, frId);
  return answer;
}

/** The sent requests if the form names a sender, else the received ones; the latest first. */
function getDistributorSupplierRequestList(call: Call): Answer {
  const isSender = call.number('message.frId') > 0;
  checkRight(call, isSender ? ASKING : ANSWERING);
  const page = { ...call.page(distributorRequests), ordering: 'messageId DESC' };
  const requests = isSender
    ? sentRequests(call).find({}, page)
    : call.store.find(distributorRequests, {}, page);
  const names = companyNames(call);
  return {
    Message: requests.map((request) => ({
      ...request,
      senderName: names.get(request.frId)?.name,
      receiverName: names.get(request.referId)?.name,
    })),
  };
}

/** The grant of an approved request stays. */
function deleteDistributorSupplierRequestListByStat(call: Call): string {
  const messageId = call.ids('messageIdList');
  if (sentRequests(call).count({ messageId })) checkRight(call, ASKING);
  if (call.store.count(distributorRequests, { messageId })) checkRight(call, ANSWERING);
  return deleteRequests(call, messageId) ? 'Done' : refuse('No Data');
}
