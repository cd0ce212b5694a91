/*
 * Shows one stock record and offers what the user may do with it. `whInvt` decides nearly
 * everything: which service reads the record, which list and log go with it, which actions appear
 * and which forms they open. The record is read first, and `onLoaded` then fetches the items and
 * the log side by side. Subclasses add the way to the serial numbers by defining two optional
 * methods, whose absence switches it off.
 */
import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { quantity } from '@app/core/entity/quantity';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import {
  getInvtLogTypeLabelWithTransfType,
  getStorageLogTypeLabelWithTransfType,
} from '@app/erp/entity/type-labels';
import { ProdCodeOwner } from '@app/pms/entity/prod-code';
import { ProdCodeService } from '@app/pms/service/prod-code-service';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { StorageLog } from '@app/wms/entity/storage-log';
import { StorageSpaceItm } from '@app/wms/entity/storage-space-itm';
import { InvtLogService } from '@app/wms/service/invt-log-service';
import { InvtService } from '@app/wms/service/invt-service';
import { StorageLogService } from '@app/wms/service/storage-log-service';
import { StorageService } from '@app/wms/service/storage-service';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DocumentHead } from '@screens/shared/document/document-head';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';
import { Segment, SegmentBar } from '@screens/shared/page/segment-bar';
import { BatchFacts } from './batch-facts';

/**
 * The rights and functions that are asked about below, all by number through `FuncService`.
 */
const { PRODCODEMGT, PRODCODEEDIT, PRODSERIALNUMMGT, INVTMGT_OWNER_EDIT, WAREHOUSE } = FuncParam;

/** The imports of the components that share `stock-detail.html`. */
export const stockDetailKit = [kit, ActionMenu, BatchFacts, DocumentHead, SegmentBar] as const;

/** A stock record with its log, and its batches or, in a warehouse, what lies in each space. */
@Directive()
export abstract class StockDetail extends DetailPage<Invt> {
  private readonly funcService = inject(FuncService);
  private readonly invtService = inject(InvtService);
  private readonly invtLogService = inject(InvtLogService);
  private readonly prodCodeService = inject(ProdCodeService);
  private readonly storageService = inject(StorageService);
  private readonly storageLogService = inject(StorageLogService);

  invtId: Needed<Id>;
  /** The record is a warehouse's, not the company's. */
  whInvt = false;

  /**
   * Both segments are loaded with the record, so switching between them needs no further request.
   */
  currData: 'items' | 'log' = 'items';
  protected readonly segments: Segment<typeof this.currData>[] = [
    { value: 'items', text: 'Items' },
    { value: 'log', text: 'Log' },
  ];
  /**
   * Only one of these two loaders is used for a record: this one for the company's batches, the
   * next for a warehouse's spaces.
   */
  protected readonly currInvtItmList = new Loader(() => this.loadingCurrInvtItmData());
  protected readonly currStorageSpaceItmList = new Loader(() =>
    this.loadingCurrStorageSpaceItmData(),
  );
  /**
   * `cowner` carries the id of the stock record in both queries. The choice is made at each load,
   * not when the field is set up, because `whInvt` is still false at that point.
   */
  protected readonly log = new Loader<StorageLog[]>(() =>
    this.whInvt
      ? this.storageLogService.getStorageLogListByAttr({ cowner: this.invtId })
      : this.invtLogService.getInvtLogListByAttr({ cowner: this.invtId }),
  );

  /**
   * The conditions are functions, so they are worked out when the menu is asked for and not when
   * the screen is built, before its parameters are known.
   */
  override readonly options: RowOption<Invt>[] = [
    {
      text: 'Product ID',
      show: () => this.offersProdCodes(PRODCODEMGT),
      run: () => this.showInvtProdCode(),
    },
    {
      text: 'Serial Number',
      // Three things must hold: the subclass defines the method, the record is the company's, and
      // the user has the right.
      show: () => !!this.showInvtProdSerialNum && !this.whInvt && this.userHas(PRODSERIALNUMMGT),
      run: (invt) => this.showInvtProdSerialNum?.(invt),
    },
    {
      text: 'Create Product ID',
      show: () => this.offersProdCodes(PRODCODEEDIT),
      run: (invt) => this.createInvtProdCode(invt),
    },
    { text: 'Manual add', show: () => this.isChangeable, run: () => this.gotoAddInvt() },
    { text: 'Manual decrease', show: () => this.isChangeable, run: () => this.gotoDecreaseInvt() },
  ];

