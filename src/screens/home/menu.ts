/*
 * Describes, as constant data, what can be reached from the home screens: the sections of the
 * menu, the documents and staff records that can be started, and the tabs. Nothing here checks a
 * right. A tile names its screen and the rights that go with it, and the pages filter these arrays
 * before showing them. In a section, `titleRight` concerns the heading alone, while `rights`
 * concerns the section as a whole. Order matters: `TabsPage` starts with the first tab left after
 * filtering, and 'Business', which comes first, asks for no right.
 */
import {
  addCircleOutline,
  appsOutline,
  bagHandleOutline,
  bookOutline,
  briefcaseOutline,
  businessOutline,
  calendarOutline,
  cardOutline,
  cartOutline,
  cashOutline,
  chatboxEllipsesOutline,
  chatbubblesOutline,
  checkboxOutline,
  constructOutline,
  cubeOutline,
  cutOutline,
  documentTextOutline,
  flameOutline,
  downloadOutline,
  extensionPuzzleOutline,
  fileTrayStackedOutline,
  gitMergeOutline,
  gitNetworkOutline,
  hammerOutline,
  keypadOutline,
  layersOutline,
  paperPlaneOutline,
  peopleOutline,
  printOutline,
  readerOutline,
  receiptOutline,
  removeCircleOutline,
  repeatOutline,
  ribbonOutline,
  settingsOutline,
  shareSocialOutline,
  shieldCheckmarkOutline,
  statsChartOutline,
  storefrontOutline,
  sunnyOutline,
  swapHorizontalOutline,
  timeOutline,
  trendingDownOutline,
  trendingUpOutline,
  walletOutline,
} from 'ionicons/icons';
import { FuncParam as Func } from '@app/core/entity/func-param';
import { MenuSection, Tile, tile } from '@screens/shared/menu/tile';

/** Any of these shows the button that starts a business document. */
export const BIZ_ACTION_RIGHTS = [
  Func.PURCHASE,
  Func.ORD_REL_PURCHASE,
  Func.SALE,
  Func.POS,
  Func.QUOTATION,
];

/** The business menu. */
export const menu: MenuSection[] = [
  {
    tint: 'teal',
    tiles: [
      tile('Customer', peopleOutline, 'RelForCust', Func.BIZMEMMGT),
      tile('Supplier', businessOutline, 'RelForSupplier', Func.BIZMEM_SUPPLIER, Func.PURCHASE),
      tile('Distributor', gitNetworkOutline, 'RelForDistributor', Func.DISTRIBUTORMGT),
      tile(
        'Distributor Supplier',
        gitMergeOutline,
        'RelForDistributorSupplier',
        Func.DISTRIBUTOR_SUPPLIER_MGT,
      ),
    ],
  },
  {
    title: 'Transaction',
    titleRight: Func.SALE,
    tint: 'blue',
    tiles: [
      tile('Purchases', cartOutline, 'PurchaseMgt', Func.PURCHASE),
      tile('Distributes', shareSocialOutline, 'RelPurchaseMgt', Func.ORD_REL_PURCHASE),
      tile('Quotations', documentTextOutline, 'QuotationMgt', Func.QUOTATION),
      tile('Sales', bagHandleOutline, 'SalesMgt', Func.SALE),
      tile('POS', storefrontOutline, 'POS', Func.POS),
      // A cook has no access to the counter.
      tile('Kitchen Jobs', flameOutline, 'KichenJobs', Func.DO_ITM_KITCHEN_JOB),
    ],
  },
  {
    title: 'Service',
    tint: 'green',
    rights: [Func.RENTAL],
    tiles: [
      tile('Quotations', documentTextOutline, 'RentalQuotaMgt', Func.RENTAL_QUOTA),
      tile('Contract', ribbonOutline, 'RentalContractMgt', Func.RENTAL_CONTRACT),
      tile('DO', paperPlaneOutline, 'RentalDOMgt', Func.RENTAL_DO),
      tile(
        'Service Enquiry',
        chatboxEllipsesOutline,
        'RentalServiceEnquiryMgt',
        Func.RENTAL_SERVICE_ENQUIRY,
      ),
      tile('Services', constructOutline, 'RentalServiceMgt', Func.RENTAL_SERVICE),
      tile('Sales', bagHandleOutline, 'RentalSalesMgt', Func.RENTAL_SALES),
      tile('Device', printOutline, 'RentalDeviceMgt', Func.RENTAL_CONTRACT),
    ],
  },
  {
    title: 'Inventory',
    tint: 'amber',
    tiles: [
      tile('Inventory', cubeOutline, 'InvtMgt', Func.INVTMGT),
      tile('Warehouse Invt.', fileTrayStackedOutline, 'InvtMgtForWH', Func.WAREHOUSE),
      tile('Receipts', downloadOutline, 'DOReceivingMgt', Func.DOPURCHASEMGT),
      tile('Pick list', checkboxOutline, 'PickingMgt', Func.WAREHOUSE),
      tile('DO', paperPlaneOutline, 'DOShippingMgt', Func.DOMGT),
      tile('Build', extensionPuzzleOutline, 'ProdBuildMgt', Func.PROD_BUILDMGT),
      tile('Decompose', cutOutline, 'ProdDecomposeMgt', Func.PROD_DECOMPOSEMGT),
      tile('Transfer Order', swapHorizontalOutline, 'TransferOrderMgt', Func.TRANSFER_TO_REL),
      tile('Relation Invt.', layersOutline, 'InvtMgtRel', Func.INVTMGT_REL),
    ],
  },
  {
    title: 'Financial',
    tint: 'purple',
    rights: [
      Func.INVMGT,
      Func.INV_EXPENSE,
      Func.PAYEDIT,
      Func.INCOMEMGT,
      Func.EXPENSEMGT,
      Func.CERTIFICATEMGT,
      Func.BANKACCOUNT_TRANSFER,
      Func.ASSETMGT,
    ],
    tiles: [
      tile('Income', trendingUpOutline, 'InvForIncome', Func.INVMGT),
      tile('Expense', trendingDownOutline, 'InvForExpense', Func.INV_EXPENSE),
      tile('Payment', cardOutline, 'PaymentMgt', Func.PAYEDIT, Func.INV_EXPENSE),
      tile('Receiving Payment', walletOutline, 'PaymentReceivingMgt', Func.PAYEDIT, Func.INVMGT),
      {
        ...tile(
          'Purchase Invoice',
          receiptOutline,
          'InvChinaForPurchase',
          Func.INV_CHINA_EXPENSE_MGT,
        ),
        china: true,
      },
      {
        ...tile('Sales Invoice', readerOutline, 'InvChinaForSales', Func.INV_CHINA_MGT),
        china: true,
      },
      tile('Other Income', addCircleOutline, 'OtherIncomeMgt', Func.INCOMEMGT),
      tile('Other Expense', removeCircleOutline, 'OtherExpenseMgt', Func.EXPENSEMGT),
      tile('Journal', bookOutline, 'JournalMgt', Func.CERTIFICATEMGT),
      tile('Bank Transfer', repeatOutline, 'BankTransferMgt', Func.BANKACCOUNT_TRANSFER),
      tile('Assets', briefcaseOutline, 'AssetMgt', Func.ASSETMGT),
    ],
  },
  {
    title: 'HR',
    tint: 'rose',
    rights: [Func.SCHEDULEMGT, Func.ATTENDANCEMGT, Func.PRJ_JOB, Func.LEAVEMGT, Func.CLAIMMGT],
    tiles: [
      tile('Work Schedules', calendarOutline, 'ScheduleMgt', Func.SCHEDULEMGT),
      tile('Attendances', timeOutline, 'AttendanceMgt', Func.ATTENDANCEMGT),
      tile('Jobs', hammerOutline, 'PrjJobMgt', Func.PRJ_JOB),
      tile('Leaves', sunnyOutline, 'LeaveMgt', Func.LEAVEMGT),
      tile('Claim', receiptOutline, 'ClaimMgt', Func.CLAIMMGT),
      tile('Payroll', cashOutline, 'PayrollMgt', Func.PAYROLLMGT),
      { ...tile('Funds', shieldCheckmarkOutline, 'FundMgt', Func.FUNDMGT), china: false },
    ],
  },
  {
    title: 'Apps',
    tint: 'grey',
    tiles: [tile('Apps', appsOutline, 'AppMgt', Func.WEBSITEMGT)],
  },
];

