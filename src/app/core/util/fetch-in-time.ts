import { SystemParam } from '../entity/system-param';

/** A `fetch` that fails when the server stays silent for too long. */
export function fetchInTime(address: string, options?: RequestInit): Promise<Response> {
  const signal = AbortSignal.timeout(SystemParam.REQUEST_TIMEOUT);
  return new Promise((resolve, reject) => {
    // A phone's native HTTP ignores the signal.
    signal.onabort = () => reject(new Error('Request Timeout!'));
    fetch(address, { ...options, signal }).then(resolve, reject);
  });
}
