import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { UserSession } from '@app/core/entity/user-session';
import { Ent } from '@app/crm/entity/ent';
import { isRelPurchaseTrans, SALES_TYPES } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { funcs, users } from '@server/channel/tables';
import { activities } from '@server/documents/tables';
import { CLEARED, NOT_DELETED } from '@server/store/codes';
import { Above, Criteria, Except, Page, ReadonlyStore, Store } from '@server/store/store';
import { View } from '@server/store/view';
import { MOBILE_NUMBER } from './company/directory';
import { homeCurr } from './company/profile';
import { ents, webSites } from './company/tables';
import { deliveries } from './deliveries/tables';
import { billed } from './invoices/invoices';
import { invoices } from './invoices/tables';
import { Order, orderLines, orders } from './orders/tables';
import { addrs, contacts, distributorRequests, members, rels } from './partners/tables';
import { payments } from './payments/tables';
import { STOCKED } from './products/stocked';
import { brands, prodPrices, prods, unassignedProds } from './products/tables';
import { articles } from './provider/tables';
import { systemInfos, taxes } from './settings/tables';
import { batches } from './stock/tables';

/*
 * Everything that a company sees of other companies, as read-only views with fixed conditions and
 * columns. Two companies are partners if one distributes the products of the other, and its grant
 * is active. Without that, a company learns no more of another than its name and code; only one that
 * asks to distribute also shows how to reach it, until it is answered.
 */

/** The company for which a view is made. A `Call` is one. */
export type Viewer = Pick<Call, 'store' | 'owner'>;

const { COMMON_ACTIVE: stat, TRANS_PO, TRANS_DELETE } = StatusParam;

/** The companies that sell the viewer's products. */
export function distributors({ store, owner }: Viewer): number[] {
  return store.everywhere.find(rels, { toId: owner, stat }).map(({ frId }) => frId);
}

/**
 * The companies whose products the viewer distributes. One whose site is disabled, or that has closed
 * its module for distributors, is left out: nobody there would see an order.
 */
export function suppliers({ store, owner }: Viewer): number[] {
  return store.everywhere
    .find(rels, { frId: owner, stat })
    .map(({ toId }) => toId)
    .filter((entId) => isInUse(store.of(entId), FuncParam.DISTRIBUTORMGT));
}

/** Whether the site of the store's company is enabled, and has the feature. */
function isInUse(store: ReadonlyStore, feature: number): boolean {
  const granted = { roleId: 0, val: feature, statFunc: stat };
  return store.count(webSites, { stat }) > 0 && store.count(funcs, granted) > 0;
}

export function partners(viewer: Viewer): number[] {
  return [...distributors(viewer), ...suppliers(viewer)];
}

/** The viewer's own company and its partners. */
export function network(viewer: Viewer) {
  const entId = [viewer.owner, ...partners(viewer)];
  return new View(viewer.store.everywhere, ents, { where: { entId } });
}

/** A company of the viewer's network, or one of its customers and suppliers. */
export function knownCompany(viewer: Viewer, entId: number): Ent | undefined {
  const { store } = viewer;
  const isMember = store.count(members, { entId }) > 0;
  return isMember ? store.everywhere.get(ents, entId) : network(viewer).get(entId);
}

/** The companies between which and the viewer there is a grant, be it active or disabled. */
export function relatedCompanies({ store, owner }: Viewer): number[] {
  return [
    ...store.find(rels).map(({ frId }) => frId),
    ...store.everywhere.find(rels, { frId: owner }).map(({ toId }) => toId),
  ];
}

/** The other companies that take distributors and have something to sell. */
export function publicSuppliers({ store, owner }: Viewer): number[] {
  const isPublic = (theirs: ReadonlyStore) =>
    isInUse(theirs, FuncParam.MODULE_FUNC_REL_COM_DISTRIBUTOR) &&
    theirs.first(prods, { ...FOR_SALE, stat });
  return store.everywhere
    .find(webSites, { owner: new Except([owner, SystemParam.APP_PROD_OWNER]) })
    .map((site) => site.owner)
    .filter((entId) => isPublic(store.of(entId)));
}

/** The viewer's requests to distribute for other companies. */
export function sentRequests({ store, owner }: Viewer) {
  return new View(store.everywhere, distributorRequests, { where: { frId: owner } });
}

/**
 * The names and codes of related companies, of both sides of a request, and of public suppliers. Where
 * the name is the mobile number with which the owner signs in, the code stands for it to strangers.
 */
