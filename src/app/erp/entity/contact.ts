import { schema } from '@app/core/entity/schema';

/** A contact person of a company. */
export class Contact {
  contactId?: number;
  /** The company's id. */
  owner?: number;
  /** Whether the company is the user's own: a `CONTACT_T_` code. */
  type?: number;
  kind?: number;
  name?: string;
  title?: string;
  email?: string;
  tel?: string;
  fax?: string;
  mobile?: string;
  addrId?: number;
  /** The address as one text. */
  addrVal?: string;
  text1?: string;
  rmk?: string;
  stat?: number;

  static readonly schema = schema<Contact>('Contact', {
    contactId: 'int',
    owner: 'int',
    type: 'int',
    kind: 'int',
    addrId: 'int',
    stat: 'int',
  });
}
