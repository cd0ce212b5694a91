import { RequestError } from '../entity/result';
import { schema } from '../entity/schema';
import { readEnvelope } from './envelope';
import { replaceKeyData } from './read-record';
import * as readers from './readers';

class Part {
  qty = 1;

  static readonly schema = schema<Part>('Part', { qty: 'real' });
}

class Item {
  name = '';
  price = 0;
  itemId?: number;
  barcode?: string;
  imgUrl?: string;
  main?: Part;
  parts: Part[] = [];

  static readonly schema = schema<Item>('Item', {
    price: 'real',
    itemId: 'int',
    imgUrl: 'raw',
    main: Part,
    parts: [Part],
  });
}

const { asList, asMessage, asNumber, asOptional, asOutcome, asRawText, asRecord } = readers;

function body(code: unknown, data?: unknown): string {
  return JSON.stringify({ code, data: typeof data === 'object' ? JSON.stringify(data) : data });
}

it.each([
  [
    { itemId: '7', price: '1,234.50', barcode: 42 },
    { itemId: 7, price: 1234.5, barcode: '42' },
  ],
  [{ name: null, price: null, itemId: '', barcode: null, main: null, parts: '' }, {}],
  [{ price: 'n/a' }, {}],
  [
    { name: 'R&amp;D', imgUrl: 'file?a=1&amp;b=2' },
    { name: 'R&D', imgUrl: 'file?a=1&amp;b=2' },
  ],
  [
    { main: { qty: '2' }, parts: [{ qty: '0.5' }, null, {}] },
    { main: { qty: 2 }, parts: [{ qty: 0.5 }, { qty: 1 }] },
  ],
])('reads the record %j', (sent, fields) => {
  const { data } = asRecord(Item)(readEnvelope(body('0', sent)));
  expect(data).toEqual({ ...new Item(), ...fields });
});

it.each<[string, readers.Reader<unknown>, string, object]>([
  ['an outcome, whatever its data', asOutcome, body(0, { itemId: 1 }), { ok: true, message: '' }],
  ['no message', asMessage, body('0'), { ok: true, message: '' }],
  ['a message in brackets', asMessage, body('0', '[S-1] saved'), { message: '[S-1] saved' }],
  ['a count', asNumber, ` ${body('0', '12')}\n`, { data: 12, message: '' }],
  ['bar-separated markup', asRawText, '0|a &amp; b &#124; c', { data: 'a &amp; b | c' }],
  ['a list', asList(Part), body('0', { Other: [{}, {}], Part: [{}] }), { data: [{ qty: 1 }] }],
  ['a list that is left out', asList(Part), body('0', {}), { data: [] }],
  ['a list without data', asList(Part), body('0', ''), { data: [] }],
  ['a missing record', asRecord(Item), body('0', ''), { ok: false, message: 'This was not found' }],
  ['none, by the code', asOptional(Item), body('1', 'No Data'), { ok: true, data: null }],
  ['none, by no data', asOptional(Item), body('0', 'null'), { ok: true, data: null }],
  ['the end of the session', asOptional(Item), body('1', 'no.token'), { ok: false }],
  ['a refusal', asList(Part), body(1, 'It&#39;s locked'), { ok: false, message: "It's locked" }],
  ['a reply without a code', asMessage, '{"data":"Saved"}', { ok: false }],
])('reads %s', (_, read, text, result) => {
  expect(read(readEnvelope(text))).toMatchObject(result);
});

it.each(['', '<html>Bad gateway</html>', body('0', '{"Part":')])('cannot read %j', (text) => {
  expect(() => asList(Part)(readEnvelope(text))).toThrow(RequestError);
});

it.each([
  ['A &amp; B &amp; C', 'A & B & C'],
  ['Lee&#39s and Tan&#39;s', "Lee's and Tan's"],
  ['A &#38 B &#38; C &#38#38 D &#38;#38; E', 'A & B & C & D & E'],
  ['&amp;#39', '&#39'],
  ['&amp;amp;', '&amp;'],
  ['plain & simple', 'plain & simple'],
])('unescapes %j once, to %j', (text, expected) => {
  expect(replaceKeyData(text)).toBe(expected);
});
