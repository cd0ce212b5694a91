import { SELLING } from '@server/areas/right-groups';
import { Action, Area, requireRight } from '@server/channel/action';
import { refuse } from '@server/channel/refusal';

/** Receipt printers are connected to a company's central server; this one has none. */
const noPrinter: Action = () => refuse('No printer is connected');

export const receiptPrinterActions: Area = requireRight(SELLING, {
  getOrderReceiptPrintJob: noPrinter,
  getOrderReceiptCopyPrintJob: noPrinter,
});
