import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A user: a staff member, or the account of a customer or supplier. */
export class UserInfo extends BaseEntity {
  /** Role ids, each followed by a comma, where a user may hold several. */
  roleList = '';
  userId = 0;
  userCode = '';
  custCode = '';
  userName = '';
  /** Sent when it is set; no reply holds it. */
  password = '';
  firstName = '';
  lastName = '';
  firstNamecn = '';
  lastNamecn = '';
  fullName = '';
  tel = '';
  email = '';
  mobile = '';
  confirmPassword?: string;
  owner?: number;
  roleId?: number;
  roleName?: string;
  purview?: number;
  type?: number;
  kind?: number;
  stat?: number;
  salutation?: string;
  dob?: string;
  fax?: string;
  cnty?: string;
  citizenship?: string;
  race?: string;
  ic?: string;
  icscan?: string;
  passport?: string;
  passportscan?: string;
  photo?: string;
  num1?: number;
  num2?: number;
  text1?: string;
  text2?: string;
  text3?: string;

  static readonly schema = schema<UserInfo>('UserInfo', {
    userId: 'int',
    owner: 'int',
    roleId: 'int',
    purview: 'int',
    type: 'int',
    kind: 'int',
    stat: 'int',
    icscan: 'raw',
    passportscan: 'raw',
    photo: 'raw',
    num1: 'int',
    num2: 'int',
  });
}
