/*
 * Lists the suppliers that are open to requests and sends one of them a request. Tapping a row
 * asks for confirmation, then sends, and closes the page if that succeeded. The row's option leads
 * to the supplier's detail instead and sends nothing.
 */
import { Component, inject } from '@angular/core';
import { WebSite } from '@app/cms/entity/web-site';
import { ComService } from '@app/crm/service/com-service';
import { RowOption } from '@screens/base/list/row-option';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { kit } from '@screens/shared/page/kit';

/** The suppliers that any company may ask to become their distributor. */
@Component({
  selector: 'distribute-supplier-public-request',
  imports: [kit],
  template: `
    <screen-page heading="Distribute Supplier Request">
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader" [options]="options">
        <ion-item
          *row="loader; let site"
          button
          [detail]="false"
          (click)="showSendDistributorSupplierRequestConfirm(site)"
        >
          <ion-label>{{ site.ownerName }}</ion-label>
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class DistributeSupplierPublicRequest extends WholeListPage<WebSite> {
  private readonly comService = inject(ComService);

  override readonly options: RowOption<WebSite>[] = [
    { text: 'Detail', run: (site) => this.gotoWebSiteOwnerDetail(site) },
  ];

  protected fetch() {
    return this.comService.getPublicDistributorSupplierList({});
  }

  async showSendDistributorSupplierRequestConfirm(site: WebSite): Promise<void> {
    // Declining sends nothing and leaves the list open.
    if (await this.dialogs.confirm('Do you want to send the requestment?')) {
      await this.sendDistributorSupplierRequest(site);
    }
  }

  gotoWebSiteOwnerDetail({ owner }: WebSite): Promise<void> {
    return this.navigation.push('ComDetail', { entId: owner, editContact: false });
  }

  private async sendDistributorSupplierRequest({ owner }: WebSite): Promise<void> {
    // `referId` names the supplier that is asked. The lists of sent and of received requests rely
    // on the same field.
    const sent = this.comService.sendDistributorSupplierRequest({ 'message.referId': owner });
    // The page closes only after a success. A refusal, such as for a request that is still
    // waiting, leaves the list open for another choice.
    if (await this.run(sent)) await this.close();
  }
}
