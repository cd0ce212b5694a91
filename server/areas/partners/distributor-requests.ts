/*
 * Carries a distributor request from the list of companies that can be asked to its answer and
 * deletion. A request is a single row in the asked company's store: the supplier finds it in
 * call.store, while the sender reaches it through sentRequests and storeOfSentRequest. It starts
 * as COMMON_CREATE and becomes COMMON_ACTIVE or COMMON_UNACTIVE, and approval also enters the
 * sender as a distributor.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isPendding } from '@app/core/entity/status-rules';
import {
  companyNames,
  publicSuppliers,
  sentRequests,
  storeForRequest,
  storeOfSentRequest,
  suppliers,
} from '@server/areas/cross-company';
import { Answer, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { listedIds, listedRows } from '@server/channel/rows';
import { setStatus } from '@server/channel/standard-actions';
import { addDistributor } from './grants';
import { distributorRequests } from './tables';

const { DISTRIBUTOR_SUPPLIER_MGT: ASKING, MODULE_FUNC_REL_COM_DISTRIBUTOR: ANSWERING } = FuncParam;
const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

/** A company asks a supplier to become its distributor, and the supplier answers. */
export const distributorRequestActions: Area = {
  ...requireRight([ASKING], { getPublicDistributorSupplierList, sendDistributorSupplierRequest }),
  ...requireRight([ANSWERING], {
    approveDistributorSupplierRequestList,
    rejectDistributorSupplierRequestList: setStatus(
      distributorRequests,
      COMMON_UNACTIVE,
      isPendding,
    ),
  }),
  ...requireRight([ASKING, ANSWERING], {
    getDistributorSupplierRequestList,
    deleteDistributorSupplierRequestListByStat,
  }),
};

function getPublicDistributorSupplierList(call: Call): Answer {
  const companies = companyNames(call).find({ entId: publicSuppliers(call) }, { ordering: 'name' });
  // Strangers read this list, so it passes on nothing but the id and the name.
  return { WebSite: companies.map(({ entId, name }) => ({ owner: entId, ownerName: name })) };
}

/** A company may ask again once it has been rejected, or its grant disabled. */
function sendDistributorSupplierRequest(call: Call): string {
  const referId = call.number('message.referId');
  if (referId === call.owner) refuse('Your company can not be its own distributor');
  if (suppliers(call).includes(referId)) refuse('You are already a distributor of this company');
  // Counts pending rows only, so an earlier request that was answered does not block a new one.
  if (sentRequests(call).count({ referId, stat: COMMON_CREATE })) {
    refuse('Your request to this company is still waiting for an answer');
  }
  const request = { frId: call.owner, referId, stat: COMMON_CREATE };
  storeForRequest(call, referId).insert(distributorRequests, request);
  return 'Submitted';
}

function approveDistributorSupplierRequestList(call: Call): Answer {
  // The status goes first: setStatus refuses a request that is no longer pending, and then no
  // grant is added.
  const answer = setStatus(distributorRequests, COMMON_ACTIVE, isPendding)(call);
  for (const { frId } of listedRows(call, distributorRequests)) addDistributor(call, frId);
  return answer;
}

/** The sent requests if the form names a sender, else the received ones; the latest first. */
function getDistributorSupplierRequestList(call: Call): Answer {
  const isSender = call.number('message.frId') > 0;
  // The action is open to holders of either right, so the one for the chosen list is checked here.
  checkRight(call, isSender ? ASKING : ANSWERING);
  const page = { ...call.page(distributorRequests), ordering: 'messageId DESC' };
  // The sender's id in the form merely selects the list. Whose requests are found depends on the
  // call, so naming another company does not show its requests.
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

/** Either side deletes a request for both. The grant of an approved one stays. */
function deleteDistributorSupplierRequestListByStat(call: Call): string {
  // Takes ids and not rows, because a sent request is not in the caller's own store.
  for (const messageId of listedIds(call, distributorRequests)) {
    // A row found in the caller's store was received. Otherwise it must be one the caller sent,
    // and the right to check changes with it.
    const isReceived = call.store.get(distributorRequests, messageId);
    checkRight(call, isReceived ? ANSWERING : ASKING);
    const store = isReceived ? call.store : storeOfSentRequest(call, messageId);
    store.delete(distributorRequests, messageId);
  }
  return 'Deleted';
}
