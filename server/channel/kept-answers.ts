import { createHash } from 'node:crypto';
import { contentOf } from '@app/core/entity/request-content';
import { Below, Store } from '@server/store/store';
import { Answer, Continuation, FirstTryAnswer } from './action';
import { Call, Form } from './call';
import { keptAnswers } from './tables';

/** An answer is kept at least until so many more, of all companies, have followed. */
const KEPT = 10_000;

/** One of the requests that a client may send again, because it got no answer. */
export interface Numbered {
  /** The user, the action and the number that the client has given it. */
  request: string;
  /** A hash of what the form held. */
  content: string;
}

export function numberRequest(
  user: number,
  path: string,
  number: string,
  content: string,
): Numbered {
  // Not the token, since the user may have signed in again meanwhile.
  return { request: [user, path, number].join(' '), content };
}

export function hashContent(form: Form): string {
  return createHash('sha256').update(contentOf(form)).digest('base64');
}

/** What a request was answered that has changed something. It outlasts a restart of the server. */
export function findAnswer(store: Store, { request, content }: Numbered): Answer | undefined {
  const kept = store.first(keptAnswers, { request });
  if (!kept) return undefined;
  const answer = JSON.parse(kept.answer) as Answer;
  return kept.content === content ? answer : new FirstTryAnswer(answer);
}

/** Called in the transaction of the change. */
export function keepAnswer({ store, session }: Call, numbered: Numbered, answer: Answer): void {
  // A record that is given to a caller without a session may be a new session, with its token.
  const isSecret = !session.user && typeof answer !== 'string';
  if (answer instanceof Continuation || isSecret) return;
  const { keptAnswerId } = store.insert(keptAnswers, {
    ...numbered,
    answer: JSON.stringify(answer),
  });
  store.delete(keptAnswers, { keptAnswerId: new Below(keptAnswerId - KEPT) });
}