export function companyNames(viewer: Viewer) {
  const { store } = viewer;
  const known = [
    viewer.owner,
    ...relatedCompanies(viewer),
    ...store.find(distributorRequests).map(({ frId }) => frId),
  ];
  const asked = sentRequests(viewer)
    .find()
    .map(({ referId }) => referId);
  const names = new View(store.everywhere, ents, {
    where: { entId: [...known, ...asked, ...publicSuppliers(viewer)] },
    columns: ['entId', 'entCode', 'name', 'fullName'],
  });
  const show = (company: Ent): Ent => {
    const { entId = 0, entCode: name, name: number = '' } = company;
    const isHidden = !known.includes(entId) && MOBILE_NUMBER.test(number);
    return isHidden ? { ...company, name, fullName: name } : company;
  };
  return {
    find: (criteria: Criteria<Ent>, page?: Page) => names.find(criteria, page).map(show),
    get: (entId: number) => names.find({ entId }).map(show).at(0),
  };
}

/** The companies whose contacts and addresses the viewer sees. */
export function reachableCompanies(viewer: Viewer): number[] {
  const asking = viewer.store.find(distributorRequests, { stat: StatusParam.COMMON_CREATE });
  return [...partners(viewer), ...asking.map(({ frId }) => frId)];
}

/** The contact persons of the reachable companies themselves, without the remarks on them. */
export function partnerContacts(viewer: Viewer) {
  return new View(viewer.store.everywhere, contacts, {
    companies: reachableCompanies(viewer),
    where: { type: TypeParam.CONTACT_T_COM },
    columns: [
      'contactId',
      'owner',
      'type',
      'kind',
      'stat',
      'name',
      'title',
      'email',
      'tel',
      'fax',
      'mobile',
      'addrId',
    ],
  });
}

/** The addresses of the reachable companies themselves. */
export function partnerAddresses(viewer: Viewer) {
  return new View(viewer.store.everywhere, addrs, {
    companies: reachableCompanies(viewer),
    where: { type: TypeParam.ADDR_T_COM_LIST },
  });
}

/** The products that a supplier sells to the viewer, without how it buys and books them. */
export function supplierProducts(viewer: Viewer, supplier: number) {
  const { store, owner } = viewer;
  const unassigned = store.of(supplier).find(unassignedProds, { entId: owner });
  return new View(store.everywhere, prods, {
    companies: suppliers(viewer).filter((entId) => entId === supplier),
    where: { ...FOR_SALE, prodAttrId: new Except(unassigned.map((one) => one.prodAttrId)) },
    columns: CATALOGUE_COLUMNS,
  });
}

/**
 * A related company's product that the viewer receives, with the name of its tax, even if it can no longer
 * order it.
 */
export function receivedProduct(viewer: Viewer, supplier: number, prodId: number) {
  const { everywhere } = viewer.store;
  const companies = relatedCompanies(viewer).filter((entId) => entId === supplier);
  const prod = new View(everywhere, prods, { companies, columns: CATALOGUE_COLUMNS }).first({
    prodId,
  });
  const tax = prod && new View(everywhere, taxes, { companies }).get(prod.salesTaxId);
  return prod && { ...prod, salesTax: tax?.name ?? '' };
}

/** The prices that a supplier has agreed with the viewer, also for what arrives after the grant's end. */
export function supplierPrices(viewer: Viewer, supplier: number) {
  return new View(viewer.store.everywhere, prodPrices, {
    companies: relatedCompanies(viewer).filter((entId) => entId === supplier),
    where: { owner: viewer.owner, type: TypeParam.PRODPRICE_DISTRIBUTOR, stat },
    columns: ['prodId', 'price', 'kind'],
  });
}

export const FOR_SALE = { kind: [TypeParam.PROD_K_P_S, TypeParam.PROD_K_S] };

const CATALOGUE_COLUMNS = [
  'prodAttrId',
  'prodId',
  'parProdAttrId',
  'subProd',
  'subName',
  'owner',
  'frId',
  'stat',
  'name',
  'ref',
  'barcode',
  'text1',
  'text2',
  'kind',
  'prodType',
  'invt',
  'brandId',
  'unit',
  'curr',
  'price',
  'priceType',
  'distributeCost',
  'salesTaxId',
  'salesDescri',
] as const;

/** The partners' stocked products that are in the viewer's catalogue too. */
export function sharedProducts(viewer: Viewer) {
  const prodId = viewer.store.sums(prods, [], ['prodId']).map((prod) => prod.prodId);
  return new View(viewer.store.everywhere, prods, {
    companies: partners(viewer),
    where: { prodId, ...STOCKED, stat: NOT_DELETED },
    columns: ['prodAttrId', 'prodId', 'owner', 'name', 'subProd', 'subName', 'unit'],
  });
}

/** What a partner has left of one of those products, without what it cost and where it lies. */
export function partnerBatches(viewer: Viewer, partner: number, prodId: number) {
  return new View(viewer.store.everywhere, batches, {
    companies: partners(viewer).filter((entId) => entId === partner),
    where: { prodId, qtyLeft: new Above(0) },
    columns: ['qtyLeft'],
  });
}

