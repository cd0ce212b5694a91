import { inject, Injectable, Injector } from '@angular/core';
import { RoleService } from '@app/cms/service/role-service';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { answer, mapReply, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id } from '@app/core/util/fields';
import { CustomerService } from '@app/crm/service/customer-service';
import { HRConfigService } from '@app/crm/service/hr-config-service';
import { Terms } from '@app/fms/entity/terms';
import { BankService } from '@app/fms/service/bank-service';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { TermsService } from '@app/fms/service/terms-service';
import { TransClassService } from '@app/fms/service/trans-class-service';
import { TransLocationService } from '@app/fms/service/trans-location-service';
import { BrandService } from '@app/pms/service/brand-service';
import { PrjService } from '@app/pms/service/prj-service';
import { lookupKey, LookupName } from '../entity/lookup-key';
import { payModeChoice, SystemInfo } from '../entity/system-info';
import { CatgyDataService } from './catgy-data-service';
import { HRDataService } from './hr-data-service';
import { RmkService } from './rmk-service';
import { TransDataService } from './trans-data-service';

const { COMMON_ACTIVE: stat } = StatusParam;
const { RMK_T_PROD_NOTE, ROLE_USER, SI_T_PAYMENT_T_SALE_POS } = TypeParam;

type ListRequest = (injector: Injector, owner: number) => Reply<object[]>;

/** The request behind each list. */
const lists = {
  S_K_COA_PAYMENT_LIST: (injector) =>
    injector.get(ChartOfAccountService).getChartOfAccountListForPayment(),
  S_K_TRANS_PAYMODE_LIST: (injector, owner) =>
    injector.get(TransDataService).getCompanyDefaultPaymentList(owner),
  S_K_TRANS_PAYMODE_LIST_POS: (injector, owner) =>
    injector.get(TransDataService).getCompanyPaymentListByType(owner, SI_T_PAYMENT_T_SALE_POS),
  S_K_TRANS_BANK_LIST: (injector) => injector.get(BankService).getBankList({ stat }),
  S_K_TRANS_PRODNOTE_LIST: (injector, owner) =>
    injector.get(RmkService).getRmkListByAttr({ owner, stat, type: RMK_T_PROD_NOTE, rmk1: '' }),
  S_K_TRANS_LOCATION_LIST: (injector, owner) =>
    injector.get(TransLocationService).getCompanyTransLocationList({ owner, stat }),
  S_K_TRANS_CLASS_LIST: (injector, owner) =>
    injector.get(TransClassService).getCompanyTransClassList({ owner, stat }),
  S_K_TRANS_TERMS_LIST: (injector, owner) =>
    injector.get(TermsService).getCompanyTermsList({ owner, stat }),
  S_K_TRANS_CURR_LIST: (injector, owner) =>
    injector.get(TransDataService).getCompanyPaymentCurrList(owner),
  S_K_MNY_EXPENSE_PAYITM_LIST: (injector) => injector.get(TransDataService).getExpensePayItmList(),
  S_K_MNY_INCOME_PAYITM_LIST: (injector) => injector.get(TransDataService).getIncomePayItmList(),
  S_K_HR_ROLE_LIST: (injector, entId) =>
    injector.get(RoleService).getRoleList({ entId, type: ROLE_USER }),
  S_K_HR_DEPARTMENT_LIST: (injector) =>
    injector.get(CatgyDataService).getDepartmentList({
      name: '',
      descri: '',
      stat,
      ordering: 'catgyData.name ASC',
    }),
  S_K_HR_LEAVATYPE_LIST: (injector, owner) =>
    injector.get(HRDataService).getCompanyLeveTypeList(owner),
  S_K_HR_CLAIMTYPE_LIST: (injector, owner) =>
    injector.get(HRDataService).getCompanyClaimTypeList(owner),
  S_K_HR_WORKSCHEDULE_LIST: (injector, ext1) =>
    injector
      .get(HRConfigService)
      .getCompanyWorkScheduleList(Object.assign(new SystemInfo(), { ext1 })),
  S_K_DATA_BRAND_LIST: (injector) =>
    injector
      .get(BrandService)
      .getBrandListForLocalFromLib({ stat, ordering: 'currBrand.name ASC' }),
  S_K_DATA_PROJECT_LIST: (injector) =>
    injector.get(PrjService).getPrjList({ stat, ordering: 'prj.name ASC' }),
  S_K_DATA_RELENT_LIST: (injector) =>
    injector.get(CustomerService).getRelSupplierList({ 'ent.name': '' }),
  S_K_DATA_RELENT_WITH_OWNER_LIST: (injector) =>
    injector.get(CustomerService).getRelSupplierListWithOwner({ 'ent.name': '' }),
} satisfies Record<LookupName, ListRequest>;

