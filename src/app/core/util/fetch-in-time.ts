import { SystemParam } from '../entity/system-param';

/** In bytes per ms. A slower upload is given up. */
const SLOWEST_UPLOAD = 10;

/**
 * A `fetch` that fails when the server stays silent for too long, or when its caller aborts it. A file
 * gets time to travel.
 */
export function fetchInTime(
  address: string,
  options?: RequestInit,
  request = new AbortController(),
): Promise<Response> {
  const { signal } = request;
  const travelTime = fileSize(options?.body) / SLOWEST_UPLOAD;
  const limit = AbortSignal.timeout(SystemParam.REQUEST_TIMEOUT + travelTime);
  limit.onabort = () => request.abort();
  return new Promise((resolve, reject) => {
    // A phone's native HTTP ignores the signal.
    signal.onabort = () => reject(new Error('Request Timeout!'));
    fetch(address, { ...options, signal }).then(resolve, reject);
  });
}

function fileSize(body: BodyInit | null | undefined): number {
  const upload = body instanceof FormData && body.get('upload');
  return upload instanceof Blob ? upload.size : 0;
}
