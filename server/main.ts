import './time-zone';
import { isMainThread } from 'node:worker_threads';

// The server starts itself a second time, in a thread for what takes long.
await (isMainThread ? import('./start') : import('./long-reads'));
