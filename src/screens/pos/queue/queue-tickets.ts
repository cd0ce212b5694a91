/*
 * Handles the queue tickets for the screens that provide it. Taking a ticket asks the server for
 * the next one of today and then prints it; a list can print an existing ticket through the same
 * method. Verifying goes from a scanned code to a lookup, and then either to an alert or to
 * marking the ticket done.
 */
import { inject, Injectable } from '@angular/core';
import { FileOpener } from '@app/core/device/file-opener';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { PrintService } from '@app/erp/service/print-service';
import { TransSeq } from '@app/oms/entity/trans-seq';
import { TransSeqService } from '@app/oms/service/trans-seq-service';
import { Requester } from '@screens/base/page/requester';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';

/** Takes, prints and verifies queue tickets. A screen that does so lists it in its `providers`. */
@Injectable()
export class QueueTickets extends Requester {
  private readonly transSeqService = inject(TransSeqService);
  private readonly printService = inject(PrintService);
  private readonly shareDataService = inject(ShareDataService);
  private readonly fileOpener = inject(FileOpener);
  private readonly scanner = inject(BarcodeScanner);

  /** Describes the counter's tickets of today, to take one or to list them. */
  ofToday(): TransSeq {
    // The day is computed at each call, and the properties after the spread replace the defaults
    // of a new `TransSeq`.
    return {
      ...this.ofCompany(),
      type: TypeParam.TRANSSEQ_T_SALES,
      custType: TypeParam.TRANSSEQ_CT_SALES,
      frDate: today(),
    };
  }

  getNextTransSeqSales(): Promise<void> {
    return this.fileOpener.openAfter(async () => {
      // The ticket has to exist before it can be printed, because the address of the printout is
      // made from it. Without a ticket nothing is printed.
      const ticket = await this.run(this.transSeqService.getNextTransSeq(this.ofToday()));
      if (ticket) await this.printTransSeqSales(ticket);
    });
  }

  async printTransSeqSales(ticket: TransSeq): Promise<void> {
    await this.run(this.fileOpener.open(this.printService.getTransSeq(ticket), 'trans_seq_qr.pdf'));
  }

  /** Scans a ticket, and marks it done if it is still waiting. */
  async gotoVerifySequence(): Promise<void> {
    const code = await this.scanner.scan();
    if (!code) return;
    // Searches by company and code. It builds on `ofCompany()` and not on `ofToday()`, so the day
    // is not part of the search.
    const ticket = await this.run(
      this.transSeqService.getTransSeqByAttr({ ...this.ofCompany(), code }),
    );
    if (!ticket) return;
    // Any status other than COMMON_CREATE gets the alert, so a ticket that is scanned twice is
    // marked done only the first time.
    if (ticket.stat !== StatusParam.COMMON_CREATE) await this.alertError('It had been used');
    else await this.run(this.transSeqService.doneTransSeqList(ticket.transSeqId));
  }

  /**
   * Returns a fresh object each time, so callers can extend it without affecting one another.
   */
  private ofCompany(): TransSeq {
    return { ...new TransSeq(), owner: this.shareDataService.userSession.owner };
  }
}
