import { randomBytes } from 'node:crypto';
import { SystemParam } from '@app/core/entity/system-param';
import { createCompany, Starter } from '@server/areas/company/create-company';
import { Edition, editions } from '@server/areas/company/editions';
import { Answer, anybody, Area } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { chosenPassword } from './sign-in';
import { redeemCode } from './verify-codes';

/** Lets a company register itself. The starters give it its first records. */
export function registrationActions(starters: Starter[]): Area {
  return anybody({
    registerCompanyWithVerifyCode: (call) => registerCompany(call, starters),
    registerOACompanyWithMobileVerifyCode: (call) => registerOACompany(call, starters),
    registerComByAttrFromMobile: (call) => registerOACompany(call, starters),
  });
}

/** The first user signs in with the address that got the code, and a password sent there. */
function registerCompany(call: Call, starters: Starter[]): Answer {
  const edition = postedEdition(call);
  const name = call.text('ent.name').trim() || refuse('Please type the company name');
  const password = randomBytes(5).toString('hex');
  return redeemCode(call, 'company', password, (userName, secret) => {
    createCompany(call.store, starters, {
      name,
      email: call.text('ent.email').trim(),
      mobile: call.text('ent.mobile').trim(),
      parId: SystemParam.APP_PROD_OWNER,
      edition,
      loc: SystemParam.APP_LOC,
      lang: call.session.lang,
      userName,
      secret,
    });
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

/** The mobile number becomes both the company's name and the first user's name. */
function registerOACompany(call: Call, starters: Starter[]): Answer {
  const edition = postedEdition(call);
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

function postedEdition(call: Call): Edition {
  if (call.number('ent.agree') !== SystemParam.RS_YES) {
    refuse('Please agree with the Terms of Service and Privacy Policy.');
  }
  const kind = call.number('webSite.kind');
  return editions.find((edition) => edition.kind === kind) ?? refuse('Please select a type');
}
