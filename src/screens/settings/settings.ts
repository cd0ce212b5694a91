/*
 * Holds the rows of the settings tab as data, grouped into sections. `SettingPage` passes each
 * section through `MenuRights.tilesOf`, drops those left without a tile, and shows the rest in the
 * order given here. A tile names its label, icon and screen, followed by one or more `Func` codes
 * that its visibility depends on; the section of the HR settings has a code of its own besides. To
 * add a row, put it into a section, with a screen that `MenuScreen` knows.
 */
import {
  alarmOutline,
  barcodeOutline,
  bookOutline,
  browsersOutline,
  calendarOutline,
  cashOutline,
  colorWandOutline,
  homeOutline,
  listOutline,
  notificationsOutline,
  peopleOutline,
  personCircleOutline,
} from 'ionicons/icons';
import { FuncParam as Func } from '@app/core/entity/func-param';
import { MenuScreen } from '@screens/registry';
import { MenuSection, Tile, tile } from '@screens/shared/menu/tile';

/**
 * Takes the same arguments as `tile`, whose signature it borrows, so screen names are checked
 * against `MenuScreen` here too. `flip` comes after the spread so that it wins over any value from
 * `tile`. With it, `SettingPage.open` calls `navigation.flip` for a row such as `Staff Setup`,
 * instead of `navigation.push`.
 */
const flipTile = (...entry: Parameters<typeof tile<MenuScreen>>): Tile => ({
  ...tile(...entry),
  flip: true,
});

/** The middle sections of the settings tab: the rows that only open a screen. */
export const settings: Pick<MenuSection, 'rights' | 'tiles'>[] = [
  {
    tiles: [
      flipTile('Staff Setup', peopleOutline, 'StaffMgt', Func.HRMMGT),
      flipTile('Staff Leave Setup', bookOutline, 'LeaveRecordMgt', Func.LEAVERECORDMMGT),
      tile(
        'Create Staff Work Schedule',
        calendarOutline,
        'StaffWorkScheduleCreate',
        Func.BIZADMIN_FUNC,
        Func.SCHEDULEEDIT,
      ),
    ],
  },
  {
    tiles: [
      flipTile('Product Category Setup', bookOutline, 'ProdCatgyMgt', Func.PRODMGT),
      flipTile('Product Setup', browsersOutline, 'ProdMgt', Func.PRODMGT),
      flipTile('Project Category Setup', bookOutline, 'PrjCatgyMgt', Func.PRJ_JOB, Func.PRJ),
      flipTile('Project Setup', listOutline, 'PrjMgt', Func.PRJ_JOB, Func.PRJ),
      flipTile('Warehouse Setup', homeOutline, 'WHMgt', Func.WAREHOUSEMGT),
    ],
  },
  {
    tiles: [
      flipTile('Register Product ID', listOutline, 'ProdCodeRegister', Func.PRODCODE_REGISTER),
      flipTile('Product ID', barcodeOutline, 'ProdCodePoolMgt', Func.PRODCODEMGT),
    ],
  },
  {
    rights: [Func.SYSTEM_DATA_HR_SETTING],
    tiles: [
      flipTile('Leave Setting', personCircleOutline, 'LeaveTypeMgt', Func.SYSTEM_LEAVE_SETTING),
      flipTile('Claim Setting', colorWandOutline, 'ClaimTypeMgt', Func.SYSTEM_CLAIM_SETTING),
      flipTile('Pay Item Setting', cashOutline, 'PayItmMgt', Func.SYSTEM_PAYROLL_SETTING),
      flipTile(
        'Work Schedule Setting',
        calendarOutline,
        'WorkScheduleMgt',
        Func.SYSTEM_WORK_SCHEDULE_SETTING,
      ),
      flipTile(
        'Department Setting',
        peopleOutline,
        'DepartmentMgt',
        Func.SYSTEM_DEPARTMENT_SETTING,
      ),
    ],
  },
  {
    tiles: [
      flipTile('Terms Setting', alarmOutline, 'TermsMgt', Func.SYSTEM_TERMS_SETTING),
      flipTile(
        'Trans. Location Setting',
        browsersOutline,
        'TransLocationMgt',
        Func.SYSTEM_TRANSLOCATION_SETTING,
      ),
      flipTile(
        'Trans. Class Setting',
        browsersOutline,
        'TransClassMgt',
        Func.SYSTEM_TRANSCLASS_SETTING,
      ),
    ],
  },
  {
    tiles: [
      flipTile(
        'Distributor Request',
        notificationsOutline,
        'DistributorRequest',
        Func.MODULE_FUNC_REL_COM_DISTRIBUTOR,
      ),
      flipTile(
        'Distributor Setting',
        peopleOutline,
        'DistributorSetting',
        Func.MODULE_FUNC_REL_COM_DISTRIBUTOR,
      ),
      flipTile(
        'Distribute Supplier Setting',
        peopleOutline,
        'DistributeSupplierSetting',
        Func.DISTRIBUTOR_SUPPLIER_MGT,
      ),
    ],
  },
  {
    tiles: [tile('My Wallet', cashOutline, 'MyAccount', Func.AMDIN_ACCOUNT)],
  },
];
