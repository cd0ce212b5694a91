import { createEnvironmentInjector, DestroyRef, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { schema } from '../entity/schema';
import { asList } from '../util/readers';
import { RequestService } from './request-service';

/** Stands for any record. */
class Prod {
  static readonly schema = schema<Prod>('Prod', {});
}

const REPLIES = {
  lost: undefined,
  empty: '',
  'cut off': '{"code":"0","data":"{"}',
  stored: '0',
  refused: '1|Not now',
  'no.token': '1|no.token',
};

type Outcome = keyof typeof REPLIES;
type Step = [action: string, posted: string | number, outcome: Outcome];

const MINUTE = 60_000;

/** Sends requests, of which it notes the numbers: the first is "a", and so is each other try of it. */
function setUp() {
  const service = TestBed.inject(RequestService);
  const numbers: string[] = [];
  const send = async ([action, value, outcome]: Step) => {
    vi.spyOn(globalThis, 'fetch').mockImplementationOnce(async (address) => {
      numbers.push(String(address).split('r=')[1]);
      const reply = REPLIES[outcome];
      if (reply === undefined) throw new TypeError('Failed to fetch');
      return new Response(reply);
    });
    const request = { url: `prod/${action}.action`, params: { value }, read: asList(Prod) };
    await service.requestByPostWithToken(request).catch(() => undefined);
  };
  const openForm = () => {
    const form = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
    service.trackForm(form.get(DestroyRef));
    return form;
  };
  const letters = () =>
    numbers.map((number) => 'abcdef'[[...new Set(numbers)].indexOf(number)]).join('');
  return { service, send, openForm, letters };
}

const lost: Step = ['updateProd', 91, 'lost'];
const again: Step = ['updateProd', 91, 'stored'];

it.each<[string, string, Step[]]>([
  ['at once', 'aa', []],
  ['after a new sign-in', 'aaa', [['updateProd', 91, 'no.token']]],
  ['after something was read', 'aba', [['getProd', 91, 'stored']]],
  ['after another price was refused', 'aba', [['updateProd', 92, 'refused']]],
  ['after another price was stored', 'abc', [['updateProd', 92, 'stored']]],
  ['after another price that may be stored', 'abc', [['updateProd', 92, 'lost']]],
  ['after another price was submitted', 'abc', [['doneProd', 92, 'stored']]],
])('sends a price again %s: %s', async (_, expected, between) => {
  for (const inForm of [false, true]) {
    const { send, openForm, letters } = setUp();
    const form = inForm ? openForm() : undefined;
    for (const step of [lost, ...between, again]) await send(step);
    form?.destroy();
    expect(letters()).toBe(expected);
  }
});

it('takes the same for another try while its form is open, and in a list for two minutes', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { send, openForm, letters } = setUp();
  const later = (minutes: number) => vi.setSystemTime(Date.now() + minutes * MINUTE);
  await send(lost);
  later(1);
  await send(lost);
  later(3);
  await send(again);
  expect(letters()).toBe('aab');

  const form = openForm();
  await send(lost);
  later(9);
  await send(lost);
  form.destroy();
  await send(again);
  expect(letters()).toBe('aabccd');
  vi.useRealTimers();
});

it('sends a payment as one until it is answered, whatever is changed or stored meanwhile', async () => {
  const { service, send, openForm, letters } = setUp();
  const form = openForm().get(DestroyRef);
  const pay = (value: string, outcome: Outcome) =>
    service.sendOnce(form, () => send(['payProd', value, outcome]));
  await pay('', 'lost');
  await send(['uploadPhoto', '', 'stored']);
  await pay('With a remark', 'empty');
  await pay('With a remark', 'cut off');
  await pay('With another', 'stored');
  await pay('With another', 'stored');
  expect(letters()).toBe('abaaac');
});
