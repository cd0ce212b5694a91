/*
 * Puts the rental area together as one `Domain`: its actions, tables, document kinds and demo
 * data. It has no logic of its own; the behaviour lies in the modules that it lists.
 */
import { Domain } from '@server/areas/domain';
import { printActions } from '@server/documents/printing';
import { operatorActions } from './agreements';
import { approvalActions } from './approval';
import { contractLineActions } from './contract-lines';
import { contractActions } from './contracts';
import { deliveryActions } from './deliveries';
import { demo } from './demo';
import { deviceListActions } from './device-lists';
import { enquiryActions } from './enquiries';
import { installationActions } from './installations';
import { contractKind, quotaKind, serviceKind } from './kinds';
import { quotaActions } from './quotations';
import { salesActions } from './sales';
import { serviceDraftActions } from './service-drafts';
import { serviceLineActions } from './service-lines';
import { serviceOrderActions } from './service-orders';
import * as tables from './tables';

/**
 * Approval is offered under `audit`, and the rest under `rental`, including the print actions that
 * come from the general documents code. A new group of actions has to be added to one of these
 * lists to belong to the domain, and a new document kind to `documents`.
 */
export const rentalDomain: Domain = {
  actions: {
    audit: [approvalActions],
    rental: [
      printActions,
      quotaActions,
      contractActions,
      contractLineActions,
      installationActions,
      operatorActions,
      deviceListActions,
      enquiryActions,
      serviceDraftActions,
      serviceOrderActions,
      serviceLineActions,
      salesActions,
      deliveryActions,
    ],
  },
  tables,
  documents: [quotaKind, contractKind, serviceKind],
  demo,
};
