/*
 * Runs sign-in, verify-code and password-reset requests against a demo server that is opened anew
 * for each test, and checks limits, refusals and the ends of sessions. Requests go by path through
 * `post` or by name through `demo.signIn`, and codes and mailed passwords are read back from the
 * outbox. The attempt limits and issued codes live in module-level objects that a new demo doesn't
 * replace, so the tests share them and rely on the clock being moved on before each one.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { UserSession } from '@app/core/entity/user-session';
import { Form } from '@server/channel/call';
import { Refusal } from '@server/channel/refusal';
import { users } from '@server/channel/tables';
import { openDemo } from '@server/testing/demo';

const MOBILE = '91234567';
const NEW_PASSWORD = 'a long password';

let demo: ReturnType<typeof openDemo>;

beforeEach(() => {
  demo = openDemo();
  // The limits outlast a test, but not a day.
  skipMinutes(24 * 60);
});

function skipMinutes(minutes: number): void {
  // Counts from the mocked time, so calls add up and a negative number goes back. Without fake
  // timers this mocks just the date, and `setImmediate` and `performance.now` keep running for
  // real.
  vi.setSystemTime(Date.now() + minutes * 60_000);
}

/**
 * Being `async`, it turns a refusal thrown at once into a rejection, which `rejects` can check.
 */
async function post(path: string, form: Form) {
  return demo.dispatcher.perform(path, form);
}

function useSession({ accessToken }: UserSession) {
  return post('user/getUserSessionData', { accessToken });
}

/** The code or the password with which the latest message ends. */
function received(): string {
  // Works while a message ends with the code and no full stop: "Your verify code is 012345" gives
  // "012345".
  return demo.outbox.at(-1)!.split(' ').at(-1)!;
}

/** Lets a demo user sign in with a mobile number, and answers the form that resets the password. */
async function resetForm(): Promise<Form> {
  // Both fields are needed: `accountsOf` passes over an account whose user name isn't its mobile
  // number, and the message would then hold no code. Afterwards the user name "arun" is gone.
  demo.store.update(users, { userName: 'arun' }, { userName: MOBILE, mobile: MOBILE });
  await post('user/createStaffForgetPwdVerifyCodeForMobile', { 'verifyCode.custName': MOBILE });
  return {
    'verifyCode.custName': MOBILE,
    'verifyCode.code': received(),
    'user.newPassword': NEW_PASSWORD,
    'user.confirmPassword': NEW_PASSWORD,
  };
}

describe('passwords', () => {
  it.each(['mei', 'nobody'])('checks ten of many sent at once for "%s"', async (userName) => {
    // For "mei" these are "mei" and " MEI", which have to share one limit.
    const spellings = [userName, ` ${userName.toUpperCase()}`];
    // All thirty start before one is awaited. If an attempt were counted after its hashing, none
    // would be refused for being too many; counted before it, ten are checked and twenty turned
    // away.
    const attempts = Array.from({ length: 30 }, (_, at) =>
      demo.signIn(spellings[at % 2], `guess ${at}`).catch(String),
    );
    const refusals = (await Promise.all(attempts)).join();
    expect(refusals.match(/password is wrong/g)).toHaveLength(10);
    expect(refusals.match(/Too many attempts/g)).toHaveLength(20);
  });

  it('holds only wrong ones against an account, and only for a while', async () => {
    // A right password gives its attempt back, so each round adds one. After ten rounds the limit
    // is used up, and even the right password is refused until the quarter of an hour is over.
    for (let attempt = 0; attempt < 10; attempt++) {
      await demo.signIn('mei');
      await expect(demo.signIn('mei', 'guess')).rejects.toThrow('wrong');
    }
    await expect(demo.signIn('mei')).rejects.toThrow('Too many attempts');
    await demo.signIn('wei');
    skipMinutes(16);
    await demo.signIn('mei');
  });

  it("don't lock an account for years when the server's clock was wrong", async () => {
    skipMinutes(60 * 24 * 365);
    const guesses = Array.from({ length: 10 }, () => demo.signIn('mei', 'guess').catch(String));
    await Promise.all(guesses);
    // The ten guesses now lie a year in the future and must not hold the account until then.
    skipMinutes(-60 * 24 * 365);
    await demo.signIn('mei');
  });

  it("don't tell by the time of a refusal who has an account", async () => {
    const timeOf = async (userName: string) => {
      const start = performance.now();
      await expect(demo.signIn(userName, 'guess')).rejects.toThrow('wrong');
      return performance.now() - start;
    };
    // A first run whose time is thrown away, so that warming up doesn't distort the comparison.
    await timeOf('wei');
    // An unknown name has to cost a hashing too. The factor leaves room for chance: if "mei" takes
    // 80 ms, "nobody" must take more than 20.
    expect(await timeOf('nobody')).toBeGreaterThan((await timeOf('mei')) / 4);
  });

  it('answers other requests while one is being hashed', async () => {
    // Resolves on the next turn of the event loop. A hash computed on the main thread would hold
    // that turn up, and the sign-in would win the race.
    const nextRequest = new Promise((resolve) => setImmediate(resolve, 'answered'));
    expect(await Promise.race([demo.signIn('mei'), nextRequest])).toBe('answered');
  });

  it('does not take one that is changed while it is being checked', async () => {
    const attempt = demo.signIn('mei');
    // Runs while the hash is still being computed, so the password was right when the attempt
    // began and isn't when it ends.
    demo.store.update(users, { userName: 'mei' }, { secret: Buffer.alloc(48) });
    await expect(attempt).rejects.toThrow('wrong');
  });
});

