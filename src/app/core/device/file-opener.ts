import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { refusal, Reply, RequestError, success } from '../entity/result';
import { fetchInTime } from '../util/fetch-in-time';

/** The code with which an Android phone says that none of its apps takes the document. */
const NO_APP = 'OS-PLUG-FLVW-0010';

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
    if (!tab) return openOnPhone(file, name);
    tab.location.href = URL.createObjectURL(file);
    return success(true);
  }
}

async function openOnPhone(file: Blob, path: string): Reply {
  const [{ Directory, Filesystem }, { FileViewer }] = await Promise.all([
    import('@capacitor/filesystem'),
    import('@capacitor/file-viewer'),
  ]);
  const data = await toBase64(file);
  const { uri } = await Filesystem.writeFile({ path, data, directory: Directory.Cache });
  try {
    await FileViewer.openDocumentFromLocalPath({ path: uri });
  } catch (error) {
    if ((error as { code?: string }).code !== NO_APP) throw error;
    return refusal('This phone has no app that opens a PDF');
  }
  return success(true);
}

function toBase64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1]);
    reader.onerror = () => reject(reader.error!);
    reader.readAsDataURL(file);
  });
}
