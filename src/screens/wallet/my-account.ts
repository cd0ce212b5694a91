/*
 * Shows a company's wallet balance and opens the dialogs for a top-up and for the list of top-ups.
 * The company's data and the system's product are loaded side by side, and the owner of that
 * product is the provider. The balance is held between the company and this provider, so it is
 * loaded only after the product. All of this runs again on entering the page and after either
 * dialog has closed.
 */
import { Component, inject } from '@angular/core';
import { list } from 'ionicons/icons';
import { cents } from '@app/core/entity/money';
import { dataOf, mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { Rel } from '@app/crm/entity/rel';
import { ComService } from '@app/crm/service/com-service';
import { RelService } from '@app/crm/service/rel-service';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { ProdService } from '@app/pms/service/prod-service';
import { Loader } from '@screens/base/loading/loader';
import { SessionPage } from '@screens/base/page/session-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';

/** The amount that a new top-up starts with. */
const OFFERED_AMOUNT = 50;

/** The wallet: the company's balance with the provider of the system. */
@Component({
  selector: 'my-account',
  imports: [DetailLine, FooterBar, kit],
  template: `
    <screen-page heading="My Wallet" [loader]="currCom">
      <icon-button end [icon]="icons.list" label="Top Up List" (click)="gotoTopUpMgt()" />
      <div class="card">
        <detail-line label="Company Code" [text]="currCom.value?.entCode" />
        <detail-line label="Name" [text]="currCom.value?.name" />
        <detail-line
          class="amount"
          label="Wallet Balance"
          [text]="mnyBalance.value === undefined ? '' : (mnyBalance.value | money)"
        />
      </div>
      <load-state [loader]="currSystemProd" />
      <load-state [loader]="mnyBalance" />
      <footer-bar footer>
        <ion-button [disabled]="!provider" (click)="gotoTopUp()">
          {{ 'Top Up' | translate }}
        </ion-button>
      </footer-bar>
    </screen-page>
  `,
})
export class MyAccount extends SessionPage {
  private readonly comService = inject(ComService);
  private readonly prodService = inject(ProdService);
  private readonly relService = inject(RelService);
  private readonly session = this.shareDataService.userSession;
  protected readonly icons = { list };

  readonly currCom = new Loader(() => this.loadingComData());
  /**
   * The second function follows the loading of the product and starts the balance. Starting the
   * balance alongside the others would send the request before the provider is known.
   */
  readonly currSystemProd = new Loader(
    () => this.loadingWebSiteProdData(),
    () => this.mnyBalance.load(),
  );
  readonly mnyBalance = new Loader(() => this.loadingAccountBenefit());

  /** The company that owns the system's product. */
  protected get provider(): number | undefined {
    // Undefined until the product is there, which also keeps the Top Up button disabled.
    return this.currSystemProd.value?.owner;
  }

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // Not waited for, since the hook returns nothing; the template follows the loaders instead.
    void this.initViewData();
  }

  async gotoTopUp(): Promise<void> {
    // The company pays and the provider receives. The provider is entered a second time as the
    // owner of the transaction.
    const currMnyTrans = Object.assign(new MnyTrans(), {
      frId: this.session.owner,
      toId: this.provider,
      owner: this.provider,
      mny: OFFERED_AMOUNT,
    });
    await this.navigation.modal('TopUp', { currMnyTrans });
    // Loads again however the dialog was left, as its result isn't looked at.
    await this.initViewData();
  }

  async gotoTopUpMgt(): Promise<void> {
    await this.navigation.modal('TopUpMgt');
    await this.initViewData();
  }

  private async initViewData(): Promise<void> {
    await Promise.all([this.currCom.load(), this.currSystemProd.load()]);
  }

  private loadingComData() {
    return this.comService.getComById(this.session.owner);
  }

  private loadingWebSiteProdData() {
    const num1 = this.session.webSiteKind;
    // The session's webSiteKind is sent as num1, and only an active product is asked for.
    return this.prodService.getSystemProdByAttr({ num1, stat: StatusParam.COMMON_ACTIVE });
  }

  private async loadingAccountBenefit(): Reply<number> {
    // The same pair of ids goes into both requests below, so the relation that is read is the one
    // that was just updated.
    const rel = { frId: this.session.owner, toId: this.provider };
    // Has to finish before the relation is read; side by side, the read could return totals from
    // before the update.
    await dataOf(this.relService.saveAndUpdateRelComData(rel));
    return mapReply(this.relService.getRelComByAttr(rel), balanceOf);
  }
}

/**
 * Adds the two totals and takes off the two used ones: 100 + 20 - 30 - 5 comes to 85. cents is
 * applied once to the finished sum, as adding decimal amounts in floating point can leave stray
 * digits, such as 0.1 + 0.2 giving 0.30000000000000004.
 */
function balanceOf(rel: Rel): number {
  return cents(
    rel.mnyTransTot + rel.mnyTransIdealTot - rel.mnyTransTotUse - rel.mnyTransIdealTotUse,
  );
}
