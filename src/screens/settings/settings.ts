import { FuncParam as Func } from '@app/core/entity/func-param';
import { MenuSection, Tile, tile } from '@screens/shared/menu/tile';

const flipTile = (...entry: Parameters<typeof tile>): Tile => ({ ...tile(...entry), flip: true });

/** The middle sections of the settings tab: the rows that only open a screen. */
export const settings: Pick<MenuSection, 'rights' | 'tiles'>[] = [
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
      flipTile('Product Category Setup', 'book', 'ProdCatgyMgt', Func.PRODMGT),
      flipTile('Product Setup', 'browsers', 'ProdMgt', Func.PRODMGT),
      flipTile('Project Category Setup', 'book', 'PrjCatgyMgt', Func.PRJ_JOB, Func.PRJ),
      flipTile('Project Setup', 'list', 'PrjMgt', Func.PRJ_JOB, Func.PRJ),
      flipTile('Warehouse Setup', 'home', 'WHMgt', Func.WAREHOUSEMGT),
    ],
  },
  {
    tiles: [
      flipTile('Register Product ID', 'list', 'ProdCodeRegister', Func.PRODCODE_REGISTER),
      flipTile('Product ID', 'barcode', 'ProdCodePoolMgt', Func.PRODCODEMGT),
    ],
  },
  {
    rights: [Func.SYSTEM_DATA_HR_SETTING],
    tiles: [
      flipTile('Leave Setting', 'person-circle', 'LeaveTypeMgt', Func.SYSTEM_LEAVE_SETTING),
      flipTile('Claim Setting', 'color-wand', 'ClaimTypeMgt', Func.SYSTEM_CLAIM_SETTING),
      flipTile('Pay Item Setting', 'cash', 'PayItmMgt', Func.SYSTEM_PAYROLL_SETTING),
      flipTile(
        'Work Schedule Setting',
        'calendar',
        'WorkScheduleMgt',
        Func.SYSTEM_WORK_SCHEDULE_SETTING,
      ),
      flipTile('Department Setting', 'people', 'DepartmentMgt', Func.SYSTEM_DEPARTMENT_SETTING),
    ],
  },
  {
    tiles: [
      flipTile('Terms Setting', 'alarm', 'TermsMgt', Func.SYSTEM_TERMS_SETTING),
      flipTile(
        'Trans. Location Setting',
        'browsers',
        'TransLocationMgt',
        Func.SYSTEM_TRANSLOCATION_SETTING,
      ),
      flipTile('Trans. Class Setting', 'browsers', 'TransClassMgt', Func.SYSTEM_TRANSCLASS_SETTING),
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
        'people',
        'DistributorSetting',
        Func.MODULE_FUNC_REL_COM_DISTRIBUTOR,
      ),
      flipTile(
        'Distribute Supplier Setting',
        'people',
        'DistributeSupplierSetting',
        Func.DISTRIBUTOR_SUPPLIER_MGT,
      ),
    ],
  },
  {
    tiles: [tile('My Wallet', 'cash', 'MyAccount', Func.AMDIN_ACCOUNT)],
  },
];
