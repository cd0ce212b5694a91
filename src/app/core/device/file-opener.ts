import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { refusal, Reply, RequestError, success } from '../entity/result';
import { fetchInTime } from '../util/fetch-in-time';

@Injectable({ providedIn: 'root' })
export class FileOpener {
  /**
   * Fetches a document and shows it, or answers why not. A phone keeps it under the name. Has to be
   * called in the tap itself, since only there a browser opens a tab.
   */
  async open(address: string, name: string): Reply {
    const tab = Capacitor.isNativePlatform() ? undefined : window.open();
    if (tab === null) return refusal('Please allow pop-ups, then try again');
    let file: Blob | undefined;
    try {
      const response = await fetchInTime(address);
      if (!response.ok) return refusal(await response.text());
      file = await response.blob();
    } catch (cause) {
      throw new RequestError('The document could not be fetched', { cause });
    } finally {
      if (!file) tab?.close();
    }
    // The tab gets a blob address, because the original one holds the session's token.
    if (tab) tab.location.href = URL.createObjectURL(file);
    else await openOnPhone(file, name);
    return success(true);
  }
}

async function openOnPhone(file: Blob, path: string): Promise<void> {
  const [{ Directory, Filesystem }, { FileViewer }] = await Promise.all([
    import('@capacitor/filesystem'),
    import('@capacitor/file-viewer'),
  ]);
  const data = await toBase64(file);
  const { uri } = await Filesystem.writeFile({ path, data, directory: Directory.Cache });
  await FileViewer.openDocumentFromLocalPath({ path: uri });
}

function toBase64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1]);
    reader.onerror = () => reject(reader.error!);
    reader.readAsDataURL(file);
  });
}
