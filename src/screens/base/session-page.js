import { __decorate } from 'tslib';
import { Directive, inject } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Dialogs } from './dialogs';
import { loginScreen } from './login-screen';
import { Navigation } from './navigation';
/** A session is dead when nothing was asked for this long, in milliseconds. */
const SILENCE = 1_680_000;
/**
 * The base of every screen that needs a signed-in user. `R` is what the screen answers as a modal.
 */
let SessionPage = class SessionPage {
  navigation = inject(Navigation);
  dialogs = inject(Dialogs);
  shareDataService = inject(ShareDataService);
  ionViewWillEnter() {
    this.checkSession();
  }
  close(result) {
    return this.navigation.close(result);
  }
  /** Asks quietly: the data, or nothing after a refusal. */
  async ask(reply) {
    try {
      const { code, data } = await reply;
      if (code === SystemParam.RESULT_OK) return data;
      this.handlerResultError(String(data));
    } catch (error) {
      this.handlerRequestError(error);
    }
    return undefined;
  }
  /** Does what the user set off, and tells how it went. */
  async run(reply) {
    try {
      const { code, data } = await this.dialogs.wait(reply);
      if (code === SystemParam.RESULT_OK) {
        if (typeof data === 'string' && data) void this.dialogs.showSuccess(data);
        return data;
      }
      if (!this.handlerResultError(String(data))) void this.dialogs.alertError(String(data));
    } catch (error) {
      this.handlerRequestError(error);
    }
    return undefined;
  }
  checkSession() {
    const silence = Date.now() - SystemParam.LASE_REQUEST_TIME;
    if (!SystemParam.APP_TOKEN || silence > SILENCE) void this.gotoLoginPage();
  }
  gotoLoginPage() {
    SystemParam.APP_TOKEN = '';
    return this.navigation.restart(loginScreen(), { autologin: false });
  }
  /** Whether the refusal was the end of the session. */
  handlerResultError(text) {
    const ended = text === 'no.token' || text === 'no.session';
    if (ended) void this.gotoLoginPage();
    return ended;
  }
  handlerRequestError(error) {
    console.error(error);
    void this.dialogs.alertError('Request timeout');
  }
};
SessionPage = __decorate([Directive()], SessionPage);
export { SessionPage };
