import { FileAnswer } from '@server/channel/action';
import { DemoUser } from '@server/demo/demo-user';

/** Answers what opening the address in the latest of the server's messages would do. */
export function latestCharge(user: DemoUser, outbox: string[]): () => void {
  const code = /code=(\d+)/.exec(outbox.at(-1)!)![1];
  return () => user.do('played/pay', { code });
}

/** A new payment code, as the customer's page shows it. */
export function customerCode(user: DemoUser): string {
  const { bytes } = user.do('played/customerCode', {}) as FileAnswer;
  return /<h2>(\d+)/.exec(String(bytes))![1];
}