  /** A screen without these two leads to no serial numbers. */
  protected showInvtProdSerialNum?(invt: Invt): Promise<unknown>;
  /**
   * Tapping a batch does nothing where this is not defined.
   */
  protected showInvtItmDetail?(batch: InvtItm): Promise<unknown>;

  protected read(): Reply<Invt> {
    return this.whInvt
      ? this.invtService.getInvtWarehouseById(this.invtId)
      : this.invtService.getInvtById(this.invtId);
  }

  /**
   * Runs after `read`, as the storage spaces are looked up by the product and owner of the loaded
   * record. Each load also returns the screen to its first segment.
   */
  protected override onLoaded(): Promise<unknown> {
    this.currData = 'items';
    const items = this.whInvt ? this.currStorageSpaceItmList : this.currInvtItmList;
    return Promise.all([items.load(), this.log.load()]);
  }

  protected selectBatch(batch: InvtItm): void {
    void this.showInvtItmDetail?.(batch);
  }

  /**
   * What remains of a batch: 10 received with 4 used leaves 6. A count that is undefined is taken
   * as 0.
   */
  protected leftOf({ qty = 0, qtyUse = 0 }: InvtItm): number {
    return quantity(qty - qtyUse);
  }

  /**
   * The two kinds of log number their types separately, so the label has to come from the table
   * that matches the record.
   */
  protected labelOf({ type, prodTransfType }: StorageLog): string {
    return this.whInvt
      ? getStorageLogTypeLabelWithTransfType(type, prodTransfType)
      : getInvtLogTypeLabelWithTransfType(type, prodTransfType);
  }

  /**
   * Batches that are used up are dropped here: one with a quantity of 10 and 10 used has 0 left
   * and does not appear.
   */
  private async loadingCurrInvtItmData(): Reply<InvtItm[]> {
    const query = { ...new InvtItm(), invtId: this.invtId };
    const batches = await dataOf(this.invtService.getInvtItmListByAttr(query));
    return success(batches.filter((batch) => this.leftOf(batch) > 0));
  }

  /**
   * Spaces are found by product and owner, not by the stock record's id. The loader must therefore
   * not run before `record` is set.
   */
  private loadingCurrStorageSpaceItmData(): Reply<StorageSpaceItm[]> {
    const { prodId, owner } = this.record!;
    const query = { ...new StorageSpaceItm(), prodId, owner };
    return this.storageService.getStorageSpaceItmAvailableList(query);
  }

  /** A company that runs warehouses changes its stock there. */
  private get isChangeable(): boolean {
    // For the company's record this is true only if the warehouse function is off. With it on, a
    // change is possible on a warehouse's record alone. The user needs the editing right in either
    // case.
    const isKeptHere = this.whInvt || !this.funcService.checkCurrWebSiteFuncByVal(WAREHOUSE);
    return isKeptHere && this.userHas(INVTMGT_OWNER_EDIT);
  }

  /**
   * Product IDs are tied to the company's record, so a warehouse's record never offers them,
   * whatever the user's rights.
   */
  private offersProdCodes(right: number): boolean {
    return !this.whInvt && this.userHas(right);
  }

  private userHas(right: number): boolean {
    return this.funcService.checkCurrUserFuncByVal(right);
  }

  /**
   * The form has to match the kind of record, because `invtId` is looked up among the warehouses'
   * records by one form and among the company's by the other.
   */
  private gotoAddInvt(): Promise<void> {
    return this.navigation.push(this.whInvt ? 'InvtAddForWH' : 'InvtAdd', { invtId: this.invtId });
  }

  private gotoDecreaseInvt(): Promise<void> {
    const screen = this.whInvt ? 'InvtDecreaseForWH' : 'InvtDecrease';
    return this.navigation.push(screen, { invtId: this.invtId });
  }

  /**
   * The owner here is the stock record itself. `ownerType` says so, since the id alone does not
   * tell what kind of thing it belongs to.
   */
  private showInvtProdCode(): void {
    const params = { owner: this.invtId, ownerType: ProdCodeOwner.STOCK_RECORD };
    void this.navigation.modal('ProdCodeListByOwner', params);
  }

  /**
   * Nothing is posted for a record without an id.
   */
  private async createInvtProdCode(invt: Invt): Promise<void> {
    if (invt.invtId) await this.run(this.prodCodeService.createProdCodeListByInvt(invt));
  }
}
