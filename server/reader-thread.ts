// Runs the actions that read much in a thread of their own, from a connection of their own.
import { parentPort, workerData } from 'node:worker_threads';
import Database from 'better-sqlite3';
import { SystemParam } from '@app/core/entity/system-param';
import { areas } from '@server/areas';
import { FileAnswer } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { LongRead, LongReadResult, ReaderOptions } from '@server/channel/long-reader';
import { Refusal } from '@server/channel/refusal';
import { Sessions } from '@server/channel/session';
import { Store } from '@server/store/store';

const { file, settings } = workerData as ReaderOptions;
// A thread loads its own copy of each module, so the settings must be assigned here again before
// an action reads them.
Object.assign(SystemParam, settings);
const store = new Store(new Database(file, { readonly: true }));
const sessions = new Sessions((company) => store.of(company));
parentPort!.on('message', async (request: LongRead) =>
  parentPort!.postMessage(await read(request)),
);

async function read({ path, session, form }: LongRead): Promise<LongReadResult> {
  const [area, name] = path.split('/');
  const call = new Call(store.of(session.owner), session, sessions, form);
  try {
    // All reads of an action see one state of the file, even if the server writes meanwhile.
    // better-sqlite3 runs a transaction synchronously, so bytes that are still to come are awaited
    // after it.
    const answer = store.transaction(() => areas[area][name].run(call));
    if (answer instanceof FileAnswer) {
      return { file: { type: answer.type, bytes: await answer.bytes } };
    }
    return { json: JSON.stringify(answer, leaveOutEmpty) };
  } catch (error) {
    // A class doesn't survive the way between threads, so a refusal travels as its plain message
    // and values.
    if (!(error instanceof Refusal)) return { error };
    const { message, values } = error;
    return { refusal: { message, values } };
  }
}

/** Most texts of a long list are empty, and phones read them slowly. */
function leaveOutEmpty(_: string, value: unknown): unknown {
  // `undefined` drops the key: `{ name: '', count: 0 }` becomes `{"count":0}`. In an array it
  // would become `null`.
  return value === '' ? undefined : value;
}