/** The taxes that the viewer's suppliers charge on their sales. */
export function supplierTaxes(viewer: Viewer) {
  return new View(viewer.store.everywhere, taxes, {
    companies: suppliers(viewer),
    where: { type: TypeParam.TAX_T_SALES },
  });
}

/** The brands, from which all companies choose. */
export function brandLibrary({ store }: Viewer) {
  return new View(store.everywhere, brands);
}

/** The company that provides the system, and to which top-ups go. */
export function systemProvider({ store }: Viewer): Pick<Ent, 'entId' | 'name'> {
  const { entId, name } = store.everywhere.get(ents, SystemParam.APP_PROD_OWNER) ?? notFound(ents);
  return { entId, name };
}

/** How the provider of the system can be paid online. */
export function providerPayModes({ store }: Viewer) {
  return new View(store.everywhere, systemInfos, {
    companies: [SystemParam.APP_PROD_OWNER],
    where: { list: 'onlinePayment' },
    columns: ['systemInfoId', 'key', 'val2', 'text1'],
  });
}

/** The provider's articles of the help. */
export function helpArticles({ store }: Viewer) {
  const companies = [SystemParam.APP_PROD_OWNER];
  return new View(store.everywhere, articles, { companies, where: { stat } });
}

/** The viewer's own site. The provider of the system sees all. */
export function visibleSites({ store, owner }: Viewer) {
  return new View(owner === SystemParam.APP_PROD_OWNER ? store.everywhere : store, webSites);
}

/** The other companies with a site. Only the provider has any. */
export function hostedCompanies(viewer: Viewer) {
  const sites = visibleSites(viewer).find({ owner: new Except(viewer.owner) });
  return new View(viewer.store.everywhere, ents, {
    where: { entId: sites.map(({ owner }) => owner) },
    columns: ['entId', 'entCode', 'name', 'parId', 'date1', 'stat'],
  });
}

/** The records of each company whose site the viewer sees, to count them. */
export function hostedStores(viewer: Viewer): ReadonlyStore[] {
  const sites = visibleSites(viewer).find();
  return sites.map(({ owner }) => viewer.store.of(owner));
}

/** An order leaves its company once it is submitted, and approved where that is needed. */
const SENT_ORDERS: Criteria<ProdTrans> = {
  stat: new Except([TRANS_PO, TRANS_DELETE]),
  statAudit: CLEARED,
};

/** The purchases that partners have placed with the viewer. */
export function receivedOrders(viewer: Viewer) {
  return sentOrders(viewer, partners(viewer), { frId: viewer.owner });
}

/** The lines of some orders that the viewer sees. */
export function linesOfOrders(viewer: Viewer, prodTransId: number[]) {
  const companies = [viewer.owner, ...partners(viewer)];
  return new View(viewer.store.everywhere, orderLines, { companies, where: { prodTransId } });
}

/** Whether the viewer may deliver an order or pass it on: its own, or one that it has received. */
export function isOpenTo(viewer: Viewer, { owner, prodTransId }: Order): boolean {
  return owner === viewer.owner || !!receivedOrders(viewer).get(prodTransId);
}

/**
 * The purchases for which the viewer has a delivery or an invoice: for one order or one buyer. They stay
 * in sight after the buyer's grant is disabled, since they have to be settled.
 */
export function servedOrders(viewer: Viewer, of: { transId: number } | { toId: number }) {
  const { store, owner } = viewer;
  const served = [
    ...store.sums(deliveries, [], ['transId'], of),
    ...store.sums(invoices, [], ['transId'], of),
  ];
  const prodTransId = served.map(({ transId }) => transId);
  const where = { frId: owner, transType: TypeParam.PRODTRANS_T_P_REL, prodTransId };
  return sentOrders(viewer, relatedCompanies(viewer), where);
}

/** The buyers' notices of some purchases from the viewer. */
export function purchaseNotices(viewer: Viewer, custId: number[]) {
  return new View(viewer.store.everywhere, activities, {
    companies: relatedCompanies(viewer),
    where: { type: TypeParam.ACTIVITY_T_PURCHASE, custId },
  });
}

/** The ids of a supplier's users, whose apps are told of the viewer's orders. */
export function supplierStaff(viewer: Viewer, supplier: number) {
  return new View(viewer.store.everywhere, users, {
    companies: suppliers(viewer).filter((entId) => entId === supplier),
    columns: ['userId'],
  });
}

/** The sales of the viewer and of its distributors. */
export function networkSales(viewer: Viewer) {
  const transType = [...SALES_TYPES, TypeParam.PRODTRANS_T_S_TAKEAWAY];
  return sentOrders(viewer, sellers(viewer), { transType });
}

