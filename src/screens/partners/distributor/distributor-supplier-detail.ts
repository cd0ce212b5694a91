/*
 * Gives the shared detail page the buyer's view of a supplier.
 */
import { Component } from '@angular/core';
import { Prod } from '@app/pms/entity/prod';
import { NetworkDetail, networkDetailKit } from './network-detail';

/** A company whose products the user's own distributes. */
@Component({
  selector: 'distributor-supplier-detail',
  templateUrl: './network-detail.html',
  imports: [networkDetailKit],
})
export class DistributorSupplierDetail extends NetworkDetail {
  protected readonly title = 'Distributor Supplier Detail';

  protected sides(owner: number) {
    // The mirror image of `DistributorDetail`: with own id 7 and supplier 12 this gives `frId` 7
    // and `toId` 12, so swapping them would ask for the opposite balance.
    return { frId: owner, toId: this.entId };
  }

  protected fetchProds(currProd: Partial<Prod>) {
    return this.prodService.getAssignedProdListForDistributor(currProd);
  }

  protected unassign({ prodAttrId }: Prod) {
    return this.prodService.deleteAssignedProdListForDistributor(prodAttrId, this.entId);
  }
}
