import { Directive, inject } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Requester } from './requester';

/** The session ends after this many ms without a request. */
const SESSION_TIMEOUT = 1_680_000;

/** The base of every screen that needs a signed-in user. `R` is its result as a modal. */
@Directive()
export abstract class SessionPage<R = void> extends Requester {
  protected readonly shareDataService = inject(ShareDataService);

  ionViewWillEnter(): void {
    this.checkSession();
  }

  close(result?: R): Promise<void> {
    return this.navigation.close(result);
  }

  protected checkSession(): void {
    const idleTime = Date.now() - SystemParam.LASE_REQUEST_TIME;
    if (!SystemParam.APP_TOKEN || idleTime > SESSION_TIMEOUT) void this.gotoLoginPage();
  }
}
