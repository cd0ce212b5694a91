/*
 * Describes the tables of the device's copy: the record each one holds, the fields that become
 * columns, and how rows are replaced, searched, indexed and fetched. `LocalDataService` goes
 * through the keys of `localTables` to fill the tables and takes the page size from here, while
 * `LocalTable` builds its SQL from the rest. Table and column names are put into that SQL
 * unquoted, so they have to be valid identifiers there.
 */
import { RecordClass } from '@app/core/entity/schema';
import { Customer } from '@app/crm/entity/customer';
import { UserInfo } from '@app/crm/entity/user-info';
import { Activity } from '@app/erp/entity/activity';
import { Brand } from '@app/pms/entity/brand';
import { Prod } from '@app/pms/entity/prod';
import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { StorageArea } from '@app/wms/entity/storage-area';
import { StorageSpace } from '@app/wms/entity/storage-space';
import { Warehouse } from '@app/wms/entity/warehouse';

/** The record of each table of the device's copy. */
export interface LocalRecords {
  brand: Brand;
  userInfo: UserInfo;
  /**
   * `renew` looks for the server's newest `userId` in this table, so that column has to stay in
   * its shape.
   */
  customer: Customer;
  warehouse: Warehouse;
  storageArea: StorageArea;
  storageSpace: StorageSpace;
  prodRmk: ProdRmk;
  activity: Activity;
  /**
   * The only table fetched in pages. With 1,200 products the pages hold 500, 500 and 200 rows, and
   * the short one ends the loop; with 1,000 the count ends it after the second page.
   */
  prod: Prod;
}

export type LocalName = keyof LocalRecords;

/**
 * With the defaults, columns are plain strings, which lets `LocalTable` handle the shape of any
 * table. `LocalShapes` narrows them to the fields of the record.
 */
export interface LocalShape<R = object, Column = string> {
  /**
   * The class is used twice: its field types decide whether a column is numeric or text that
   * ignores case in comparisons, and each row found becomes a new instance of it.
   */
  record: RecordClass<R>;
  /** The fields that are kept. */
  columns: Column[];
  /** A new row replaces the one with the same value in this column. */
  key?: Column;
  /** The column that is searched for a part of its text, not for the whole. */
  search?: Column;
  /** What lists show after that column, with " - " between them. A search looks at both as one text. */
  followedBy?: Column;
  /**
   * Each inner list is one index, with its columns in that order: `['userCode']` becomes
   * `by_userCode`.
   */
  indexes?: Column[][];
  /** How many rows are fetched at a time; without it, all at once. */
  page?: number;
}

/**
 * A table without a shape, or a column that isn't a field of its record, doesn't compile.
 */
type LocalShapes = { [N in LocalName]: LocalShape<LocalRecords[N], keyof LocalRecords[N]> };

/**
 * The tables are filled one after another in the order of these entries, so the paged products
 * come last. Inserting and reading back both follow `columns`, so its order can change without
 * touching `LocalTable`. Criteria may name any field of a record, but one with a value that isn't
 * listed here makes the query fail. Without a `key`, saving the same record twice gives two rows;
 * with one, such as `prodRmkId` 7 saved twice, the later row remains. A `key` becomes an integer
 * primary key, so it needs a whole number.
 */
export const localTables: LocalShapes = {
  brand: { record: Brand, columns: ['brandId', 'name'], search: 'name' },
  userInfo: {
    record: UserInfo,
    columns: [
      'userId',
      'userCode',
      'custCode',
      'userName',
      'firstName',
      'lastName',
      'fullName',
      'email',
      'type',
      'stat',
      'kind',
      'mobile',
      'tel',
      'ic',
      'race',
      'roleId',
      'roleName',
      'purview',
      'num1',
      'num2',
      'text1',
      'text2',
    ],
    search: 'fullName',
    indexes: [['fullName']],
  },
  customer: {
    record: Customer,
    columns: [
      'userId',
      'entId',
      'frId',
      'toId',
      'owner',
      'kind',
      'cust',
      'supplier',
      'userCode',
      'referCode',
      'custCode',
      'userName',
      'firstName',
      'lastName',
      'fullName',
      'salutation',
      'dob',
      'tel',
      'fax',
      'mobile',
      'email',
      'citizenship',
      'race',
      'ic',
      'icscan',
      'passport',
      'passportscan',
      'photo',
      'invt',
      'gst',
      'stat',
      'memId',
      'entMemStat',
      'userRelId',
      'frRelId',
      'toRelId',
    ],
    search: 'fullName',
    indexes: [['fullName', 'cust', 'supplier'], ['userCode']],
  },
  warehouse: {
    record: Warehouse,
    columns: ['warehouseId', 'name', 'type', 'stat', 'owner', 'descri'],
  },
  storageArea: {
    record: StorageArea,
    columns: [
      'storageAreaId',
      'ref',
      'custRef',
      'name',
      'type',
      'parId',
      'levl',
      'ord',
      'stat',
      'owner',
      'descri',
    ],
  },
  storageSpace: {
    record: StorageSpace,
    columns: [
      'storageSpaceId',
      'storageAreaId',
      'ref',
      'custRef',
      'name',
      'type',
      'stat',
      'owner',
      'rmk',
    ],
  },
  prodRmk: {
    record: ProdRmk,
    columns: [
      'prodRmkId',
      'prodId',
      'prodType',
      'rmk',
      'num1',
      'num2',
      'text1',
      'text2',
      'text3',
      'crtDate',
      'editDate',
      'stat',
    ],
    key: 'prodRmkId',
  },
  activity: {
    record: Activity,
    columns: ['activityId', 'type', 'custId', 'ref'],
    key: 'activityId',
    indexes: [['ref']],
  },
  prod: {
    record: Prod,
    columns: [
      'prodId',
      'prodAttrId',
      'ref',
      'text1',
      'barcode',
      'prodCatgyId',
      'name',
      'prodType',
      'kind',
      'type',
      'stat',
      'priceType',
      'priceEdit',
      'price',
      'priceHasTax',
      'extendPriceHasTax',
      'cost',
      'costHasTax',
      'curr',
      'unit',
      'salesTaxId',
      'salesTax',
      'salesStmtId',
      'salesStmt',
      'purchaseTaxId',
      'purchaseTax',
      'purchaseStmtId',
      'purchaseStmt',
      'invt',
      'invtStmtId',
      'invtStmt',
      'subProd',
      'subName',
      'parProdAttrId',
      'brandId',
      'brandName',
      'text2',
      'mfCode',
      'owner',
      'frId',
    ],
    key: 'prodAttrId',
    search: 'name',
    followedBy: 'subName',
    // The first index covers the picker's search, and has the picker's order.
    indexes: [['name', 'subName', 'kind'], ['barcode']],
    page: 500,
  },
};
