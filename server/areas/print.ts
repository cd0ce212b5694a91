import { Action, Area } from '../channel/area';
import { refuse } from '../channel/refusal';

/** Receipt printers are connected to a company's central server; this one has none. */
const noPrinter: Action = () => refuse('No printer is connected');

export const print: Area = {
  getOrderReceiptPrintJob: noPrinter,
  getOrderReceiptCopyPrintJob: noPrinter,
};
