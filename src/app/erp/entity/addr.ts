import { schema } from '@app/core/entity/schema';

/** The address of a company, a staff member or a document. */
export class Addr {
  blockNo = '';
  stName = '';
  levl = '';
  unitNo = '';
  city = '';
  postalCode = '';
  /** State or province */
  region = '';
  /** "SG", "CN", … */
  country = '';
  countryFullName = '';
  /** In China the district. */
  line1 = '';
  line2 = '';
  /** The address's name. */
  text1 = '';
  val = '';

  addrId?: number;
  /** The id of the company, the staff member or the document. */
  owner?: number;
  type?: number;
  kind?: number;
  num1?: number;
  stat?: number;

  static readonly schema = schema<Addr>('Addr', {
    addrId: 'int',
    owner: 'int',
    type: 'int',
    kind: 'int',
    num1: 'int',
    stat: 'int',
  });
}

/** The fields that say where an address is. */
export const POSTAL_FIELDS = [
  'blockNo',
  'stName',
  'levl',
  'unitNo',
  'city',
  'postalCode',
  'region',
  'line1',
  'line2',
  'country',
] satisfies (keyof Addr)[];
