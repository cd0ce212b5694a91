import { Customer } from '@app/crm/entity/customer';
import { UserInfo } from '@app/crm/entity/user-info';
import { Brand } from '@app/pms/entity/brand';
import { Prod } from '@app/pms/entity/prod';
import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { StorageArea } from '@app/wms/entity/storage-area';
import { StorageSpace } from '@app/wms/entity/storage-space';
import { Warehouse } from '@app/wms/entity/warehouse';

/** What the device's copy holds, by the names of its tables. */
export interface LocalRecords {
  brand: Brand;
  userInfo: UserInfo;
  customer: Customer;
  warehouse: Warehouse;
  storageArea: StorageArea;
  storageSpace: StorageSpace;
  prodRmk: ProdRmk;
  prod: Prod;
}

export type LocalName = keyof LocalRecords;

/** A row takes the place of one with the same `id`. */
export type LocalType = 'id' | 'number' | 'string';

export interface LocalShape {
  /** The fields that are kept. */
  columns: Partial<Record<string, LocalType>>;
  /** The column in which a text that the user typed may stand anywhere. */
  search?: string;
  indexes?: string[][];
  /** How many rows are asked for at a time; all at once without it. */
  page?: number;
}

/** Names only fields that the record has, by their types. */
interface ShapeOf<R> extends LocalShape {
  columns: {
    [K in keyof R & string]?: NonNullable<R[K]> extends number ? 'id' | 'number' : 'string';
  };
  search?: keyof R & string;
  indexes?: (keyof R & string)[][];
}

export const localTables: { [N in LocalName]: ShapeOf<LocalRecords[N]> } = {
  brand: { columns: { brandId: 'number', name: 'string' }, search: 'name' },
  userInfo: {
    columns: {
      userId: 'number',
      userCode: 'string',
      custCode: 'string',
      userName: 'string',
      firstName: 'string',
      lastName: 'string',
      fullName: 'string',
      email: 'string',
      type: 'number',
      stat: 'number',
      kind: 'number',
      mobile: 'string',
      tel: 'string',
      ic: 'string',
      race: 'string',
      roleId: 'number',
      roleName: 'string',
      purview: 'number',
      num1: 'number',
      num2: 'number',
      text1: 'string',
      text2: 'string',
    },
    search: 'fullName',
    indexes: [['fullName']],
  },
  customer: {
    columns: {
      userId: 'number',
      entId: 'number',
      frId: 'number',
      toId: 'number',
      owner: 'number',
      kind: 'number',
      cust: 'number',
      supplier: 'number',
      userCode: 'string',
      referCode: 'string',
      custCode: 'string',
      userName: 'string',
      firstName: 'string',
      lastName: 'string',
      fullName: 'string',
      salutation: 'string',
      dob: 'string',
      tel: 'string',
      fax: 'string',
      mobile: 'string',
      email: 'string',
      citizenship: 'string',
      race: 'string',
      ic: 'string',
      icscan: 'string',
      passport: 'string',
      passportscan: 'string',
      photo: 'string',
      invt: 'number',
      gst: 'number',
      stat: 'number',
      memId: 'number',
      entMemStat: 'number',
      userRelId: 'number',
      frRelId: 'number',
      toRelId: 'number',
    },
    search: 'fullName',
    indexes: [['fullName', 'cust', 'supplier'], ['userCode']],
  },
  warehouse: {
    columns: {
      warehouseId: 'number',
      name: 'string',
      type: 'number',
      stat: 'number',
      owner: 'number',
      descri: 'string',
    },
  },
  storageArea: {
    columns: {
      storageAreaId: 'number',
      ref: 'string',
      custRef: 'string',
      name: 'string',
      type: 'number',
      parId: 'number',
      levl: 'number',
      ord: 'number',
      stat: 'number',
      owner: 'number',
      descri: 'string',
    },
  },
  storageSpace: {
    columns: {
      storageSpaceId: 'number',
      storageAreaId: 'number',
      ref: 'string',
      custRef: 'string',
      name: 'string',
      type: 'number',
      stat: 'number',
      owner: 'number',
      rmk: 'string',
    },
  },
  prodRmk: {
    columns: {
      prodRmkId: 'id',
      prodId: 'number',
      prodType: 'number',
      rmk: 'string',
      num1: 'number',
      num2: 'number',
      text1: 'string',
      text2: 'string',
      text3: 'string',
      crtDate: 'string',
      editDate: 'string',
      stat: 'number',
    },
  },
  prod: {
    columns: {
      prodId: 'number',
      prodAttrId: 'id',
      ref: 'string',
      text1: 'string',
      barcode: 'string',
      prodCatgyId: 'number',
      name: 'string',
      prodType: 'number',
      kind: 'number',
      type: 'number',
      stat: 'number',
      priceType: 'number',
      priceEdit: 'number',
      price: 'number',
      priceHasTax: 'number',
      extendPriceHasTax: 'number',
      cost: 'number',
      costHasTax: 'number',
      curr: 'string',
      unit: 'string',
      salesTaxId: 'number',
      salesTax: 'string',
      salesStmtId: 'number',
      salesStmt: 'string',
      purchaseTaxId: 'number',
      purchaseTax: 'string',
      purchaseStmtId: 'number',
      purchaseStmt: 'string',
      invt: 'number',
      invtStmtId: 'number',
      invtStmt: 'string',
      subProd: 'number',
      subName: 'string',
      parProdAttrId: 'number',
      brandId: 'number',
      brandName: 'string',
      text2: 'string',
      mfCode: 'string',
      owner: 'number',
      frId: 'number',
    },
    search: 'name',
    // A search reads the names and kinds alone, in the order of the list.
    indexes: [['name', 'kind'], ['barcode']],
    page: 500,
  },
};
