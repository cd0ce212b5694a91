import { Directive, inject, ViewChild } from '@angular/core';
import { FileOpener } from '@app/core/device/file-opener';
import { Reply } from '@app/core/entity/result';
import { Loader } from '../loading/loader';
import { ScreenFrame } from '../loading/screen-frame';
import { SessionPage } from './session-page';

/** A screen about one record. Its `<screen-page>` shows that the record is loading or has failed. */
@Directive()
export abstract class RecordPage<T extends object, R = void> extends SessionPage<R> {
  protected readonly fileOpener = inject(FileOpener);
  readonly loader = new Loader<T>(
    () => this.read(),
    (record) => this.receive(record),
  );

  protected abstract read(): Reply<T>;
  /** Starts what depends on the record. */
  protected onLoaded?(record: T): unknown;

  protected receive(record: T): unknown {
    return this.onLoaded?.(record);
  }

  @ViewChild(ScreenFrame, { static: true })
  protected set frame(frame: ScreenFrame) {
    frame.loader = this.loader;
  }

  /** Undefined until it has loaded. */
  get record(): T | undefined {
    return this.loader.value;
  }

  load(): Promise<void> {
    return this.loader.load();
  }

  /** Fetches a PDF and shows it, or tells the user why not. */
  protected async openPdf(address: string, fileName: string): Promise<void> {
    await this.run(this.fileOpener.open(address, fileName));
  }
}
