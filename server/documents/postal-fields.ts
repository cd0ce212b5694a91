/** The columns of a postal address, in the address book and on a document. */
export const POSTAL_FIELDS = {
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
} as const;
