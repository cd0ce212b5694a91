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
      tile('Customer', 'people', 'RelForCust', Func.BIZMEMMGT),
      tile('Supplier', 'business', 'RelForSupplier', Func.BIZMEM_SUPPLIER, Func.PURCHASE),
      tile('Distributor', 'git-network', 'RelForDistributor', Func.DISTRIBUTORMGT),
      tile(
        'Distributor Supplier',
        'git-merge',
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
      tile('Purchases', 'cart', 'PurchaseMgt', Func.PURCHASE),
      tile('Distributes', 'share-social', 'RelPurchaseMgt', Func.ORD_REL_PURCHASE),
      tile('Quotations', 'document-text', 'QuotationMgt', Func.QUOTATION),
      tile('Sales', 'bag-handle', 'SalesMgt', Func.SALE),
      tile('POS', 'storefront', 'POS', Func.POS),
    ],
  },
  {
    title: 'Service',
    tint: 'green',
    rights: [Func.RENTAL],
    tiles: [
      tile('Quotations', 'document-text', 'RentalQuotaMgt', Func.RENTAL_QUOTA),
      tile('Contract', 'ribbon', 'RentalContractMgt', Func.RENTAL_CONTRACT),
      tile('DO', 'paper-plane', 'RentalDOMgt', Func.RENTAL_DO),
      tile(
        'Service Enquiry',
        'chatbox-ellipses',
        'RentalServiceEnquiryMgt',
        Func.RENTAL_SERVICE_ENQUIRY,
      ),
      tile('Services', 'construct', 'RentalServiceMgt', Func.RENTAL_SERVICE),
      tile('Sales', 'bag-handle', 'RentalSalesMgt', Func.RENTAL_SALES),
      tile('Device', 'print', 'RentalDeviceMgt', Func.RENTAL_CONTRACT),
    ],
  },
  {
    title: 'Inventory',
    tint: 'amber',
    tiles: [
      tile('Inventory', 'cube', 'InvtMgt', Func.INVTMGT),
      tile('Warehouse Invt.', 'file-tray-stacked', 'InvtMgtForWH', Func.WAREHOUSE),
      tile('Receipts', 'download', 'DOReceivingMgt', Func.DOPURCHASEMGT),
      tile('Pick list', 'checkbox', 'PickingMgt', Func.WAREHOUSE),
      tile('DO', 'paper-plane', 'DOShippingMgt', Func.DOMGT),
      tile('Build', 'extension-puzzle', 'ProdBuildMgt', Func.PROD_BUILDMGT),
      tile('Decompose', 'cut', 'ProdDecomposeMgt', Func.PROD_DECOMPOSEMGT),
      tile('Transfer Order', 'swap-horizontal', 'TransferOrderMgt', Func.TRANSFER_TO_REL),
      tile('Relation Invt.', 'layers', 'InvtMgtRel', Func.INVTMGT_REL),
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
      tile('Income', 'trending-up', 'InvForIncome', Func.INVMGT),
      tile('Expense', 'trending-down', 'InvForExpense', Func.INV_EXPENSE),
      tile('Payment', 'card', 'PaymentMgt', Func.PAYEDIT, Func.INV_EXPENSE),
      tile('Receiving Payment', 'wallet', 'PaymentReceivingMgt', Func.PAYEDIT, Func.INVMGT),
      {
        ...tile('Purchase Invoice', 'receipt', 'InvChinaForPurchase', Func.INV_CHINA_EXPENSE_MGT),
        china: true,
      },
      { ...tile('Sales Invoice', 'reader', 'InvChinaForSales', Func.INV_CHINA_MGT), china: true },
      tile('Other Income', 'add-circle', 'OtherIncomeMgt', Func.INCOMEMGT),
      tile('Other Expense', 'remove-circle', 'OtherExpenseMgt', Func.EXPENSEMGT),
      tile('Journal', 'book', 'JournalMgt', Func.CERTIFICATEMGT),
      tile('Bank Transfer', 'repeat', 'BankTransferMgt', Func.BANKACCOUNT_TRANSFER),
      tile('Assets', 'briefcase', 'AssetMgt', Func.ASSETMGT),
    ],
  },
  {
    title: 'HR',
    tint: 'rose',
    rights: [Func.SCHEDULEMGT, Func.ATTENDANCEMGT, Func.PRJ_JOB, Func.LEAVEMGT, Func.CLAIMMGT],
    tiles: [
      tile('Work Schedules', 'calendar', 'ScheduleMgt', Func.SCHEDULEMGT),
      tile('Attendances', 'time', 'AttendanceMgt', Func.ATTENDANCEMGT),
      tile('Jobs', 'hammer', 'PrjJobMgt', Func.PRJ_JOB),
      tile('Leaves', 'sunny', 'LeaveMgt', Func.LEAVEMGT),
      tile('Claim', 'receipt', 'ClaimMgt', Func.CLAIMMGT),
      tile('Payroll', 'cash', 'PayrollMgt', Func.PAYROLLMGT),
      { ...tile('Funds', 'shield-checkmark', 'FundMgt', Func.FUNDMGT), china: false },
    ],
  },
  {
    title: 'Apps',
    tint: 'grey',
    tiles: [tile('Apps', 'apps', 'AppMgt', Func.WEBSITEMGT)],
  },
];

/** The business documents that can be started from the menu. */
export const bizActions: Tile[] = [
  tile('Purchase', 'cart', 'Purchase', Func.PURCHASE),
  tile('Sale', 'bag-handle', 'Sale', Func.SALE),
  tile('Sale To Relation', 'share-social', 'SaleToRel', Func.SALE_TO_REL),
  tile('Quotation', 'document-text', 'Quotation', Func.QUOTATION),
  tile('Payment', 'card', 'Payment', Func.PAYEDIT),
  tile('Receiving Payment', 'wallet', 'PaymentReceiving', Func.PAYEDIT),
];

/** The staff records that can be started from the menu. */
export const hrActions: Tile[] = [
  tile('Work Schedule', 'calendar', 'ScheduleCreate', Func.SCHEDULEMGT, Func.SCHEDULEEDIT),
  tile('Attendance', 'time', 'AttendanceCreate', Func.ATTENDANCEMGT, Func.ATTENDANCEEDIT),
  tile('Job', 'hammer', 'PrjJobCreate', Func.PRJ_JOB),
  tile('Leave', 'sunny', 'LeaveCreate', Func.LEAVEMGT, Func.LEAVEEDIT),
  tile('Claim', 'receipt', 'ClaimCreate', Func.CLAIMMGT, Func.CLAIMEDIT),
];

/** The tabs of the app: the root screen of each. */
export const tabs: Tile[] = [
  tile('Business', 'keypad', 'BusinessPage'),
  tile('Message', 'chatbubbles', 'MessageList'),
  tile('Report', 'stats-chart', 'ReportHome', Func.ACCOUNTREPORT),
  tile('Setting', 'settings', 'SettingPage'),
];
