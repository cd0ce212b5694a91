import { POSTAL_FIELDS } from '@app/erp/entity/addr';

/** The columns of a postal address, in the address book and on a document. */
export const POSTAL_COLUMNS = {
  blockNo: 'text',
  stName: 'text',
  levl: 'text',
  unitNo: 'text',
  region: 'text',
  city: 'text',
  line1: 'text',
  line2: 'text',
  postalCode: 'text',
  country: 'text',
} as const satisfies Record<(typeof POSTAL_FIELDS)[number], 'text'>;