describe('verify codes', () => {
  it.each([
    ['user/createRegisterComVerifyCode', 'verifyCode.custName', 'ann@tea.sg'],
    ['user/createRegisterOAVerifyCodeForUniqueMobile', 'verifyCode.custName', MOBILE],
    ['user/createStaffForgetPwdVerifyCodeForMobile', 'verifyCode.custName', MOBILE],
    ['email/sendComUserForgetPwd', 'user.email', 'ann@tea.sg'],
  ])('%s serves a receiver five times an hour', async (path, field, receiver) => {
    // The second and third row share a number and a limit, so without the day skipped before each
    // test the third would start with a request already counted.
    const request = (address: string) => post(path, { [field]: address });
    for (let count = 0; count < 5; count++) await request(receiver);
    await expect(request(receiver)).rejects.toThrow('Too many attempts');
    // Another receiver has a limit of its own.
    await request(`9${receiver}`);
    skipMinutes(61);
    await request(receiver);
  });

  it('counts a mobile number however it is spaced', async () => {
    const request = (mobile: string) =>
      post('user/createRegisterComVerifyCodeForMobile', { 'verifyCode.custName': mobile });
    // Both spellings come down to 6581234567, so the sixth request is refused although its text is
    // new.
    for (let count = 0; count < 5; count++) await request('6581234567');
    await expect(request('+65 8123-4567')).rejects.toThrow('Too many attempts');
  });

  it('refuses an address that is made to keep a pattern busy', async () => {
    // Twenty thousand characters that can't match in the end. A pattern that backtracks over them
    // would run out of the test's time instead of refusing.
    const form = { 'verifyCode.custName': `${'@.'.repeat(10_000)} x` };
    await expect(post('user/createRegisterComVerifyCode', form)).rejects.toThrow(Refusal);
  });

  it('serves one of two requests that come with the same code', async () => {
    const form = await resetForm();
    // Both pass the first check of the code and start hashing; whichever finishes second finds the
    // code used up. The order isn't fixed, hence the `sort`.
    const resets = await Promise.allSettled(
      [1, 2].map(() => post('user/updatePwdByVerifyCode', form)),
    );
    expect(resets.map(({ status }) => status).sort()).toEqual(['fulfilled', 'rejected']);
  });
});

