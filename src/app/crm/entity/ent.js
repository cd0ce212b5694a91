import { BaseEntity } from '@app/core/entity/base-entity';
/** A company: one that works with the system, or one that such a company trades with. */
export class Ent extends BaseEntity {
  entId = 0;
  entCode = '';
  name = '';
  email = '';
  mobile = '';
  tel = '';
  crtDate = '';
  date1 = '';
  webSiteInfo = '';
  fullName;
  userCode;
  text3;
  parId;
  stat;
}
