import { Area } from '../channel/area';
import { accounts } from './accounts';
import { activity } from './activity';
import { addresses, staffAddresses } from './addresses';
import { audit, auditAssignment, approvers } from './approval';
import { attachment } from './attachment';
import { brand } from './brands';
import { categories, departments, projectCategories } from './categories';
import { companies } from './companies';
import { contactActions } from './contacts';
import { content } from './content';
import { email } from './email';
import { favorite } from './favorites';
import { file } from './file';
import { deliveryActions, invoiceActions } from './follow-ups';
import { bankLists, financeLists } from './finance-lists';
import { hrConfig } from './hr-config';
import { location } from './location';
import { guests, memberActions } from './members';
import { documentAddresses } from './order-addresses';
import { payItems } from './pay-items';
import { paymentDrafts } from './payment-drafts';
import { print } from './print';
import { productLists } from './product-lists';
import { productUploads } from './product-pictures';
import { products } from './products';
import { projects } from './projects';
import { relations } from './relations';
import { resource } from './resource';
import { rmk } from './rmk';
import { shop } from './shop';
import { system } from './system';
import { trans } from './trans';
import { user } from './user';
import { warehouse } from './warehouses';
import { website } from './website';

/** Every action that clients can ask for: "user/userLogout" is `areas.user.userLogout`. */
export const areas: Record<string, Area> = {
  activity,
  addr: addresses,
  attachment,
  audit,
  bank: bankLists,
  brand,
  confighr: departments,
  contact: contactActions,
  content,
  email,
  ent: companies,
  favorite,
  file: { ...file, ...productUploads },
  location,
  mny: { ...payItems, ...financeLists, ...invoiceActions, ...paymentDrafts, ...relations },
  prj: { ...projectCategories, ...projects },
  print,
  prod: { ...categories, ...products, ...productLists },
  report: accounts,
  resource,
  rmk,
  shop,
  staff: { ...staffAddresses, ...auditAssignment },
  system: { ...system, ...hrConfig },
  trans: { ...trans, ...guests },
  transf: { ...documentAddresses, ...deliveryActions },
  user: { ...user, ...memberActions, ...approvers },
  warehouse,
  website,
};
