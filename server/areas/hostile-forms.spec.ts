import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Answer, FileAnswer } from '@server/channel/action';
import { Form } from '@server/channel/call';
import { Refusal } from '@server/channel/refusal';
import { NumberTooLarge, Store } from '@server/store/store';
import { Shape } from '@server/store/table';
import { openDemo } from '@server/testing/demo';
import { PHOTO } from '@server/testing/uploads';
import { areas, tables } from '.';
import { members } from './partners/tables';
import { brands } from './products/tables';

/*
 * Every action gets a form that it accepts, made of the company's own rows, and then the same form
 * with one field spoilt at a time. The form notes which fields the action reads, so a new action
 * needs no entry here.
 */

/** The id of an unrelated company and of each of its rows. */
const FOREIGN_ID = 900_001;
/** Every text and every amount of that company. */
const SECRET = 7_654_321;

const HOSTILE = [
  undefined,
  '0',
  '-1000',
  '1e308',
  '999999999999',
  '1e-300',
  '2026-02-30',
  "__proto__'; --%",
  `${'@.'.repeat(10_000)} x`,
  String(FOREIGN_ID),
];

/** Fields that are named unlike the column that holds a value for them. */
const SAME_AS: Partial<Record<string, string>> = {
  'album.owner': 'prodTransId',
  albumOwner: 'prodTransId',
  'brandRel.relId': 'prod.prodId',
  'favorite.customer': 'prodTransId',
  'rmk.owner': 'prodTransId',
};

/** Fields for which no row holds a value. */
const FIXED: Form = {
  'album.type': String(TypeParam.ALBUM_T_TRANS_ATTACHMENT),
  albumType: String(TypeParam.ALBUM_T_TRANS_ATTACHMENT),
  'favorite.type': String(TypeParam.FAVORITE_T_SALES),
  moduleIdList: '1',
  prodRmkId: '1',
  'rmk.type': String(TypeParam.RMK_T_TRANS),
  'user.password': 'long enough',
  'user.newPassword': 'long enough',
  'user.confirmPassword': 'long enough',
  'verifyCode.custName': 'someone@mail.example',
};

/** An action that takes longer, in ms, counts as hanging. */
const TIME_LIMIT = 5000;
/** How many forms are tried for an action in each company. */
const TRIES = 24;

// Hashing is slow on purpose, and would take most of the time.
vi.mock('@server/channel/password', () => ({
  hashPassword: async () => Buffer.alloc(1),
  isPassword: async () => true,
}));

type AnyRow = Record<string, string | number>;

let deadline = Infinity;

/** Runs before every statement: the time limit of a test can't end an action that loops. */
function checkDeadline(): void {
  if (performance.now() < deadline) return;
  deadline = Infinity;
  throw new Error('The action hangs');
}

const { database, dispatcher, users } = openDemo({ verbose: checkDeadline });
const companies = users('mei', 'siti', 'chen', 'grace').map(({ store, accessToken }) => {
  const samples = new Map(tables.map((table) => [table, samplesOf(store, table)]));
  return {
    store,
    session: dispatcher.sessions.find(accessToken),
    samples,
    values: valuesByField(samples),
  };
});
type Company = (typeof companies)[number];

/** One row of each state and type, since an action may take only drafts, or only sales. */
function samplesOf(store: Store, table: Shape): AnyRow[] {
  const first = store.first<AnyRow>(table, {});
  // Only a disabled entry can be enabled or deleted.
  if (first?.['name']) store.insert<AnyRow>(table, { ...first, stat: StatusParam.COMMON_UNACTIVE });
  const kindOf = (row: AnyRow) =>
    Object.entries(row).filter(([column]) => /^(stat|list$)|type$/i.test(column));
  return [...new Map(store.find<AnyRow>(table).map((row) => [kindOf(row).join(), row])).values()];
}

function isId(column: string): boolean {
  return column === 'owner' || column.endsWith('Id');
}

/** What the rows hold, under "prod.name", and under "name" for the column of any table. */
function valuesByField(samples: Map<Shape, AnyRow[]>): Record<string, string[]> {
  const values: Record<string, string[]> = {};
  for (const [{ alias, key }, rows] of samples) {
    for (const [column, value] of rows.flatMap((row) => Object.entries(row))) {
      (values[`${alias}.${column}`] ??= []).push(String(value));
      if (column === key) (values[column] ??= []).unshift(String(value));
      else (values[column] ??= []).push(String(value));
    }
  }
  return values;
}

function realValue({ values }: Company, field: string, at: number): string | undefined {
  const name = SAME_AS[field] ?? field.replace(/List$/, '');
  const candidates = [...(values[name] ?? []), ...(values[name.split('.')[1]] ?? [])];
  const value = FIXED[field] ?? candidates[at % candidates.length];
  return /name$/i.test(field) ? value || 'A name' : value;
}

/** Gives the unrelated company a row in each table, of the same kind as the caller's. */
function addForeignRows({ samples }: Company, at: number): void {
  // All companies share the library of brands.
  for (const table of tables.filter((one) => one !== brands)) {
    const rows = samples.get(table)!;
    const columns = Object.keys(table.columns);
    const values = columns.map((column) => {
      const type = table.columns[column];
      if (isId(column)) return FOREIGN_ID;
      return type === 'int' ? (rows[at % rows.length]?.[column] ?? 0) : String(SECRET);
    });
    const row = `(tenant, "${columns.join('", "')}") VALUES (?${', ?'.repeat(columns.length)})`;
    database.prepare(`INSERT INTO "${table.name}" ${row}`).run(FOREIGN_ID, ...values);
  }
}