/**
 * The forms that `bizActions` may name. The array is typed with this union, so a new kind of
 * document has to be added here as well as to the array. These are the forms for one new document,
 * not the lists that `menu` opens: 'Purchase' starts a purchase, 'PurchaseMgt' is the tile of the
 * menu. 'Payment' and 'PaymentReceiving' ask for the same right, `PAYEDIT`, although their
 * counterparts in the menu each ask for a second one.
 */
export type DraftForm =
  'Purchase' | 'Sale' | 'SaleToRel' | 'Quotation' | 'Payment' | 'PaymentReceiving';

/** The business documents that can be started from the menu. Each form needs a new draft. */
export const bizActions: Tile<DraftForm>[] = [
  tile('Purchase', cartOutline, 'Purchase', Func.PURCHASE),
  tile('Sale', bagHandleOutline, 'Sale', Func.SALE),
  tile('Sale To Relation', shareSocialOutline, 'SaleToRel', Func.SALE_TO_REL),
  tile('Quotation', documentTextOutline, 'Quotation', Func.QUOTATION),
  tile('Payment', cardOutline, 'Payment', Func.PAYEDIT),
  tile('Receiving Payment', walletOutline, 'PaymentReceiving', Func.PAYEDIT),
];

/** The staff records that can be started from the menu. */
export const hrActions: Tile[] = [
  tile('Work Schedule', calendarOutline, 'ScheduleCreate', Func.SCHEDULEMGT, Func.SCHEDULEEDIT),
  tile('Attendance', timeOutline, 'AttendanceCreate', Func.ATTENDANCEMGT, Func.ATTENDANCEEDIT),
  tile('Job', hammerOutline, 'PrjJobCreate', Func.PRJ_JOB),
  tile('Leave', sunnyOutline, 'LeaveCreate', Func.LEAVEMGT, Func.LEAVEEDIT),
  tile('Claim', receiptOutline, 'ClaimCreate', Func.CLAIMMGT, Func.CLAIMEDIT),
];

/** The tabs of the app: the root screen of each. */
export const tabs: Tile[] = [
  tile('Business', keypadOutline, 'BusinessPage'),
  tile('Message', chatbubblesOutline, 'MessageList'),
  tile('Report', statsChartOutline, 'ReportHome', Func.ACCOUNTREPORT),
  tile('Setting', settingsOutline, 'SettingPage'),
];
