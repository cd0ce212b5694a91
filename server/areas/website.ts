/*
 * Registers new companies in two ways, each with a code that was sent to the applicant beforehand.
 * Both check the form first, then hand `redeem` a callback that founds the company under the
 * address or number which it passes in. They differ in the password: one is made up and sent, the
 * other is chosen in the form.
 */
import { randomBytes } from 'node:crypto';
import { SystemParam } from '@app/core/entity/system-param';
import { Area, one, open } from '../channel/area';
import { Call } from '../channel/call';
import { seal } from '../channel/password';
import { refuse } from '../channel/refusal';
import { webSites } from '../store/tables/cms';
import { Edition, editions } from './editions';
import { found } from './founding';
import { chosenPassword } from './user';
import { redeem } from './verify-codes';

/** Companies that register themselves, and their sites. */
export const website: Area = {
  registerCompanyWithVerifyCode: open(registerCompanyWithVerifyCode),
  registerOACompanyWithMobileVerifyCode: open(registerOACompanyWithMobileVerifyCode),
  getWebSiteByAttr: one(webSites),
};

/** The first user signs in with the address that got the code, and a password sent there. */
function registerCompanyWithVerifyCode(call: Call): string {
  const edition = checkedEdition(call);
  const name = call.text('ent.name').trim() || refuse('Please type the company name');
  // The purpose must match the one that the code was issued for: a code for "company" proves
  // nothing for "office".
  return redeem(call, 'company', (userName) => {
    // Five random bytes give a password of ten hexadecimal characters.
    const password = randomBytes(5).toString('hex');
    found(call.store, {
      name,
      email: call.text('ent.email').trim(),
      mobile: call.text('ent.mobile').trim(),
      parId: SystemParam.APP_PROD_OWNER,
      edition,
      loc: SystemParam.APP_LOC,
      lang: call.session.lang,
      userName,
      secret: seal(password),
    });
    // `found` gets the password only in sealed form, so this message is how the user learns it.
    call.send(
      userName,
      call.say('Your user name is {{userName}} and your password is {{password}}', {
        userName,
        password,
      }),
    );
    return 'Your company is registered. Your user name and password are on their way to you.';
  });
}

/** The mobile number names the company and its first user, who has chosen a password. */
function registerOACompanyWithMobileVerifyCode(call: Call): string {
  const edition = checkedEdition(call);
  // Comes before `redeem`, so an unsuitable password is refused before the code is looked at.
  const password = chosenPassword(call, 'user.password');
  return redeem(call, 'office', (mobile) => {
    found(call.store, {
      name: mobile,
      mobile,
      parId: SystemParam.APP_PROD_OWNER,
      edition,
      loc: call.text('loc'),
      lang: call.session.lang,
      userName: mobile,
      secret: seal(password),
    });
    return 'Your company is registered.';
  });
}

function checkedEdition(call: Call): Edition {
  if (call.number('ent.agree') !== SystemParam.RS_YES) {
    refuse('Please agree with the Terms of Service and Privacy Policy.');
  }
  const kind = call.number('webSite.kind');
  // The kind must be that of a listed edition; a form with another one is refused, with no default
  // in its place.
  return editions.find((edition) => edition.kind === kind) ?? refuse('Please select a type');
}
