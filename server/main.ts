import './time-zone';
import { isMainThread } from 'node:worker_threads';

// Each thread that the server starts for long work begins with this file too.
await (isMainThread ? import('./start') : import('./reader-thread'));
