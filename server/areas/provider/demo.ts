/*
 * Fills the demo with the help articles, through the provider's store.
 */
import { DemoUsers } from '@server/demo/demo-user';
import { writeArticles } from './help';

export function demo(user: DemoUsers): void {
  writeArticles(user('provider').store);
}
