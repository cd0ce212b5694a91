import { Area } from '../channel/area';
import { orderAddresses } from './order-addresses';
import { draftActions } from './order-drafts';
import { endingActions } from './order-endings';
import { formActions } from './order-forms';
import { lineActions } from './order-lines';
import { listActions } from './order-lists';
import { transferActions } from './order-transfers';

/** Orders of every kind, from their first draft on. */
export const trans: Area = {
  ...listActions,
  ...draftActions,
  ...lineActions,
  ...formActions,
  ...orderAddresses,
  ...transferActions,
  ...endingActions,
};
