/*
 * Reads and writes remarks, each found by a key of type and owner. Memos of documents and lines
 * are reached through `readOwner` and `editOwner`, which tie them to their owner, while preset
 * notes belong to the company and need a right of their own. The other functions serve code that
 * already holds a store.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Rmk } from '@app/erp/entity/rmk';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkRight } from '@server/channel/rights';
import { ReadonlyStore, Store } from '@server/store/store';
import { editOwner, ExtraKey, readOwner } from './extras';
import { rmks } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;
const { RMK_T_PROD_NOTE } = TypeParam;

/** The memo of a document or a line, and the company's preset notes. */
export const memoActions: Area = signedIn({
  getRmkByAttr,
  getRmkList: (call) => ({ Rmk: call.store.find(rmks, { type: RMK_T_PROD_NOTE }) }),
  createRmk,
});

function postedKey(call: Call): ExtraKey {
  return { type: call.number('rmk.type'), owner: call.number('rmk.owner') };
}

function getRmkByAttr(call: Call): Rmk {
  const key = postedKey(call);
  const { kind, record, store } = readOwner(call, 'memo', key);
  // A hidden memo gets the same answer as a missing one: an empty `Rmk` that carries just the key.
  const isHidden = key.type === kind.memo && kind.hidesMemo?.(call, record);
  return (!isHidden && store.first(rmks, key)) || Object.assign(new Rmk(), key);
}

function createRmk(call: Call): string {
  const key = postedKey(call);
  const { rmk1 = '' } = call.record(rmks);
  if (key.type === RMK_T_PROD_NOTE) {
    checkRight(call, FuncParam.PROD_NOTE);
    // An empty preset note is ignored, whereas an empty memo removes the stored one.
    if (rmk1) addPresetNote(call.store, call.owner, rmk1);
  } else {
    editOwner(call, 'memo', key, ({ store }) => saveMemo(store, key, rmk1));
  }
  return 'Save successfully';
}

export function addPresetNote(store: Store, owner: number, rmk1: string): void {
  // Inserts without looking for an equal text, so adding a note twice gives two rows.
  store.insert(rmks, { owner, type: RMK_T_PROD_NOTE, rmk1, stat });
}

export function memoOf(store: ReadonlyStore, key: ExtraKey): string {
  return store.first(rmks, key)?.rmk1 ?? '';
}

/** A new text replaces the old one, and an empty one removes it. Call it inside `editDocument`. */
export function saveMemo(store: Store, key: ExtraKey, rmk1: string): void {
  if (rmk1) store.upsert(rmks, key, { rmk1, stat });
  else store.delete(rmks, key);
}

/** Saves the memo that comes with a document's form under an alias ("transRmk"), if one does. */
export function savePostedMemo(call: Call, key: ExtraKey, alias: string): void {
  const { rmk1 } = call.record(rmks, alias);
  // A form without the field leaves the memo alone; an empty text is passed on and deletes it.
  if (rmk1 !== undefined) saveMemo(call.store, key, rmk1);
}

export function copyMemo(store: Store, type: number, from: number, to: number): void {
  // If the source has no memo, `memoOf` gives an empty text, so any memo of the target is removed.
  saveMemo(store, { type, owner: to }, memoOf(store, { type, owner: from }));
}
