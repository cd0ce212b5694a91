/*
 * Gives the shared detail page the seller's view of a distributor.
 */
import { Component } from '@angular/core';
import { Prod } from '@app/pms/entity/prod';
import { NetworkDetail, networkDetailKit } from './network-detail';

/** A company that distributes the products of the user's own. */
@Component({
  selector: 'distributor-detail',
  templateUrl: './network-detail.html',
  imports: [networkDetailKit],
})
export class DistributorDetail extends NetworkDetail {
  protected readonly title = 'Distributor Detail';

  protected sides(owner: number) {
    // The distributor buys from the user's company: with own id 7 and distributor 12 this gives
    // `frId` 12 and `toId` 7.
    return { frId: this.entId, toId: owner };
  }

  protected fetchProds(currProd: Partial<Prod>) {
    return this.prodService.getAssignedProdList(currProd);
  }

  protected unassign({ prodAttrId }: Prod) {
    return this.prodService.deleteAssignedProdList(prodAttrId, this.entId);
  }
}
