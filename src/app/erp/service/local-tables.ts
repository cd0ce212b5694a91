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
export type LocalType = 'id' | 'number' | 'text';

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
    [K in keyof R & string]?: NonNullable<R[K]> extends number ? 'id' | 'number' : 'text';
  };
  search?: keyof R & string;
  indexes?: (keyof R & string)[][];
}

export const localTables: { [N in LocalName]: ShapeOf<LocalRecords[N]> } = {
  brand: { columns: { brandId: 'number', name: 'text' }, search: 'name' },
  userInfo: {
    columns: {
      userId: 'number',
      userCode: 'text',
      custCode: 'text',
      userName: 'text',
      firstName: 'text',
      lastName: 'text',
      fullName: 'text',
      email: 'text',
      type: 'number',
      stat: 'number',
      kind: 'number',
      mobile: 'text',
      tel: 'text',
      ic: 'text',
      race: 'text',
      roleId: 'number',
      roleName: 'text',
      purview: 'number',
      num1: 'number',
      num2: 'number',
      text1: 'text',
      text2: 'text',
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
      userCode: 'text',
      referCode: 'text',
      custCode: 'text',
      userName: 'text',
      firstName: 'text',
      lastName: 'text',
      fullName: 'text',
      salutation: 'text',
      dob: 'text',
      tel: 'text',
      fax: 'text',
      mobile: 'text',
      email: 'text',
      citizenship: 'text',
      race: 'text',
      ic: 'text',
      icscan: 'text',
      passport: 'text',
      passportscan: 'text',
      photo: 'text',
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
      name: 'text',
      type: 'number',
      stat: 'number',
      owner: 'number',
      descri: 'text',
    },
  },
  storageArea: {
    columns: {
      storageAreaId: 'number',
      ref: 'text',
      custRef: 'text',
      name: 'text',
      type: 'number',
      parId: 'number',
      levl: 'number',
      ord: 'number',
      stat: 'number',
      owner: 'number',
      descri: 'text',
    },
  },
  storageSpace: {
    columns: {
      storageSpaceId: 'number',
      storageAreaId: 'number',
      ref: 'text',
      custRef: 'text',
      name: 'text',
      type: 'number',
      stat: 'number',
      owner: 'number',
      rmk: 'text',
    },
  },
  prodRmk: {
    columns: {
      prodRmkId: 'id',
      prodId: 'number',
      prodType: 'number',
      rmk: 'text',
      num1: 'number',
      num2: 'number',
      text1: 'text',
      text2: 'text',
      text3: 'text',
      crtDate: 'text',
      editDate: 'text',
      stat: 'number',
    },
  },
  prod: {
    columns: {
      prodId: 'number',
      prodAttrId: 'id',
      ref: 'text',
      text1: 'text',
      barcode: 'text',
      prodCatgyId: 'number',
      name: 'text',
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
      curr: 'text',
      unit: 'text',
      salesTaxId: 'number',
      salesTax: 'text',
      salesStmtId: 'number',
      salesStmt: 'text',
      purchaseTaxId: 'number',
      purchaseTax: 'text',
      purchaseStmtId: 'number',
      purchaseStmt: 'text',
      invt: 'number',
      invtStmtId: 'number',
      invtStmt: 'text',
      subProd: 'number',
      subName: 'text',
      parProdAttrId: 'number',
      brandId: 'number',
      brandName: 'text',
      text2: 'text',
      mfCode: 'text',
      owner: 'number',
      frId: 'number',
    },
    search: 'name',
    // A search reads the names and kinds alone, in the order of the list.
    indexes: [['name', 'kind'], ['barcode']],
    page: 500,
  },
};
