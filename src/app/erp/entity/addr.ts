import { schema } from '@app/core/entity/schema';

/** The address of a company, somebody of the staff or a document. */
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
  /** The company, or the user id of somebody of the staff. */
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
