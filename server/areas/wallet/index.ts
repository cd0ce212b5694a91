/*
 * Gathers the wallet's actions, tables and demo data into one domain, in which `payonline` serves
 * both counter orders and top-ups, and `played` holds the pages for the payer.
 */
import { Domain } from '@server/areas/domain';
import { counterPaymentActions } from './counter-payments';
import { demo } from './demo';
import { onlinePaymentActions } from './online-payments';
import { playedProviderPages } from './played-provider';
import * as tables from './tables';
import { topUpPaymentActions, walletActions } from './top-ups';

export const walletDomain: Domain = {
  actions: {
    mny: [walletActions],
    payonline: [counterPaymentActions, topUpPaymentActions],
    played: [playedProviderPages],

    system: [onlinePaymentActions],
  },
  tables,
  demo,
};
