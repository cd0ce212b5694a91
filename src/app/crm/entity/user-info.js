import { BaseEntity } from '@app/core/entity/base-entity';
/** Somebody with an account: a member of the staff, or the person behind a customer or supplier. */
export class UserInfo extends BaseEntity {
  /** Role ids, each followed by a comma, where a user may hold several. */
  roleList = '';
  userId = 0;
  userCode = '';
  custCode = '';
  userName = '';
  /** Only ever sent. */
  password = '';
  firstName = '';
  lastName = '';
  firstNamecn = '';
  lastNamecn = '';
  fullName = '';
  tel = '';
  email = '';
  mobile = '';
  confirmPassword;
  owner;
  roleId;
  roleName;
  purview;
  type;
  kind;
  stat;
  salutation;
  dob;
  fax;
  cnty;
  citizenship;
  race;
  ic;
  icscan;
  passport;
  passportscan;
  photo;
  num1;
  num2;
  text1;
  text2;
  text3;
}
