import { ProdCode } from '@app/pms/entity/prod-code';
import { ProdCodeLog } from '@app/pms/entity/prod-code-log';
import { ProdSerialNumLog } from '@app/pms/entity/prod-serial-num-log';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { InvtLog } from '@app/wms/entity/invt-log';
import { StorageArea } from '@app/wms/entity/storage-area';
import { StorageSpace } from '@app/wms/entity/storage-space';
import { Warehouse } from '@app/wms/entity/warehouse';
import { codesOf } from '@server/store/codes';
import { Row, table } from '@server/store/table';

export const warehouses = table(
  Warehouse,
  { warehouseId: 'id', owner: 'int', stat: 'int' },
  {
    missing: 'The warehouse was not found',
    form: { name: 'text', type: codesOf('WAREHOUSE_T_'), descri: 'note' },
  },
);

export const storageAreas = table(
  StorageArea,
  { storageAreaId: 'id', owner: 'int', stat: 'int' },
  { form: { custRef: 'text', name: 'text', descri: 'note' }, search: ['name'] },
);

export const storageSpaces = table(
  StorageSpace,
  { storageSpaceId: 'id', storageAreaId: 'int', owner: 'int', stat: 'int' },
  {
    form: { custRef: 'text', name: 'text', rmk: 'note' },
    search: ['name'],
    indexes: [['storageAreaId']],
  },
);

class StoredBatch extends InvtItm {
  warehouseId?: number;
  storageSpaceId?: number;
  qtyLeft?: number;
  /** How much of what is left has been picked for deliveries. */
  qtyBooked?: number;
}

/** All stock. That of the company and that of a warehouse are sums of these rows. */
export const batches = table(
  StoredBatch,
  {
    invtItmId: 'id',
    prodId: 'int',
    warehouseId: 'int',
    storageSpaceId: 'int',
    qty: 'real',
    qtyLeft: 'real',
    qtyBooked: 'real',
    price: 'real',
    batchRef: 'text',
    date1: 'day',
    storeDate: 'day',
  },
  {
    alias: 'invtItm',
    date: 'storeDate',
    indexes: [['prodId', 'storeDate'], ['prodId', 'qtyLeft', 'warehouseId'], ['storeDate']],
  },
);

export type Batch = Row<typeof batches>;

class StoredLog extends InvtLog {
  invtLogId?: number;
  prodId?: number;
  warehouseId?: number;
}

/** A row for each movement of a product in a warehouse. Both stock logs show these rows. */
export const stockLogs = table(
  StoredLog,
  {
    invtLogId: 'id',
    prodId: 'int',
    warehouseId: 'int',
    type: 'int',
    prodTransfType: 'int',
    prodTransfCustRef: 'text',
    qty: 'real',
    price: 'real',
    rmk: 'note',
    crtDate: 'day',
  },
  { alias: 'invtLog', date: 'crtDate', indexes: [['prodId', 'crtDate']] },
);

class StoredSerialNumber extends ProdSerialNumLog {
  prodId?: number;
  invtItmId?: number;
  /** The delivery order with which the piece leaves; 0 while there is none. */
  prodTransfId?: number;
}

/** A row for each serial number, which is registered to a batch. */
export const serialNumbers = table(
  StoredSerialNumber,
  {
    prodSerialNumLogId: 'id',
    prodSerialNum: 'text',
    prodId: 'int',
    prodName: 'text',
    invtItmId: 'int',
    prodTransfId: 'int',
    crtDate: 'dateTime',
    stat: 'int',
  },
  {
    missing: 'The serial number was not found',
    alias: 'prodSerialNumLog',
    indexes: [['prodSerialNum'], ['prodId'], ['invtItmId'], ['prodTransfId']],
  },
);

class StoredProdCode extends ProdCode {
  prodId?: number;
}

/** The product IDs, whose `owner` is a batch. The pool lists the same rows. */
export const prodCodes = table(
  StoredProdCode,
  {
    prodCodeId: 'id',
    code: 'text',
    prodId: 'int',
    prodName: 'text',
    owner: 'int',
    crtDate: 'dateTime',
    stat: 'int',
  },
  {
    missing: 'The product ID was not found',
    alias: 'prodCode',
    indexes: [['code'], ['prodId'], ['owner'], ['crtDate']],
  },
);

/** Each side of an event is a user or, with the id 0, the company's stock. */
export const prodCodeLogs = table(
  ProdCodeLog,
  {
    prodCodeLogId: 'id',
    prodCodeId: 'int',
    prodCode: 'text',
    prodName: 'text',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    crtDate: 'dateTime',
    stat: 'int',
  },
  { form: { text1: 'text', text2: 'text' }, indexes: [['prodCodeId']] },
);
