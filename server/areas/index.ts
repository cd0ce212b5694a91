import { Area } from '../channel/area';
import { attachment } from './attachment';
import { categories, departments, projectCategories } from './categories';
import { content } from './content';
import { file } from './file';
import { location } from './location';
import { payItems } from './pay-items';
import { print } from './print';
import { products } from './products';
import { rmk } from './rmk';
import { system } from './system';
import { user } from './user';

/** Every action that clients can ask for: "user/userLogout" is `areas.user.userLogout`. */
export const areas: Record<string, Area> = {
  attachment,
  confighr: departments,
  content,
  file,
  location,
  mny: payItems,
  prj: projectCategories,
  print,
  prod: { ...categories, ...products },
  rmk,
  system,
  user,
};
