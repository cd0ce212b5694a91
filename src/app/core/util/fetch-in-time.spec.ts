import { SystemParam } from '../entity/system-param';
import { fetchInTime } from './fetch-in-time';

it('gives a file the time to travel, but no silent server', async () => {
  SystemParam.REQUEST_TIMEOUT = 20;
  vi.stubGlobal('fetch', () => new Promise((resolve) => setTimeout(resolve, 100, 'stored')));
  const body = new FormData();
  body.append('upload', new Blob([new Uint8Array(10_000)]));
  await expect(fetchInTime('photo', { body })).resolves.toBe('stored');
  await expect(fetchInTime('photo', { body: 'form' })).rejects.toThrow('Request Timeout!');
});
