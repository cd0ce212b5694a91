import { Directive, inject } from '@angular/core';
import { WebSiteService } from '@app/cms/service/web-site-service';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { ProdRmkLocalService } from '@app/erp/service/prod-rmk-local-service';
import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { ProdRmkService } from '@app/pms/service/prod-rmk-service';
import { ProdService } from '@app/pms/service/prod-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';

const { COMMON_ACTIVE: stat } = StatusParam;

/**
 * A list of articles. They belong to the product that stands for the company's kind of site, and
 * come from the device's copy where that has them.
 */
@Directive()
export abstract class SystemBaseInfo extends WholeListPage<ProdRmk> {
  private readonly prodRmkLocalService = inject(ProdRmkLocalService);
  private readonly prodRmkService = inject(ProdRmkService);
  private readonly prodService = inject(ProdService);
  private readonly webSiteService = inject(WebSiteService);
  private readonly store = inject(KeyValueStore);
  private readonly session = this.shareDataService.userSession;

  /** Whether the articles are in several languages, of which the session's is wanted. */
  appHelpsMultLang = false;
  protected abstract readonly title: string;
  /** A `PRODRMK_T_` code. */
  protected abstract readonly currProdType: number;
  protected readonly refresher = { load: () => this.refreshCurrViewDataList() };
  private prodId?: number;
  /** A list that was pulled down comes from the server. */
  private isPulled = false;

  private get currProdRmk(): ProdRmk {
    const { prodId, currProdType: prodType } = this;
    const ordering = ' prodRmk.num1 ASC ';
    return Object.assign(new ProdRmk(), { prodId, prodType, stat, ordering });
  }

  override ionViewWillEnter(): void {
    this.isPulled = false;
    super.ionViewWillEnter();
  }

  refreshCurrViewDataList(): Promise<void> {
    this.isPulled = true;
    return this.refresh();
  }

  protected fetch(): Reply<ProdRmk[]> {
    return this.isPulled && this.prodId ? this.loadingCurrProdRmkData() : this.initCurrViewData();
  }

  protected gotoProdRmkDetail(currProdRmk: ProdRmk): void {
    void this.navigation.push('SystemProdRmkDetail', { currProdRmk });
  }

  private async initCurrViewData(): Reply<ProdRmk[]> {
    const kept = SystemParam.APP_LOCAL_DATA ? await this.initCurrViewDataFromLocal() : [];
    return kept.length ? success(kept) : this.initCurrViewDataFromServe();
  }

  private async initCurrViewDataFromLocal(): Promise<ProdRmk[]> {
    const prodId = Number(await this.store.get(productKey(this.session.webSiteKind)));
    if (!(prodId > 0)) return [];
    this.prodId = prodId;
    const text1 = this.appHelpsMultLang ? this.session.lang.split('_')[0] : '';
    return this.prodRmkLocalService.getProdRmkList({ ...this.currProdRmk, text1 });
  }

  private async initCurrViewDataFromServe(): Reply<ProdRmk[]> {
    const { kind } = await dataOf(this.webSiteService.getWebSiteById(this.session.webSite));
    await this.loadingWebSiteProdData(kind);
    return this.loadingCurrProdRmkData();
  }

  private async loadingWebSiteProdData(kind?: number): Promise<void> {
    const { prodId } = await dataOf(this.prodService.getSystemProdByAttr({ num1: kind, stat }));
    this.prodId = prodId;
    await this.store.set(productKey(kind), String(prodId));
  }

  private async loadingCurrProdRmkData(): Reply<ProdRmk[]> {
    const result = await (this.appHelpsMultLang
      ? this.prodRmkService.getProdRmkBaseListWithLang(this.currProdRmk)
      : this.prodRmkService.getProdRmkBaseList(this.currProdRmk));
    if (result.ok && SystemParam.APP_LOCAL_DATA) this.autoSaveProdRmkDataOnLocal(result.data);
    return result;
  }

  /** Nobody is told of a failure: an article that isn't kept is fetched when it is opened. */
  private autoSaveProdRmkDataOnLocal(articles: ProdRmk[]): void {
    void Promise.allSettled(articles.map((one) => this.prodRmkLocalService.saveProdRmk(one)));
  }
}

/** The key under which the device keeps the id of the product for a kind of site. */
function productKey(kind?: number): string {
  return `${SystemParam.S_K_WS_T_PROD_ID}${kind}`;
}