/** Makes the database itself fail on a change to those rows, on a copy and on a link to them. */
function guardForeignRows({ name, columns }: Shape): void {
  const taken = Object.keys(columns).map((column) =>
    isId(column) ? `new."${column}" = ${FOREIGN_ID}` : `instr(new."${column}", '${SECRET}')`,
  );
  const changes = `old.tenant = ${FOREIGN_ID}`;
  const takes = `new.tenant <> ${FOREIGN_ID} AND (${taken.join(' OR ')})`;
  const conditions = { INSERT: takes, UPDATE: `${changes} OR ${takes}`, DELETE: changes };
  for (const [event, condition] of Object.entries(conditions)) {
    database.exec(
      `CREATE TRIGGER "${name}_${event}" BEFORE ${event} ON "${name}" WHEN ${condition}
       BEGIN SELECT raise(ABORT, '${event} ${name} touches another company'); END`,
    );
  }
}
tables.forEach(guardForeignRows);

async function undone<T>(work: () => Promise<T>): Promise<T> {
  database.exec('SAVEPOINT undone');
  try {
    return await work();
  } finally {
    database.exec('ROLLBACK TO undone; RELEASE undone');
  }
}

interface Outcome {
  /** The fields that the action read. */
  form: Form;
  /** Absent if the action refused. */
  answer?: Answer;
  fault?: string;
}

async function post(
  { session }: Company,
  path: string,
  valueOf: (field: string) => string | undefined,
): Promise<Outcome> {
  const { accessToken } = dispatcher.sessions.open(session);
  const form: Form = {};
  const noting = new Proxy(form, {
    get: (_, field: string) =>
      field === 'accessToken' ? accessToken : (form[field] = valueOf(field)),
  });
  deadline = performance.now() + TIME_LIMIT;
  try {
    const answer = await undone(async () => dispatcher.perform(path, noting, { upload: PHOTO }));
    if (answer instanceof FileAnswer) await answer.bytes;
    return { form, answer, fault: leak(answer, form) };
  } catch (error) {
    if (error instanceof Refusal) return { form, fault: leak(error.values, form) };
    return { form, fault: error instanceof NumberTooLarge ? undefined : String(error) };
  } finally {
    deadline = Infinity;
    dispatcher.sessions.close(accessToken);
  }
}

function leak(answer: Answer, form: Form): string | undefined {
  const isLeak =
    answer instanceof FileAnswer
      ? Object.entries(form).some(([field, id]) => field !== 'lang' && id === String(FOREIGN_ID))
      : JSON.stringify(answer).includes(String(SECRET));
  return isLeak ? 'answers with data of another company' : undefined;
}

/** A form that the action accepts; failing that, the one of which it read most. */
async function bestForm(path: string) {
  const tries = [];
  for (const company of companies) {
    for (let at = 0; at < TRIES; at++) {
      const outcome = await post(company, path, (field) => realValue(company, field, at));
      if (outcome.answer !== undefined || outcome.fault) return { company, at, ...outcome };
      tries.push({ company, at, ...outcome });
    }
  }
  return tries.sort((a, b) => Object.keys(b.form).length - Object.keys(a.form).length)[0];
}

const paths = Object.entries(areas).flatMap(([area, actions]) =>
  Object.keys(actions).map((name) => `${area}/${name}`),
);

/** The actions for which no form was found, so that only their first checks are tested. */
const refusing: string[] = [];

it.each(paths)('%s answers or refuses whatever a form holds', async (path) => {
  const { company, at, form: real, answer, fault } = await bestForm(path);
  if (answer === undefined) refusing.push(path);
  const faults = fault ? [fault] : [];
  const spoil = async (form: Form, values: (string | undefined)[]) => {
    for (const field of Object.keys(form)) {
      for (const value of values) {
        const { fault } = await post(company, path, (one) => (one === field ? value : form[one]));
        if (fault) faults.push(`${field} = ${value?.slice(0, 20)}: ${fault}`);
      }
    }
  };
  await undone(async () => {
    addForeignRows(company, at);
    await spoil(real, HOSTILE);
    // An id decides alone, so a list reads its other criteria only from a form without one.
    const { form: empty } = await post(company, path, () => undefined);
    await spoil(empty, [String(FOREIGN_ID)]);
  });
  expect(faults).toEqual([]);
});

/** The rows that a form is about. A member is named by their account. */
function rowsIn(form: Form) {
  return tables.flatMap((table) => {
    const [alias, key] = table === members ? ['user', 'userId'] : [table.alias, table.key];
    const id = Number(form[`${alias}.${key}`]);
    return id && 'stat' in table.columns ? [{ table, row: { [key]: id } }] : [];
  });
}

it.each(paths.filter((path) => /\/(update|save)/.test(path)))(
  '%s changes nothing that has been deleted',
  async (path) => {
    const { company, form, answer } = await bestForm(path);
    for (const { table, row } of answer === undefined ? [] : rowsIn(form)) {
      await undone(async () => {
        const isOwn = company.store.update<AnyRow>(table, row, { stat: StatusParam.COMMON_DELETE });
        const { answer } = await post(company, path, (field) => form[field]);
        if (isOwn) expect(answer).toBeUndefined();
      });
    }
  },
);

it('gets past the checks of most actions', () => {
  expect(refusing.length, refusing.join()).toBeLessThan(paths.length / 4);
});
