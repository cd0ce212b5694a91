/*
 * Creates companies in three ways: by a code sent to an address, by a code for a mobile number,
 * and through a supplier who registers a distributor. In each, the form is checked first, then the
 * password is turned into a secret, and only then does `createCompany` run. The first two pass
 * through `redeemCode`, which hands over the user name and the secret. The supplier's way needs no
 * code, so it hashes the password and checks the user name itself.
 */
import { MAIL_ADDRESS } from '@app/core/entity/field-checks';
import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { createCompany, Starter } from '@server/areas/company/create-company';
import { isUserNameTaken } from '@server/areas/company/directory';
import { Edition, editions } from '@server/areas/company/editions';
import { homeCountry } from '@server/areas/company/profile';
import { addDistributor } from '@server/areas/partners/grants';
import { after, Answer, anybody, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { hashPassword } from '@server/channel/password';
import { refuse } from '@server/channel/refusal';
import { chosenPassword, randomPassword } from './passwords';
import { redeemCode } from './verify-codes';

/** Lets a company register itself. The starters give it its first records. */
export function registrationActions(starters: Starter[]): Area {
  return anybody({
    registerCompanyWithVerifyCode: (call) => registerCompany(call, starters),
    registerOACompanyWithMobileVerifyCode: (call) => registerOACompany(call, starters),
    // A second name for the same registration as the one above.
    registerComByAttrFromMobile: (call) => registerOACompany(call, starters),
  });
}

/** Lets a supplier register a company as its distributor. */
export function distributorRegistrationActions(starters: Starter[]): Area {
  return requireRight([FuncParam.MODULE_FUNC_REL_COM_DISTRIBUTOR], {
    createRelComForDistributor: (call) => registerDistributor(call, starters),
  });
}

/** The first user signs in with the address that got the code, and a password sent there. */
function registerCompany(call: Call, starters: Starter[]): Answer {
  // Edition and name are checked before `redeemCode` is called, so a mistake in them doesn't touch
  // the code.
  const edition = postedEdition(call);
  const name = postedName(call);
  const password = randomPassword();
  // The plain password stays in this closure for the message below, while the company gets only
  // the secret.
  return redeemCode(call, 'company', password, (userName, secret) => {
    createCompany(call.store, starters, {
      name,
      email: call.field('ent.email', 'email'),
      mobile: call.field('ent.mobile', 'tel'),
      parId: SystemParam.APP_PROD_OWNER,
      edition,
      loc: SystemParam.APP_LOC,
      lang: call.session.lang,
      userName,
      secret,
    });
    // Comes after the creation, so that no account is announced if that fails.
    sendAccount(call, userName, password);
    return 'Your company is registered. Your user name and password are on their way to you.';
  });
}

/** The mobile number becomes both the company's name and the first user's name. */
function registerOACompany(call: Call, starters: Starter[]): Answer {
  const edition = postedEdition(call);
  // The user types this password twice, so no message with it has to follow.
  const password = chosenPassword(call, 'user.password');
  return redeemCode(call, 'office', password, (mobile, secret) => {
    createCompany(call.store, starters, {
      name: mobile,
      mobile,
      parId: SystemParam.APP_PROD_OWNER,
      edition,
      loc: call.text('loc'),
      lang: call.session.lang,
      userName: mobile,
      secret,
    });
    return 'Your company is registered.';
  });
}

/** A trading company in its supplier's country, whose first user gets a password by mail. */
function registerDistributor(call: Call, starters: Starter[]): Answer {
  const name = postedName(call);
  // The address becomes the user name, so spaces around it and capitals are removed before it is
  // looked up and stored.
  const email = call.text('ent.email').trim().toLowerCase();
  if (!MAIL_ADDRESS.test(email)) refuse('Please type a valid email address');
  const password = randomPassword();
  return after(hashPassword(password), (secret) => {
    // Stands next to the creation and not before the hashing, since another request could take the
    // name in the meantime.
    if (isUserNameTaken(call.store, email)) {
      refuse('This company already has an account. It can ask to become your distributor.');
    }
    // Takes the first edition, so the order of `editions` matters here.
    const [trading] = editions;
    const { owner } = createCompany(call.store, starters, {
      name,
      email,
      parId: SystemParam.APP_PROD_OWNER,
      edition: trading,
      loc: homeCountry(call.store),
      lang: call.session.lang,
      userName: email,
      secret,
    });
    // Needs the `owner` that `createCompany` returns, so the link to the supplier can't be made
    // earlier.
    addDistributor(call, owner);
    sendAccount(call, email, password);
    return 'Save successfully';
  });
}

function sendAccount(call: Call, userName: string, password: string): void {
  const text = call.say('Your user name is {{userName}} and your password is {{password}}', {
    userName,
    password,
  });
  // The user name is also the receiver, so callers must pass one that a message can reach.
  call.send(userName, text);
}

/** With single spaces, since a page shows several as one. */
function postedName(call: Call): string {
  // Trimming comes first, so a name of nothing but spaces ends up empty and is refused below. "A
  // B " becomes "A B".
  const name = call.text('ent.name').trim().replace(/\s+/g, ' ');
  return name || refuse('Please type the company name');
}

function postedEdition(call: Call): Edition {
  // A missing agreement is refused like a declined one, before the edition is looked at.
  if (call.number('ent.agree') !== SystemParam.RS_YES) {
    refuse('Please agree with the Terms of Service and Privacy Policy.');
  }
  const kind = call.number('webSite.kind');
  // A kind that matches no edition is refused, so callers can count on getting one.
  return editions.find((edition) => edition.kind === kind) ?? refuse('Please select a type');
}
