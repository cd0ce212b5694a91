import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { refusal, Reply, RequestError, success } from '../entity/result';
import { LanguageService } from '../service/language-service';
import { fetchInTime } from '../util/fetch-in-time';

/** The code with which an Android phone says that none of its apps takes the document. */
const NO_APP = 'OS-PLUG-FLVW-0010';

@Injectable({ providedIn: 'root' })
export class FileOpener {
  private readonly language = inject(LanguageService);
  /** Waits for the document of `openAfter`. */
  private tab?: Window | null;

  /**
   * Fetches a document and shows it, or answers why not. A phone keeps it under the name. A browser
   * opens a tab only while it handles a click, so what has to wait for a reply goes through `openAfter`.
   */
  async open(address: string, name: string): Reply {
    const tab = this.tab ?? this.openTab();
    this.tab = undefined;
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

  /** Does what may end with `open`, such as a payment. If it doesn't, the tab closes again. */
  async openAfter(work: () => Promise<unknown>): Promise<void> {
    this.tab = this.openTab();
    try {
      await work();
    } finally {
      this.tab?.close();
      this.tab = undefined;
    }
  }

  /** Null if the browser allows none. A phone needs none. */
  private openTab(): Window | null | undefined {
    if (Capacitor.isNativePlatform()) return undefined;
    const tab = window.open();
    if (tab) {
      tab.document.body.textContent = this.language.text('Please wait...');
      tab.document.body.style.font = '5vmin sans-serif';
    }
    return tab;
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
