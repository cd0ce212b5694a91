/*
 * Edits one price in a form that serves two kinds, supplier and distributor, told apart by
 * `currProdPriceType`. The type decides which companies can be chosen, which call reads an
 * existing price and which call saves it. The product in `currProd` supplies the currency of a
 * price begun here and the ids under which every price is saved.
 */
import { Component, inject } from '@angular/core';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Ent } from '@app/crm/entity/ent';
import { CustomerService } from '@app/crm/service/customer-service';
import { Prod } from '@app/pms/entity/prod';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { ProdPriceService } from '@app/pms/service/prod-price-service';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { UserChanges } from '@screens/base/page/user-changes';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

type Company = Pick<Ent, 'entId' | 'name'>;

/** The default supplier of a product, and its backup. */
const KINDS = [
  { code: 1, text: 'Default' },
  { code: 2, text: 'Backup' },
];

/** What a product costs from one supplier, or for one distributor. */
@Component({
  selector: 'prod-rel-price-create',
  templateUrl: './prod-rel-price-create.html',
  imports: [formKit, kit],
})
export class ProdRelPriceCreate extends FormPage<ProdPrice> {
  private readonly customerService = inject(CustomerService);
  private readonly prodPriceService = inject(ProdPriceService);

  protected override readonly changes = new UserChanges(['owner', 'ownerName', 'price']);

  /** `PRODPRICE_SUPPLIER_MEMBER` or `PRODPRICE_DISTRIBUTOR`. */
  currProdPriceType!: Needed<number>;
  currProd!: Needed<Prod>;
  /** Absent for a new price. */
  currProdPrice?: ProdPrice;
  /**
   * The type is not yet set while fields are initialized, so a callback is passed that reads it
   * later.
   */
  protected readonly relSupplierList = preload(() => this.readCompanies());
  protected readonly kinds = KINDS;

  protected get forDistributor(): boolean {
    return this.currProdPriceType === TypeParam.PRODPRICE_DISTRIBUTOR;
  }

  private get forSupplier(): boolean {
    return this.currProdPriceType === TypeParam.PRODPRICE_SUPPLIER_MEMBER;
  }

  /**
   * With a type that is neither of the two, nothing is saved and the form stays open. This guard
   * lets `write` treat whatever is not for a distributor as a supplier price.
   */
  override async saveAndClose(): Promise<void> {
    if (this.forDistributor || this.forSupplier) await super.saveAndClose();
  }

  protected read(): Reply<ProdPrice> {
    const { currProdPrice: price, prodPriceService } = this;
    // Only a price with an id is read from the server. A missing id or an id of 0 falls through to
    // a form begun from what was passed in.
    if (price?.prodPriceId) {
      if (this.forDistributor) return prodPriceService.getProdDistributorPriceByAttr(price);
      if (this.forSupplier) return prodPriceService.getProdSupplierPriceByAttr(price);
    }
    // Spreading an absent price adds nothing, and the product's currency comes last so that it
    // replaces one in the price.
    return this.begin({ ...price, curr: this.currProd.curr });
  }

  protected write(record: ProdPrice) {
    const { prodId, prodAttrId } = this.currProd;
    // The product's ids come after the record, so they win over ids that the form data holds.
    const price = { ...record, prodId, prodAttrId };
    return this.forDistributor
      ? this.prodPriceService.saveProdDistributorPrice(price)
      : this.prodPriceService.saveProdSupplierPrice(price);
  }

  private readCompanies(): Reply<Company[]> {
    if (this.forDistributor) return this.initRelSupplierData();
    return this.forSupplier ? this.initSupplierData() : answer([]);
  }

  private initRelSupplierData(): Reply<Company[]> {
    const active = { 'ent.stat': StatusParam.COMMON_ACTIVE, 'ent.ordering': ' ent.name ASC ' };
    return this.customerService.getRelSupplierList(active);
  }

  private initSupplierData(): Reply<Company[]> {
    // Brings supplier members into the shape that the distributor list has: `{ entId: 7, fullName:
    // 'A' }` becomes `{ entId: 7, name: 'A' }`, and a missing id becomes 0.
    return mapReply(this.customerService.getActiveSupplierList({}), (members) =>
      members.map(({ entId = 0, fullName: name }) => ({ entId, name })),
    );
  }
}
