/*
 * Gathers what this folder offers into one domain: its actions, tables, document kinds and demo
 * data.
 */
import { Domain } from '@server/areas/domain';
import { approvalActions } from './approval';
import { cancellationActions } from './cancellation';
import { deliveringActions } from './delivering';
import { demo } from './demo';
import { draftActions, orderActions } from './drafts';
import { deliveryKinds, pickOrderKind } from './kinds';
import { listActions } from './lists';
import { pickOrderActions, startPickingActions } from './picking';
import { placementActions, receivingActions } from './receiving';
import { serialNumberActions } from './serial-numbers';
import * as tables from './tables';

/**
 * The keys under actions don't follow the modules: picking supplies groups to both pick and
 * transf, and receiving to both transf and warehouse. A new group of actions has to be listed here
 * under its key to be part of the domain.
 */
export const deliveriesDomain: Domain = {
  actions: {
    audit: [approvalActions],
    pick: [pickOrderActions],
    prod: [serialNumberActions],
    trans: [orderActions],
    transf: [
      listActions,
      draftActions,
      startPickingActions,
      receivingActions,
      deliveringActions,
      cancellationActions,
    ],
    warehouse: [placementActions],
  },
  tables,
  documents: [...deliveryKinds, pickOrderKind],
  demo,
};