/** What the viewer or one of its distributors has received for its invoices, but not from whom. */
export function networkReceipts(viewer: Viewer, toId: number) {
  return new View(viewer.store.everywhere, payments, {
    companies: sellers(viewer).filter((entId) => entId === toId),
    where: { toId, transType: TypeParam.MNYTRANS_TT_PAYMENT, stat: StatusParam.MNY_FINISH },
    columns: ['transDate', 'mny', 'toCurrRate'],
  });
}

/** The names of the staff of the viewer and of its distributors. */
export function networkStaff(viewer: Viewer) {
  return new View(viewer.store.everywhere, users, {
    companies: sellers(viewer),
    columns: ['userId', 'fullName'],
  });
}

/** The currency in which the viewer or one of its distributors keeps its books. */
export function networkCurr(viewer: Viewer, seller: number): string {
  return sellers(viewer).includes(seller) ? homeCurr(viewer.store.of(seller)) : '';
}

function sellers(viewer: Viewer): number[] {
  return [viewer.owner, ...distributors(viewer)];
}

function sentOrders({ store }: Viewer, companies: number[], where: Criteria<ProdTrans>) {
  return new View(store.everywhere, orders, { companies, where: { ...where, ...SENT_ORDERS } });
}

/**
 * Where to read an order with its lines, addresses, memo and photos: at the partner who wrote it if
 * the viewer is its seller, its buyer or that partner's supplier, else in the viewer's own store.
 */
export function storeOfOrder(viewer: Viewer, prodTransId: number): ReadonlyStore {
  const { store, owner } = viewer;
  if (store.count(orders, { prodTransId })) return store;
  const order =
    receivedOrders(viewer).get(prodTransId) ??
    sentOrders(viewer, partners(viewer), { toId: owner }).get(prodTransId) ??
    networkSales(viewer).get(prodTransId) ??
    servedOrders(viewer, { transId: prodTransId }).get(prodTransId);
  return order ? store.of(order.owner) : store;
}

/** Whether the supplier of the viewer's distribute purchase has an invoice for it that is done. */
export function isInvoicedBySupplier({ store }: Viewer, { prodTransId, frId }: Order): boolean {
  return billed(store.of(frId), { transId: prodTransId }).amt > 0;
}

// The ways in which a company changes another's records.

/** The store of a public supplier, which takes the viewer's request to distribute. */
export function storeForRequest(viewer: Viewer, supplier: number): Store {
  if (!publicSuppliers(viewer).includes(supplier)) refuse('Please select a company');
  return viewer.store.of(supplier);
}

/** The store that holds a request which the viewer has sent, and may take back. */
export function storeOfSentRequest(viewer: Viewer, messageId: number): Store {
  const { referId } = sentRequests(viewer).get(messageId) ?? notFound(distributorRequests);
  return viewer.store.of(referId);
}

/** The store of one of the viewer's suppliers, which notes the products that it no longer gets. */
export function storeOfAssignments(viewer: Viewer, supplier: number): Store {
  if (!suppliers(viewer).includes(supplier)) notFound(members);
  return viewer.store.of(supplier);
}

/**
 * The caller's request at the distributor to which a transfer order goes, and which gets a goods
 * receipt for it. There it has no user, but its notices are sent with the others.
 */
export function transferReceiver(call: Call, owner: number): Call {
  if (!distributors(call).includes(owner)) refuse('Please select a related company');
  const { name, stat: siteStat } = network(call).get(owner)!;
  if (siteStat !== stat) refuse('The account of {{name}} is disabled', { name });
  return callAt(call, owner);
}

/**
 * The caller's request at the other company of a transfer that has left, whatever has become of their
 * relation: the receiver's for the sender's order, and the sender's for the order of the receipt.
 */
export function transferPartner(call: Call, { transType, frId, toId }: Order): Call {
  const isIncoming = transType === TypeParam.PRODTRANS_T_TRANSFER_IN;
  if (!isIncoming && transType !== TypeParam.PRODTRANS_T_TRANSFER) notFound(orders);
  return callAt(call, isIncoming ? frId : toId);
}

/** The caller's request at the supplier of their distribute purchase. */
export function supplierOf(call: Call, { transType, frId }: Order): Call {
  if (!isRelPurchaseTrans(transType)) notFound(orders);
  return callAt(call, frId);
}

function callAt(call: Call, owner: number): Call {
  const session = Object.assign(new UserSession(), { owner, lang: call.session.lang });
  const there = new Call(call.store.of(owner), session, call.sessions, {});
  return Object.assign(there, { notices: call.notices });
}

/**
 * The store of a purchase that the viewer has received, and marks as delivered or passed on. Its mark can
 * also be taken back after the buyer's grant is disabled.
 */
export function storeOfReceivedOrder(viewer: Viewer, prodTransId: number): Store | undefined {
  const received = sentOrders(viewer, relatedCompanies(viewer), { frId: viewer.owner });
  const order = received.get(prodTransId);
  return order && viewer.store.of(order.owner);
}