describe('a mobile number as the user name', () => {
  const spellings = ['+65 9123 4567', '+6591234567', ' 65 9123-4567'];

  it('is the same one however it is spaced', async () => {
    demo.store.update(users, { userName: 'arun' }, { userName: '6591234567' });
    for (const spelling of spellings) await demo.signIn(spelling);
  });

  it('gets a new password where the account has no mail address', async () => {
    demo.store.update(
      users,
      { userName: 'arun' },
      { userName: '6591234567', mobile: spellings[0] },
    );
    // The typed address is empty or not the account's, yet the password arrives, because the user
    // name is the account's mobile number in another spelling.
    for (const email of ['', 'arun@elsewhere.sg']) {
      await post('email/sendComUserForgetPwd', {
        'user.userName': spellings[1],
        'user.email': email,
      });
      await demo.signIn(spellings[2], received());
    }
  });
});

it('says to whoever has another user name why their number gets no code', async () => {
  // The user name stays "arun", so `accountsOf` finds nobody and the message explains this instead
  // of carrying a code.
  demo.store.update(users, { userName: 'arun' }, { mobile: MOBILE });
  await post('user/createStaffForgetPwdVerifyCodeForMobile', {
    lang: 'en',
    'verifyCode.custName': MOBILE,
  });
  expect(demo.outbox).toEqual([
    expect.stringContaining('your user name and your mobile have to be this number'),
  ]);
});

it('sends no password to a customer who has no user name', async () => {
  // Sorting downwards prefers a customer who has a mail address, so that the empty user name is
  // what prevents the message.
  const { email } = demo.store.first(users, { userName: '' }, 'email DESC')!;
  const sent = demo.outbox.length;
  await post('email/sendComUserForgetPwd', { 'user.userName': '', 'user.email': email });
  expect(demo.outbox).toHaveLength(sent);
});

it('takes a mailed password for a day, however often the old one is used meanwhile', async () => {
  demo.store.update(users, { userName: 'arun' }, { email: 'arun@lion.sg' });
  const form = { 'user.userName': 'arun', 'user.email': 'arun@lion.sg' };
  await post('email/sendComUserForgetPwd', form);
  // One more than the five tries of a mailed password: a right old password must not count as a
  // wrong try of the new one.
  for (let use = 0; use < 6; use++) await demo.signIn('arun');
  skipMinutes(23 * 60);
  await demo.signIn('arun', received());
  await post('email/sendComUserForgetPwd', form);
  skipMinutes(25 * 60);
  await expect(demo.signIn('arun', received())).rejects.toThrow('wrong');
});

describe('a session ends', () => {
  it('when it has been left unused for half an hour', async () => {
    const session = await demo.signIn('mei');
    // The uses lie 29 and 58 minutes after the sign-in, so the second succeeds only because the
    // first restarted the half hour.
    for (let use = 0; use < 2; use++) {
      skipMinutes(29);
      await useSession(session);
    }
    skipMinutes(31);
    await expect(useSession(session)).rejects.toThrow('no.session');
  });

  it('when its user is disabled', async () => {
    const [arun, mei] = [await demo.signIn('arun'), await demo.signIn('mei')];
    demo.store.update(users, arun.user, { stat: StatusParam.COMMON_UNACTIVE });
    await expect(useSession(arun)).rejects.toThrow('no.session');
    // Disabling one user leaves the sessions of others open.
    await useSession(mei);
  });

  it('when the password is reset with a code', async () => {
    const before = await demo.signIn('arun');
    await post('user/updatePwdByVerifyCode', await resetForm());
    await expect(useSession(before)).rejects.toThrow('no.session');
    await useSession(await demo.signIn(MOBILE, NEW_PASSWORD));
  });

  it('when a mailed password is first used, and not when it is asked for', async () => {
    const before = await demo.signIn('arun');
    const email = 'arun@lion.sg';
    demo.store.update(users, before.user, { email });
    await post('email/sendComUserForgetPwd', { 'user.userName': 'arun', 'user.email': email });
    // Asking changes nothing yet, so somebody else's request can't sign a user out.
    await useSession(before);
    await useSession(await demo.signIn('arun', received()));
    await expect(useSession(before)).rejects.toThrow('no.session');
    await expect(demo.signIn('arun')).rejects.toThrow('wrong');
  });
});
