/*
 * Serves the lists that financial documents choose from, and the banks. Any signed-in user reads
 * them, while terms, locations and classes each take a settings right of their own to change.
 * Taxes, exchange rates and banks can only be listed here. Most actions are the standard ones;
 * payment terms add a check on their days, a check for use before deletion, and the working out of
 * a due date.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { custAttrs } from '@server/areas/partners/tables';
import { Action, Answer, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { getRow, listedIds } from '@server/channel/rows';
import {
  byId,
  create,
  disable,
  enable,
  list,
  remove,
  requireName,
  update,
} from '@server/channel/standard-actions';
import { dayAfter } from '@server/store/days';
import {
  bankBranches,
  banks,
  exchangeRates,
  taxes,
  terms,
  transClasses,
  transLocations,
} from './tables';

const { SYSTEM_TERMS_SETTING, SYSTEM_TRANSLOCATION_SETTING, SYSTEM_TRANSCLASS_SETTING } = FuncParam;

/** What documents choose from: taxes, exchange rates, payment terms, locations and classes. */
export const financeListActions: Area = {
  ...signedIn({
    getTaxList: list(taxes),
    getExchangeRateList: list(exchangeRates),

    getTermsList: list(terms),
    getTermsById: byId(terms),
    getDueDateByTermsId,

    getTransLocationList: list(transLocations),
    getTransLocationById: byId(transLocations),

    getTransClassList: list(transClasses),
    getTransClassById: byId(transClasses),
  }),
  ...requireRight([SYSTEM_TERMS_SETTING], {
    createTerms: requireName(terms, requireDays(create(terms))),
    updateTerms: requireName(terms, requireDays(update(terms))),
    enableTermsList: enable(terms),
    disableTermsList: disable(terms),
    deleteTermsListByStat: deleteTerms,
  }),
  ...requireRight([SYSTEM_TRANSLOCATION_SETTING], {
    createTransLocation: requireName(transLocations, create(transLocations)),
    updateTransLocation: requireName(transLocations, update(transLocations)),
    enableTransLocationList: enable(transLocations),
    disableTransLocationList: disable(transLocations),
    deleteTransLocationListByStat: remove(transLocations),
  }),
  ...requireRight([SYSTEM_TRANSCLASS_SETTING], {
    createTransClass: requireName(transClasses, create(transClasses)),
    updateTransClass: requireName(transClasses, update(transClasses)),
    enableTransClassList: enable(transClasses),
    disableTransClassList: disable(transClasses),
    deleteTransClassListByStat: remove(transClasses),
  }),
};

export const bankActions: Area = signedIn({
  getBankList: list(banks),
  getBankBranchList: list(bankBranches),
});

/** An empty field would make every invoice due at once. */
function requireDays(action: Action): Action {
  // The text is tested, not the number, so that a typed 0 passes as terms due at once, while an
  // empty or blank field is refused.
  return (call) =>
    call.text('terms.days').trim() ? action(call) : refuse('Please enter the number of days');
}

function deleteTerms(call: Call): Answer {
  // `num2` of a partner's attributes holds the id of its terms. One listed id still in use refuses
  // the whole list, before anything is removed.
  if (call.store.count(custAttrs, { num2: listedIds(call, terms) })) {
    refuse('A customer or supplier still has these terms');
  }
  return remove(terms)(call);
}

function getDueDateByTermsId(call: Call): string {
  // The posted `dueDate` is the day to count from, not the result: 1 March with terms of 30 days
  // gives 31 March. If no day comes out, the user is asked for the date.
  const { days } = getRow(call.store, terms, call.number('termsId'));
  return dayAfter(call.field('dueDate', 'day'), days) || refuse('Please select the date');
}
