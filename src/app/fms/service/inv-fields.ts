import { PAGING } from '@app/core/util/fields';
import { Inv } from '../entity/inv';

/** The fields by which a list of invoices or of tax invoices is searched. */
export const INV_CRITERIA = [
  'ref',
  'custRef',
  'transCustRef',
  'frId',
  'toId',
  'transId',
  'transType',
  'stat',
  'keywords',
  'frDate',
  'toDate',
] satisfies (keyof Inv)[];

export const INV_PAGE = [...INV_CRITERIA, ...PAGING] satisfies (keyof Inv)[];
