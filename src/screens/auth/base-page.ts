import { DestroyRef, Directive, inject } from '@angular/core';
import { CredentialStore } from '@app/core/device/credential-store';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { FIRST_TRY_STORED, Reply, success } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Account, UserService } from '@app/crm/service/user-service';
import { AppDataService } from '@app/erp/service/app-data-service';
import { retryLoads } from '@screens/base/loading/loader';
import { Requester } from '@screens/base/page/requester';

/** The base of the screens that are shown before sign-in. */
@Directive()
export abstract class BasePage extends Requester {
  protected readonly userService = inject(UserService);
  protected readonly store = inject(KeyValueStore);
  protected readonly credentials = inject(CredentialStore);
  protected readonly appDataService = inject(AppDataService);
  protected readonly shareDataService = inject(ShareDataService);

  private readonly destroyed = inject(DestroyRef);
  /** The account as it was first sent, until the server answers. */
  private firstSent?: Account;

  country = 'SG';
  remember = true;

  /** Until the server has answered, the next try counts as the same request, whatever was changed since. */
  protected sendOnce<T>(send: () => Reply<T>): Reply<T> {
    return this.requests.sendOnce(this.destroyed, send);
  }

  /** Sends what makes an account or gives it another password, and signs in with what is stored. */
  protected async saveAccount(account: Account, send: () => Reply): Promise<void> {
    this.firstSent ??= account;
    const save = async (): Reply<Account> => {
      const result = await this.sendOnce(send);
      const isFirst = result.message === FIRST_TRY_STORED;
      const stored = isFirst ? this.firstSent! : account;
      this.firstSent = undefined;
      return result.ok ? success(stored, isFirst ? '' : result.message) : result;
    };
    const stored = await this.run(save());
    if (!stored) return;
    await this.login(stored);
    // Only now, since the sign-in closes whatever lies over the screens.
    if (stored !== account) void this.dialogs.alert(FIRST_TRY_STORED);
  }

  /** Remembers the account if the user wishes, and signs in. */
  async login(account: Account): Promise<void> {
    if (this.remember) this.rememberAccount(account);
    await this.loginByAccountInfo(account);
  }

  /** Signs in and opens the tabs, or tells why not. */
  protected async loginByAccountInfo(account: Account): Promise<void> {
    await this.run(this.startSession(account));
  }

  protected initAppDataAfterLogin(session: UserSession): Promise<void> {
    return this.appDataService.initAppData(session);
  }

  private rememberAccount({ userName, password }: Account): void {
    void this.store.set(SystemParam.S_K_COUNTRY, this.country);
    void this.store.set(SystemParam.S_K_USERNAME, userName);
    void this.credentials.set(SystemParam.S_K_PASSWORD, password);
  }

  private async startSession(account: Account): Reply<UserSession> {
    const { user: former } = this.shareDataService.userSession;
    const result = await this.userService.login(account);
    if (result.ok) {
      await this.initAppDataAfterLogin(result.data);
      const isReturning = result.data.user === former && (await this.uncoverScreens());
      if (!isReturning) await this.navigation.restart('TabsPage');
    }
    return result;
  }

  /** Returns to the screens on which the session has ended. Returns false if there are none. */
  private uncoverScreens(): Promise<boolean> {
    retryLoads();
    return this.navigation.closeModal();
  }
}
