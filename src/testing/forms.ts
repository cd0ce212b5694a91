/*
 * Describes for each form screen who opens it, with which parameters, and how its result is found
 * again, and gives helpers that open, fill and submit such a form. Importing it has effects: the
 * top-level statements write orders, deliveries, invoices, payrolls and rental records into the
 * demo stores, and later ones build on earlier ones, so their order matters. The table of forms is
 * evaluated after that and flattened into tried. A test hands an entry of tried to show, then to
 * fillAndSave or shownIn, while pickers are answered from PICKED.
 */
import { Position } from '@app/core/device/position';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { FormPage } from '@screens/base/page/form-page';
import { Screen, ScreenName } from '@screens/registry';
import { assets } from '@server/areas/assets/tables';
import { attendances, prjJobs, schedules } from '@server/areas/attendance/tables';
import { claims } from '@server/areas/claims/tables';
import { ents } from '@server/areas/company/tables';
import { deliveries, deliveryLines, placements } from '@server/areas/deliveries/tables';
import { invoices } from '@server/areas/invoices/tables';
import { leveRecords, leves } from '@server/areas/leave/tables';
import { Account } from '@server/areas/ledger/account';
import { credit, debit, findAccount } from '@server/areas/ledger/book';
import { writeJournal } from '@server/areas/ledger/demo';
import { journalLines, journals, stmts } from '@server/areas/ledger/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { addrs, contacts, members } from '@server/areas/partners/tables';
import { bankTransfers, payItms, payments } from '@server/areas/payments/tables';
import { writeFund, writePayroll } from '@server/areas/payroll/demo';
import { payrollLines, payrolls } from '@server/areas/payroll/tables';
import { placeCounterOrder } from '@server/areas/pos/demo-counter';
import { timeslots } from '@server/areas/pos/tables';
import {
  brands,
  prodCatgys,
  prodImgs,
  prodPrices,
  prodRels,
  prods,
} from '@server/areas/products/tables';
import { prjs } from '@server/areas/projects/tables';
import {
  contractLines,
  contracts,
  devices,
  quotaLines,
  serviceLines,
  ServiceOrder,
} from '@server/areas/rental/tables';
import {
  catgyDatas,
  systemInfos,
  terms,
  transClasses,
  transLocations,
} from '@server/areas/settings/tables';
import { staffPayItms } from '@server/areas/staff/tables';
import { invtIdOf } from '@server/areas/stock/records';
import {
  batches,
  stockLogs,
  storageAreas,
  storageSpaces,
  warehouses,
} from '@server/areas/stock/tables';
import { users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { audits, rmks } from '@server/documents/tables';
import { dayAfter } from '@server/store/days';
import { Row, Shape, Table } from '@server/store/table';
import { addClaim } from '@server/testing/claims';
import { draftDelivery, submitDelivery } from '@server/testing/deliveries';
import { draftServiceOrder, installDevice, postStep } from '@server/testing/devices';
import { draftInvoice, submitInvoice } from '@server/testing/invoices';
import { beginOrder, submitOrder } from '@server/testing/orders';
import { writeOther } from '@server/testing/other-money';
import { fieldsOf, fillForm } from './fill-form';
import { demoUsers, OpenedScreen, openNamed } from './open';

const T = TypeParam;
/**
 * Names and variables are matched by position, so both lists must keep the same order.
 */
const [mei, wei, priya, grace, joyce, chen, siti] = demoUsers(
  'mei',
  'wei',
  'priya',
  'grace',
  'joyce',
  'chen',
  'siti',
);
/**
 * Plain store below means mei's. Records of the other companies are reached through their own
 * user, as in siti.store.
 */
const { store } = mei;
// Resolves at once with undefined, so a form that asks for the position doesn't wait for a device.
vi.spyOn(Position.prototype, 'current').mockResolvedValue(undefined);

/** The screens that extend `FormPage`. */
type FormName = {
  /**
   * A screen whose type has the back and cancel of FormPage keeps its name; any other becomes
   * never and drops out of the union. Since forms is a Record over this type, a new form screen
   * without an entry there doesn't compile.
   */
  [N in ScreenName]: Screen<N> extends Pick<FormPage<object>, 'back' | 'cancel'> ? N : never;
}[ScreenName];

/**
 * The helpers below build the variants. What edits returns has neither reopen nor tables, because
 * its params already name a stored record. What creates returns has reopen and remove, which make
 * sense only after a save, as both look for the user's latest row. What posts returns has tables
 * instead.
 */
interface Form {
  user: DemoUser;
  /** The parameters with which it is opened. */
  params: object;
  /** The parameters that open what it has created. */
  reopen?: () => object;
  /** Deletes what it has created, as a colleague would. */
  remove?: () => void;
  /** Where its fields are stored, if it can't be opened again. */
  tables?: Shape[];
  /** The labels of fields that don't show again what was typed. */
  except?: string[];
}

/** The form of a stored record. */
function edits(user: DemoUser, params: object): Form {
  return { user, params };
}

/**
 * The form of a new record, which can then be edited. `param` is the parameter that opens it: one of
 * its columns, or the record itself.
 */
function creates<R extends object>(
  user: DemoUser,
  table: Table<R>,
  params = {},
  param: string = table.key,
): Form {
  // Runs only when called, so that latest finds the row which the form has just stored. If param
  // is a column, its value is passed: "entId" with a row whose entId is 7 gives { entId: 7 }. If
  // the row has no such column, the whole row becomes the value, as a screen that takes a record
  // expects.
  const reopen = () => {
    const row = user.latest(table);
    return { ...params, [param]: param in row ? row[param as keyof R] : row };
  };
  const remove = () => {
    const row = user.latest(table);
    // Typed as a plain object, because nothing says that R has a stat; whether it does is found
    // out from the row below.
    const deleted: object = { stat: StatusParam.COMMON_DELETE };
    const id = Number(row[table.key]);
    // A row with a stat stays in its table and is only marked as deleted. A row without one is
    // really removed.
    if ('stat' in row) user.store.update(table, id, deleted);
    else user.store.delete(table, id);
  };
  return { user, params, reopen, remove };
}

/** A form that can't be opened again with what was typed. */
function posts(user: DemoUser, tables: Shape[], params = {}): Form {
  return { user, tables, params };
}

/** Leaves out fields that don't show again what was typed. */
function except(labels: string[], form: Form): Form {
  return { ...form, except: labels };
}

/** The popup that decides the first waiting document. Each names the document in its own way. */
function decides(user: DemoUser, type: number, ...tables: Shape[]): Form {
  // The document must be waiting for this very user. If there is none, the destructuring below
  // throws while the module loads, and every test that imports it fails. So a document has to be
  // submitted to the right approver before the table of forms is evaluated.
  const waiting = { type, auditor: user.user, stat: StatusParam.COMMON_CREATE };
  const { auditId, custId: id } = user.store.first(audits, waiting)!;
  // The audit's custId is the id of the audited document. It goes out under five names at once,
  // three at the top level and two nested in auditPayroll and auditFund, so no case is needed for
  // each type.
  const ids = { attendanceId: id, claimId: id, leveId: id };
  const records = { auditPayroll: { payrollId: id }, auditFund: { fundId: id } };
  const params = { auditId, action: SystemParam.RS_YES, ...ids, ...records };
  // A decision is looked for in audits first, then in the document's own tables. For a claim that
  // makes [audits, claims].
  return posts(user, [audits, ...tables], params);
}

// What the forms need

const tea = store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
/**
 * The product of the stock orders below, and what the picker for a build answers.
 */
const hamper = store.first(prods, { name: 'Afternoon Tea Hamper' })!;
const customer = store.first(members, { fullName: 'Harbour Café' })!.entId;
/**
 * An invoice to mei's company that is still in its first state. Its sender is the payee with whom
 * the Payment form opens.
 */
const bill = store.first(invoices, { toId: mei.owner, stat: StatusParam.COMMON_CREATE })!;
const space = store.first(storageSpaces, {})!;
/**
 * Warehouse and area are taken from one and the same space, so the ids that StorageSpaceCreate
 * gets belong together.
 */
const { owner: warehouseId, storageAreaId } = space;
/**
 * The first day of the month that lies 100 days ahead. On 2026-01-05 that day is 2026-04-15, which
 * is cut to 2026-04 and gives 2026-04-01.
 */
const bizDate = `${dayAfter(today(), 100).slice(0, 7)}-01`;
// The first kinds of claim and leave are free, and no entitlement names them.
siti.store.delete(systemInfos, { list: ['claimType', 'leaveType'], val1: ['1', '2'] });
siti.store.delete(leveRecords, { type: [1, 2] });

/**
 * Begins an order as mei with one line, a single piece at 5, and doesn't submit it, so a form can
 * still change it. Values in head are spread last and win over transType; RelPurchase uses it to
 * name the seller. The result holds just the id, in the shape that both the next request and a
 * form's params take.
 */
function order(transType: number, { prodId } = tea, head = {}) {
  const prodTrans = { prodTransId: beginOrder(mei, { transType, ...head }) };
  const prodTransItm = { prodId, qty: 1, price: 5 };
  mei.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  return prodTrans;
}
/**
 * Read back as a full record, since the forms for lines, billing and shipping are given the order
 * itself.
 */
const prodTrans = store.get(orders, order(T.PRODTRANS_T_S).prodTransId)!;
/**
 * Several deliveries and invoices are drawn from this one sale, here and in the table of forms.
 * With 99 pieces, taking one at a time doesn't use it up.
 */
const sale = submitOrder(mei, { transType: T.PRODTRANS_T_S, toId: customer }, [
  { prodId: tea.prodId, qty: 99, price: 5 },
]);

// With a third account, the payer can change alone.
const cash = findAccount(store, Account.CASH);
/**
 * A copy of the cash account. Its stmtId is blanked so that the store gives the copy an id of its
 * own, which is then used as savings.
 */
const { stmtId: savings } = store.insert(stmts, { ...cash, stmtId: undefined, code: '1011' });
const bankTransfer = { frId: cash.stmtId, toId: savings, mny: 5, crtDate: today() };
// The BankTransfer entry that edits takes its id from this transfer, as the latest one that mei
// has.
mei.do('bank/createBankTransfer', { bankAccountLog: bankTransfer });

/**
 * Part of each address comes from kind. "Transfer" calls createTransferProdTrans and then
 * createProdTransItmForTransfer. "Build" and "Decompose" have their own first call but share
 * createProdTransItmForBuild for the line, since a decomposition has no address of its own for
 * that.
 */
function stockOrder(kind: 'Transfer' | 'Build' | 'Decompose') {
  const prodTrans = mei.do(`trans/create${kind}ProdTrans`, {}) as Row<typeof orders>;
  const prodTransItm = { prodId: hamper.prodId, qty: 2 };
  const line = kind === 'Transfer' ? kind : 'Build';
  mei.do(`trans/createProdTransItmFor${line}`, { prodTrans, prodTransItm });
  return prodTrans;
}

const transfer = stockOrder('Transfer').prodTransId;
// The order was created from an empty body, so its receiver, siti's company, has to be set in a
// step of its own.
mei.do('trans/updateProdTransToId', { prodTrans: { prodTransId: transfer, toId: siti.owner } });

// The approver has to be set before the document is submitted. What wei submits here waits for
// mei, and that gives DOAudit and InvAudit something to decide.
wei.setApprover(T.AUDITREL_T_SALES_DO, mei);
submitDelivery(wei, sale, [1]);
wei.setApprover(T.AUDITREL_T_SALES_INV, mei);
submitInvoice(wei, sale, [1]);
// What mei submits waits for wei, so that it can still be changed.
for (const type of [T.AUDITREL_T_SALES_DO, T.AUDITREL_T_SALES_INV]) mei.setApprover(type, wei);
mei.do('claim/verifyClaim', { claim: { claimId: addClaim(priya), mnyClaim: 40 } });

const prodTransf = {
  ...store.first(deliveries, { toId: mei.owner, stat: 20 })!,
  toWarehouseId: space.owner,
};
const prodTransfItm = store.first(deliveryLines, { prodTransfId: prodTransf.prodTransfId })!;
// Receives five pieces without placing them in a space. DOReceivingItmEdit starts from this state,
// hence its pendingStorageQty of 5.
mei.do('transf/createReceivingItm', {
  prodTransf,
  prodTransfItm: { ...prodTransfItm, qty: 5, batchRef: 'B-1' },
});
/**
 * Read at once, before another delivery line is stored and becomes the latest.
 */
const gathered = mei.latest(deliveryLines).prodTransfItmId;

/**
 * For siti the stock is named by the product's id alone. For mei's warehouse, InvtAddForWH
 * combines product and space with invtIdOf.
 */
const stock = { invtId: siti.store.first(batches, {})!.prodId };
/**
 * Kept as a record and not as an id, because PayrollPayItmCreate is opened with the payroll
 * itself.
 */
const currPayroll = store.get(payrolls, writePayroll(mei, { staffId: wei.user, bizDate }))!;

const renter = { toId: joyce.store.first(members, { fullName: 'Little Acorn School' })!.entId };
const currRentalQuota = joyce.do('rental/createRentalQuota', { rentalQuota: renter });
// The quota's fields are spread into the line, which carries its id along and ties the line to it.
joyce.do('rental/createRentalQuotaItm', {
  rentalQuotaItm: { ...(currRentalQuota as object), prodName: 'Copier', qtyProd: 1, mnyRent: 9 },
});
const currRentalContract = joyce.store.first(contracts, { toName: 'Tanjong Law Chambers' })!;
const { rentalContractId } = currRentalContract;
const currRentalContractItm = joyce.store.first(contractLines, { rentalContractId })!;
// With a filter in place of an id, update reaches every line of this contract. The high quantity
// leaves room for the devices that are installed later.
joyce.store.update(contractLines, { rentalContractId }, { qtyProd: 99 });
/**
 * The device is installed first, as the argument, because the service order is drafted for it.
 */
const currRentalService = draftServiceOrder(joyce, installDevice(joyce));
const freeService = joyce.do('rental/createRentalServiceWithoutContract', {}) as ServiceOrder;
// No contract supplies the customer of this order, so the renter is saved into it before a form
// opens it.
postStep(joyce, 'save', freeService, renter);

/** What the pickers answer. */
const second = (table: Shape) => (user: DemoUser) =>
  user.store.find(table as Table<object>, {}, { size: 2 })[1];
const partner = () => ({ entId: siti.owner, name: 'Kopi Corner' });
/**
 * Each answer is a function that runs when a form opens the picker, so it sees what is stored by
 * then. Those made with second ask for two rows and take the later one, which is undefined if the
 * table has only one. A picker without an entry makes the mock in show throw, so a form that uses
 * a new picker needs a line here.
 */
const PICKED: Partial<Record<ScreenName, (user: DemoUser) => object>> = {
  BrandSelector: (user) => user.latest(brands),
  ChartOfAccountSelector: second(stmts),
  CustContactSelector: second(contacts),
  CustomerSelector: second(members),
  DistributorSupplierSelector: () => ({ entId: chen.owner, name: '上海春风贸易' }),
  PartnerSelector: partner,
  ProdSelector: second(prods),
  ProdSelectorForBuild: () => hamper,
  ProdSelectorView: second(prods),
  RelCustSelector: second(members),
  // Gives the sender of bill, so the payee that is picked has an invoice to settle.
  RelSupplierSelector: () => store.first(members, { entId: bill.frId })!,
  // Looked up by user name, since the second user of the store needn't be an engineer.
  StaffEngineerSelector: (user) => user.store.first(users, { userName: 'hafiz' })!,
  StaffSelector: second(users),
  StaffSelectorForPayroll: second(users),
  SupplierSelector: second(members),
};

/** Each form with what it needs, or why it isn't tried. */
const forms: Record<FormName, Form | Form[] | string> = {
  AddrCreate: [
    creates(mei, addrs, { owner: customer, type: T.ADDR_T_MEMBER_LIST }),
    creates(mei, addrs, { owner: mei.owner, type: T.ADDR_T_COM_LIST }),
    creates(chen, addrs, { owner: chen.latest(members).entId, type: T.ADDR_T_MEMBER_LIST }),
  ],
  AssetCreate: creates(mei, assets),
  AttendanceAudit: decides(mei, T.AUDITREL_T_ATTENDANCE, attendances),
  AttendanceCreate: creates(mei, attendances),
  BankTransfer: [
    posts(mei, [bankTransfers]),
    edits(mei, { bankAccountLogId: mei.latest(bankTransfers).bankAccountLogId }),
  ],
  ClaimAudit: decides(mei, T.AUDITREL_T_CLAIM, claims),
  ClaimCreate: creates(mei, claims),
  ClaimTypeCreate: creates(siti, systemInfos),
  ClaimVerify: decides(mei, T.AUDITREL_T_CLAIM_VERIFIER, claims),
  ContactCreate: [
    creates(mei, contacts, { owner: customer, type: T.CONTACT_T_MEMBER }),
    creates(mei, contacts, { owner: mei.owner, type: T.CONTACT_T_COM }),
  ],
  CustCreate: [mei, chen].map((user) => creates(user, members, {}, 'entId')),
  DOAudit: decides(mei, T.AUDITREL_T_SALES_DO),
  DOPicking: 'has no field',
  DOReceivingItmAdd: posts(mei, [deliveryLines], { prodTransf, prodTransfItm, pendingRcvdQty: 2 }),
  DOReceivingItmEdit: posts(mei, [placements], {
    prodTransf,
    prodTransfItmId: gathered,
    pendingStorageQty: 5,
  }),
  DOWithInv: edits(mei, { prodTransfId: draftDelivery(mei, sale).prodTransfId }),
  DepartmentCreate: creates(mei, catgyDatas),
  DistributorCreate: posts(mei, [ents]),
  FundAudit: decides(wei, T.AUDITREL_T_FUND),
  FundCreate: except(
    ['Paid By Employee', 'Paid By Employer'],
    edits(mei, { fundId: writeFund(mei, { staffId: wei.user, bizDate }) }),
  ),
  InvAudit: decides(mei, T.AUDITREL_T_SALES_INV),
  InvChinaAudit: decides(chen, T.AUDITREL_T_CHINA_SALES_INV),
  InvChinaRefUpdate: posts(chen, [invoices], {
    invId: chen.store.first(invoices, { transType: 2, stat: 90 })!.invId,
  }),
  InvPayment: posts(mei, [payments], {
    invId: store.first(invoices, { frId: mei.owner, stat: StatusParam.COMMON_CREATE })!.invId,
  }),
  InvWithDO: edits(mei, { invId: draftInvoice(mei, sale).invId }),
  InvtAdd: posts(siti, [stockLogs, batches], stock),
  InvtAddForWH: posts(mei, [stockLogs, batches], { invtId: invtIdOf(tea.prodId, space.owner) }),
  InvtDecrease: posts(siti, [stockLogs], stock),
  InvtDecreaseForWH:
    'takes only a batch that lies in the space; sends the same fields as "InvtAddForWH"',
  JournalCreate: edits(mei, {
    certificateId: writeJournal(mei, {}, [debit(Account.WAGES, 5), credit(Account.BANK, 5)]),
  }),
  JournalEntityEdit: edits(mei, {
    certificate: mei.latest(journals),
    stmtLogId: mei.latest(journalLines).stmtLogId,
  }),
  LeaveAudit: 'takes only days that add up',
  LeaveCreate: creates(mei, leves),
  LeaveRecordCreate: creates(grace, leveRecords),
  LeaveTypeCreate: creates(siti, systemInfos),
  OrderAudit: decides(mei, T.AUDITREL_T_SALES),
  OrderBillEdit: edits(mei, { prodTrans }),
  OrderItmEdit: except(['Discount(%)'], creates(mei, orderLines, { prodTrans })),
  OrderItmEditForBuild: creates(mei, orderLines, { prodTrans: stockOrder('Build') }),
  OrderItmEditForTransfer: creates(mei, orderLines, { prodTrans: stockOrder('Transfer') }),
  OrderRmk: edits(mei, {
    owner: mei.latest(orderLines).prodTransItmId,
    ownerType: T.RMK_T_PT_PRODITM,
  }),
  OrderShippingEdit: edits(mei, { prodTrans }),
  OrderTable: edits(siti, {
    prodTrans: siti.store.get(orders, placeCounterOrder(siti, { dishes: { Laksa: 2 } })),
  }),
  OtherMnyTransCreate: edits(mei, {
    mnyTransId: writeOther(mei, 'saveOtherExpense', 'Rent', {}).mnyTransId,
  }),
  POSOrder: 'stores each change at once',
  POSPayment: 'prints a receipt',
  PayItmCreate: creates(mei, payItms),
  Payment: except(
    ['Payee'],
    posts(
      mei,
      [payments, rmks],
      mei.do('mny/gotoMnyTransPayment', { mnyTrans: { toId: bill.frId } }) as object,
    ),
  ),
  PaymentAudit: decides(mei, T.AUDITREL_T_SALES_PAYMENT),
  PaymentReceiving: posts(
    mei,
    [payments, rmks],
    mei.do('mny/gotoMnyTransReceiving', { mnyTrans: { frId: customer } }) as object,
  ),
  PayrollAudit: decides(wei, T.AUDITREL_T_PAYROLL),
  PayrollCreate: edits(mei, { payrollId: currPayroll.payrollId }),
  PayrollPayItmCreate: creates(mei, payrollLines, { currPayroll }),
  PrjCatgyCreate: creates(mei, catgyDatas),
  PrjCreate: creates(mei, prjs),
  PrjJobCreate: [
    except(['Staff'], posts(mei, [prjJobs])),
    except(['Staff'], posts(mei, [prjJobs], { prjJobId: mei.latest(prjJobs).prjJobId })),
  ],
  ProdBuild: edits(mei, { prodTransId: stockOrder('Build').prodTransId }),
  ProdCatgyCreate: creates(mei, prodCatgys),
  ProdCreate: [mei, grace].map((user) => creates(user, prods, {}, 'prodAttrId')),
  ProdDecompose: edits(mei, { prodTransId: stockOrder('Decompose').prodTransId }),
  ProdImgCreate: edits(mei, {
    prodImgId: store.insert(prodImgs, { prodId: tea.prodId }).prodImgId,
  }),
  ProdRelBuildCreate: except(['Product'], posts(mei, [prodRels], { prod: tea })),
  ProdRelPriceCreate: [T.PRODPRICE_SUPPLIER_MEMBER, T.PRODPRICE_DISTRIBUTOR].map(
    (currProdPriceType) =>
      creates(mei, prodPrices, { currProd: tea, currProdPriceType }, 'currProdPrice'),
  ),
  ProdSubPriceCreate: creates(mei, prods, { currParProd: tea }, 'currProd'),
  Purchase: edits(mei, order(T.PRODTRANS_T_P)),
  Quotation: edits(mei, order(T.PRODTRANS_T_Q)),
  RelDistributorCreate: posts(mei, [ents]),
  RelPurchase: edits(
    mei,
    order(T.PRODTRANS_T_P_REL, chen.store.first(prods, {}), { frId: chen.owner }),
  ),
  RentalAudit: decides(grace, T.AUDITREL_T_RENTAL_QUOTA),
  RentalContractCreate: edits(joyce, {
    currRentalContract: joyce.store.first(contracts, { stat: StatusParam.COMMON_CREATE }),
  }),
  RentalContractInstallItmEdit: except(
    ['Contacts'],
    creates(joyce, devices, { currRentalContract }, 'currRentalContractInstallItm'),
  ),
  RentalContractItmEdit: creates(
    joyce,
    contractLines,
    { currRentalContract },
    'currRentalContractItm',
  ),
  RentalContractItmProdEdit: creates(
    joyce,
    contractLines,
    { currRentalContract, currRentalContractItm },
    'currRentalContractItmProd',
  ),
  RentalQuotaCreate: edits(joyce, { currRentalQuota }),
  RentalQuotaItmEdit: creates(joyce, quotaLines, { currRentalQuota }, 'currRentalQuotaItm'),
  RentalServiceCreate: except(
    ['Product', 'Model', 'Reading Date'],
    edits(joyce, { currRentalService }),
  ),
  RentalServiceCreateWithoutContract: except(
    ['Reading Date'],
    edits(joyce, { currRentalService: freeService }),
  ),
  RentalServiceItmEdit: except(
    ['Qty.'],
    creates(joyce, serviceLines, { currRentalService }, 'currRentalServiceItm'),
  ),
  Sale: edits(mei, order(T.PRODTRANS_T_S)),
  SaleToRel: edits(mei, order(T.PRODTRANS_T_S_REL)),
  ScheduleCreate: creates(mei, schedules),
  StaffAddrCreate: edits(mei, { userId: mei.user }),
  StaffCreate: except(['Password', 'Comfirm Password'], creates(mei, users)),
  StaffJobCreate: edits(mei, { userId: mei.user }),
  StaffPayItmCreate: creates(mei, staffPayItms, { currStaff: store.get(users, mei.user) }),
  StaffWorkScheduleCreate: except(
    ['Company Work Schedule'],
    posts(mei, [schedules], { currStaffList: [{ userId: wei.user }] }),
  ),
  StorageAreaCreate: creates(mei, storageAreas, { warehouseId }),
  StorageSpaceCreate: creates(mei, storageSpaces, { warehouseId, storageAreaId }),
  TermsCreate: creates(mei, terms),
  TimeslotCreate: creates(siti, timeslots),
  TransClassCreate: creates(mei, transClasses),
  TransLocationCreate: creates(mei, transLocations),
  TransferToRel: edits(mei, { prodTransId: transfer }),
  WHCreate: creates(mei, warehouses),
  WorkScheduleCreate: creates(mei, systemInfos),
};

/** The forms that are tried, each with its name. */
export const tried = (Object.keys(forms) as FormName[]).flatMap((name) => {
  const cases = forms[name];
  // A string is the reason for leaving a form out and gives no case. Wrapping and flattening
  // treats a single form and an array alike, so AddrCreate yields three entries with the same name
  // and AssetCreate yields one.
  return typeof cases === 'string' ? [] : [cases].flat().map((form) => ({ name, ...form }));
});
export type Tried = (typeof tried)[number];

/** Opens a form, in which the pickers answer by themselves. */
export async function show({ name, user }: Tried, params: object) {
  // A demo user holds an id, while a screen is opened by user name, so the name is looked up
  // first.
  const as = user.store.get(users, user.user)!.userName;
  // The params are an argument of their own, so one entry can be opened with its params and later
  // again with what reopen returns.
  const opened = await openNamed<ScreenName>(name, { as, params });
  // Set once the screen is open. From then on every modal resolves at once with the answer for
  // this user, and no picker is rendered.
  opened.navigation.modal.mockImplementation((picker: ScreenName) =>
    Promise.resolve(PICKED[picker]!(user)),
  );
  return opened;
}

/** What the fields show, but for those that don't show again what was typed. */
export function shownIn(opened: OpenedScreen<object>, { except = [] }: Tried) {
  // Labels are compared as a whole, so an entry such as "Discount(%)" must be spelled exactly as
  // the screen shows it.
  return fieldsOf(opened).filter(([label]) => !except.includes(label));
}

/** Changes every field, or those with certain labels, presses the first button, and gives what was typed. */
export async function fillAndSave(
  opened: OpenedScreen<object>,
  form: Tried,
  isChanged?: (label: string) => boolean,
) {
  await fillForm(opened, isChanged);
  // Read before the save, while the form is certain to be open. It is taken from the screen and
  // not from what was typed, so it also holds the picked values and the fields left alone.
  const typed = shownIn(opened, form);
  await save(opened);
  // A refusal would also end the wait in save, so this is what tells a stored form from a refused
  // one. Comparing with an empty list prints the message when it fails.
  expect(opened.dialogs.alertError.mock.calls).toEqual([]);
  return typed;
}

/** Presses the first button, and waits until the form has closed or has told the user something. */
export async function save(opened: OpenedScreen<object>) {
  const { navigation, dialogs } = opened;
  // Any of the three counts as an outcome: a form may close, complain, or stay open with a message
  // of success.
  const outcomes = [navigation.close, dialogs.alertError, dialogs.showSuccess];
  // The mocks keep the calls of earlier saves, so only a growing number shows that this one is
  // done. With one call before, the wait below ends at two.
  const before = outcomes.flatMap(({ mock }) => mock.calls).length;
  (opened.fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('footer-bar ion-button')!
    .click();
  // A save may send one request after another, so the check is repeated, each time after the open
  // replies are in. If nothing has happened after five seconds, the last failed check is thrown.
  await vi.waitFor(
    async () => {
      await opened.waitForReplies();
      expect(outcomes.flatMap(({ mock }) => mock.calls).length).toBeGreaterThan(before);
    },
    { timeout: 5000 },
  );
}

/** Presses the filled button, which submits a document that could also be saved. */
export async function submit({ fixture, waitForReplies }: OpenedScreen<object>): Promise<void> {
  const page = fixture.nativeElement as HTMLElement;
  const buttons = page.querySelectorAll<HTMLIonButtonElement>('footer-bar ion-button');
  // Chosen by its look and not by its place, unlike in save. If all buttons are outlined, find
  // gives undefined and the click throws.
  [...buttons].find(({ fill }) => fill !== 'outline')!.click();
  // Waits just for the replies and checks no outcome, so that is left to the caller.
  await waitForReplies();
}
