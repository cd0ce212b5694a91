import { FuncParam as Func } from '@app/core/entity/func-param';
import { MenuSection, tile } from '@screens/shared/menu/tile';

/** The setup menu. */
export const settings: Pick<MenuSection, 'rights' | 'tiles'>[] = [
  {
    tiles: [{ ...tile('Bookmarks', 'bookmark', 'OrderFavoriteMgt'), site: Func.ORD_FAVORITE }],
  },
  {
    tiles: [
      tile('Staff Setup', 'people', 'StaffMgt', Func.HRMMGT),
      tile('Staff Leave Setup', 'book', 'LeaveRecordMgt', Func.LEAVERECORDMMGT),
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
      tile('Product Category Setup', 'pricetags', 'ProdCatgyMgt', Func.PRODMGT),
      tile('Product Setup', 'cube', 'ProdMgt', Func.PRODMGT),
      tile('Project Category Setup', 'folder-open', 'PrjCatgyMgt', Func.PRJ_JOB),
      tile('Project Setup', 'list', 'PrjMgt', Func.PRJ_JOB),
      tile('Warehouse Setup', 'home', 'WHMgt', Func.WAREHOUSEMGT),
    ],
  },
  {
    tiles: [
      tile('Register Product ID', 'add-circle', 'ProdCodeRegister', Func.PRODCODE_REGISTER),
      tile('Product ID', 'barcode', 'ProdCodePoolMgt', Func.PRODCODEMGT),
    ],
  },
  {
    rights: [Func.SYSTEM_DATA_HR_SETTING],
    tiles: [
      tile('Leave Setting', 'sunny', 'LeaveTypeMgt', Func.SYSTEM_LEAVE_SETTING),
      tile('Claim Setting', 'receipt', 'ClaimTypeMgt', Func.SYSTEM_CLAIM_SETTING),
      tile('Pay Item Setting', 'cash', 'PayItmMgt', Func.SYSTEM_PAYROLL_SETTING),
      tile('Work Schedule Setting', 'time', 'WorkScheduleMgt', Func.SYSTEM_WORK_SCHEDULE_SETTING),
      tile('Department Setting', 'git-network', 'DepartmentMgt', Func.SYSTEM_DEPARTMENT_SETTING),
    ],
  },
  {
    tiles: [
      tile('Terms Setting', 'alarm', 'TermsMgt', Func.SYSTEM_TERMS_SETTING),
      tile(
        'Trans. Location Setting',
        'location',
        'TransLocationMgt',
        Func.SYSTEM_TRANSLOCATION_SETTING,
      ),
      tile('Trans. Class Setting', 'albums', 'TransClassMgt', Func.SYSTEM_TRANSCLASS_SETTING),
    ],
  },
  {
    tiles: [
      tile(
        'Distributor Request',
        'notifications',
        'DistributorRequest',
        Func.MODULE_FUNC_REL_COM_DISTRIBUTOR,
      ),
      tile(
        'Distributor Setting',
        'share-social',
        'DistributorSetting',
        Func.MODULE_FUNC_REL_COM_DISTRIBUTOR,
      ),
      tile(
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
