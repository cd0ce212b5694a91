import { FuncParam as Func } from '@app/core/entity/func-param';
import { MenuSection, Tile, tile } from '@screens/shared/menu/tile';

const flipTile = (...entry: Parameters<typeof tile>): Tile => ({ ...tile(...entry), flip: true });

/** The setup menu. */
export const settings: Pick<MenuSection, 'rights' | 'tiles'>[] = [
  {
    tiles: [{ ...tile('Bookmarks', 'bookmark', 'OrderFavoriteMgt'), site: Func.ORD_FAVORITE }],
  },
  {
    tiles: [
      flipTile('Staff Setup', 'people', 'StaffMgt', Func.HRMMGT),
      flipTile('Staff Leave Setup', 'book', 'LeaveRecordMgt', Func.LEAVERECORDMMGT),
      tile(
        'Create Staff Work Schedule',
        'calendar',
        'StaffWorkScheduleCreate',
        Func.BIZADMIN_FUNC,
        Func.SCHEDULEEDIT,
      ),
    ],
  },
  {
    tiles: [
      flipTile('Product Category Setup', 'pricetags', 'ProdCatgyMgt', Func.PRODMGT),
      flipTile('Product Setup', 'cube', 'ProdMgt', Func.PRODMGT),
      flipTile('Project Category Setup', 'folder-open', 'PrjCatgyMgt', Func.PRJ_JOB, Func.PRJ),
      flipTile('Project Setup', 'list', 'PrjMgt', Func.PRJ_JOB, Func.PRJ),
      flipTile('Warehouse Setup', 'home', 'WHMgt', Func.WAREHOUSEMGT),
    ],
  },
  {
    tiles: [
      flipTile('Register Product ID', 'add-circle', 'ProdCodeRegister', Func.PRODCODE_REGISTER),
      flipTile('Product ID', 'barcode', 'ProdCodePoolMgt', Func.PRODCODEMGT),
    ],
  },
  {
    rights: [Func.SYSTEM_DATA_HR_SETTING],
    tiles: [
      flipTile('Leave Setting', 'sunny', 'LeaveTypeMgt', Func.SYSTEM_LEAVE_SETTING),
      flipTile('Claim Setting', 'receipt', 'ClaimTypeMgt', Func.SYSTEM_CLAIM_SETTING),
      flipTile('Pay Item Setting', 'cash', 'PayItmMgt', Func.SYSTEM_PAYROLL_SETTING),
      flipTile(
        'Work Schedule Setting',
        'time',
        'WorkScheduleMgt',
        Func.SYSTEM_WORK_SCHEDULE_SETTING,
      ),
      flipTile(
        'Department Setting',
        'git-network',
        'DepartmentMgt',
        Func.SYSTEM_DEPARTMENT_SETTING,
      ),
    ],
  },
  {
    tiles: [
      flipTile('Terms Setting', 'alarm', 'TermsMgt', Func.SYSTEM_TERMS_SETTING),
      flipTile(
        'Trans. Location Setting',
        'location',
        'TransLocationMgt',
        Func.SYSTEM_TRANSLOCATION_SETTING,
      ),
      flipTile('Trans. Class Setting', 'albums', 'TransClassMgt', Func.SYSTEM_TRANSCLASS_SETTING),
    ],
  },
  {
    tiles: [
      flipTile(
        'Distributor Request',
        'notifications',
        'DistributorRequest',
        Func.MODULE_FUNC_REL_COM_DISTRIBUTOR,
      ),
      flipTile(
        'Distributor Setting',
        'share-social',
        'DistributorSetting',
        Func.MODULE_FUNC_REL_COM_DISTRIBUTOR,
      ),
      flipTile(
        'Distribute Supplier Setting',
        'business',
        'DistributeSupplierSetting',
        Func.DISTRIBUTOR_SUPPLIER_MGT,
      ),
    ],
  },
  {
    tiles: [
      tile('My Wallet', 'wallet', 'MyAccount', Func.AMDIN_ACCOUNT),
      tile('Module Setup', 'apps', 'ModuleCust', Func.MODULE_CUST),
    ],
  },
];