/** The lists that are cached at start-up for a company that sells. */
const SALES_GROUP: LookupName[] = [
  'S_K_HR_ROLE_LIST',
  'S_K_COA_PAYMENT_LIST',
  'S_K_TRANS_PAYMODE_LIST',
  'S_K_TRANS_PAYMODE_LIST_POS',
  'S_K_TRANS_BANK_LIST',
  'S_K_TRANS_PRODNOTE_LIST',
  'S_K_TRANS_LOCATION_LIST',
  'S_K_TRANS_CLASS_LIST',
  'S_K_TRANS_TERMS_LIST',
  'S_K_TRANS_CURR_LIST',
  'S_K_MNY_EXPENSE_PAYITM_LIST',
  'S_K_MNY_INCOME_PAYITM_LIST',
];

/** The lists that are cached at start-up for a company that approves leave and claims. */
const HR_GROUP: LookupName[] = ['S_K_HR_LEAVATYPE_LIST', 'S_K_HR_CLAIMTYPE_LIST'];

/** A row of the list of that name. */
export type Lookup<N extends LookupName> =
  ReturnType<(typeof lists)[N]> extends Reply<(infer R)[]> ? R : never;

/** The short lists from which forms offer a choice. */
@Injectable({ providedIn: 'root' })
export class LookupService {
  private readonly injector = inject(Injector);
  private readonly store = inject(KeyValueStore);
  private readonly _shareDataService = inject(ShareDataService);

  /** A list, from the device's cache if the company works with local data, else from the server. */
  async get<N extends LookupName>(name: N, request: ListRequest = lists[name]): Reply<Lookup<N>[]> {
    const cached = SystemParam.APP_LOCAL_DATA && (await this.store.get(this.keyOf(name)));
    return cached ? answer(JSON.parse(cached) as Lookup<N>[]) : this.refresh(name, request);
  }

  /** The projects as jobs and reports ask for them. They share the cache of the usual list. */
  getActiveProjects() {
    return this.get('S_K_DATA_PROJECT_LIST', (injector) =>
      injector.get(PrjService).getPrjListByAttrOrdering({ 'prj.stat': stat }),
    );
  }

  /** The payment terms to choose from, and those that a record has kept although they are disabled. */
  async getTermsChoices(termsId?: Id): Reply<Terms[]> {
    const listed = await this.get('S_K_TRANS_TERMS_LIST');
    if (!listed.ok || !termsId || listed.data.some((terms) => terms.termsId === termsId)) {
      return listed;
    }
    const kept = await this.injector.get(TermsService).getTermsById(termsId);
    return kept.ok ? success([...listed.data, kept.data]) : listed;
  }

  /** The pay modes as the options of a choice. */
  getPayModeChoices() {
    return mapReply(this.get('S_K_TRANS_PAYMODE_LIST'), (modes) => modes.map(payModeChoice));
  }

  /**
   * Fetches a list from the server, and caches it if the company works with local data. A refusal
   * empties the cache; a failed request leaves it.
   */
  async refresh<N extends LookupName>(
    name: N,
    request: ListRequest = lists[name],
  ): Reply<Lookup<N>[]> {
    const { userSession } = this._shareDataService;
    const key = this.keyOf(name);
    const result = await (request(this.injector, userSession.owner) as Reply<Lookup<N>[]>);
    const isSameUser = userSession === this._shareDataService.userSession;
    if (isSameUser && SystemParam.APP_LOCAL_DATA) {
      await this.store.set(key, result.ok ? JSON.stringify(result.data) : '');
    }
    return result;
  }

  /** Brings the device's caches of these lists up to date in the background, if it keeps any. */
  refreshCaches(names: readonly LookupName[]): void {
    if (!SystemParam.APP_LOCAL_DATA) return;
    for (const name of names) this.refresh(name).catch(console.error);
  }

  initTransData(): Promise<unknown> {
    return this.fill(SALES_GROUP);
  }

  clearTransData(): Promise<unknown> {
    return this.clear(SALES_GROUP);
  }

  initHRData(): Promise<unknown> {
    return this.fill(HR_GROUP);
  }

  clearHRData(): Promise<unknown> {
    return this.clear(HR_GROUP);
  }

  /** The lists that no group holds, such as the projects. The first form that needs one fetches it anew. */
  clearOtherData(): Promise<unknown> {
    const grouped = [...SALES_GROUP, ...HR_GROUP];
    const names = Object.keys(lists) as LookupName[];
    return this.clear(names.filter((name) => !grouped.includes(name)));
  }

  private keyOf(name: LookupName): string {
    return lookupKey(name, this._shareDataService.userSession.owner);
  }

  private fill(names: LookupName[]): Promise<unknown> {
    return Promise.allSettled(names.map((name) => this.refresh(name)));
  }

  private clear(names: LookupName[]): Promise<unknown> {
    return Promise.all(names.map((name) => this.store.remove(this.keyOf(name))));
  }
}
