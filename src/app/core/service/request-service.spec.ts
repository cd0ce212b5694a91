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
    return form.get(DestroyRef);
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
  ['after a sign-in', 'aba', [['userLogin', '', 'stored']]],
])('sends a price again %s: %s', async (_, expected, between) => {
  const { send, letters } = setUp();
  for (const step of [lost, ...between, again]) await send(step);
  expect(letters()).toBe(expected);
});

it('takes the same for another try for two minutes, and what a form sends once while that is open', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { service, send, openForm, letters } = setUp();
  const later = (minutes: number) => vi.setSystemTime(Date.now() + minutes * MINUTE);
  await send(lost);
  later(1);
  await send(lost);
  later(3);
  await send(again);
  expect(letters()).toBe('aab');

  const form = openForm();
  await service.sendOnce(form, () => send(lost));
  later(9);
  await service.sendOnce(form, () => send(lost));
  await service.sendOnce(openForm(), () => send(again));
  expect(letters()).toBe('aabccd');
  vi.useRealTimers();
});

it('sends a payment as one until it is answered, whatever is changed or stored meanwhile', async () => {
  const { service, send, openForm, letters } = setUp();
  const form = openForm();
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

it('takes no later change for another try of a payment, though two forms have paid at once', async () => {
  const { service, send, openForm, letters } = setUp();
  const first = service.sendOnce(openForm(), async () => Promise.resolve());
  await service.sendOnce(openForm(), () => first);
  await send(['updateProd', 91, 'lost']);
  await send(['updateProd', 92, 'stored']);
  expect(letters()).toBe('ab');
});

it('counts the changes that are stored, or may be', async () => {
  const { service, send } = setUp();
  const counts: number[] = [];
  for (const step of [
    ['getProd', '', 'stored'],
    ['updateProd', 1, 'refused'],
    ['updateProd', 2, 'stored'],
    ['updateProd', 3, 'lost'],
  ] as Step[]) {
    await send(step);
    counts.push(service.changes);
  }
  expect(counts).toEqual([0, 0, 1, 2]);
});
