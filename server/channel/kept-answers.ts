import { Below, Store } from '@server/store/store';
import { Answer, Continuation } from './action';
import { Call } from './call';
import { keptAnswers } from './tables';

/** How many of the latest answers are kept. */
const KEPT = 10_000;

/** What a request was answered that has changed something. It outlasts a restart of the server. */
export function findAnswer(store: Store, request: string): Answer | undefined {
  const kept = store.first(keptAnswers, { request });
  return kept && (JSON.parse(kept.answer) as Answer);
}

/** Called in the transaction of the change. */
export function keepAnswer({ store, session }: Call, request: string, answer: Answer): void {
  // A record that is given to a caller without a session may be a new session, with its token.
  const isSecret = !session.user && typeof answer !== 'string';
  if (answer instanceof Continuation || isSecret) return;
  const { keptAnswerId } = store.insert(keptAnswers, { request, answer: JSON.stringify(answer) });
  store.delete(keptAnswers, { keptAnswerId: new Below(keptAnswerId - KEPT) });
}
