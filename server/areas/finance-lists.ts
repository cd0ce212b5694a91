/*
 * Builds the request handlers for the reference data that documents draw on, and for the bank
 * lists. Nearly all of them come from the helpers in `../channel/area`, bound to a table; the due
 * date alone has a function of its own. Reads sit directly on the area, while whatever creates,
 * updates or changes the state of terms, locations and classes is spread in from `only`, under one
 * settings right per table.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { Area, byId, create, list, mark, named, update } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import {
  bankBranches,
  banks,
  exchangeRates,
  taxes,
  terms,
  transClasses,
  transLocations,
} from '../store/tables/fms';
import { dayAfter } from './days';
import { only } from './rights';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const { SYSTEM_TERMS_SETTING, SYSTEM_TRANSLOCATION_SETTING, SYSTEM_TRANSCLASS_SETTING } = FuncParam;
/**
 * Kept under the name `stat` because `{ stat }` passes it on as the column of that name, so new
 * rows start active.
 */
const stat = COMMON_ACTIVE;

/** What documents choose from: taxes, exchange rates, payment terms, locations and classes. */
export const financeLists: Area = {
  getTaxList: list(taxes),
  getExchangeRateList: list(exchangeRates),

  getTermsList: list(terms),
  getTermsById: byId(terms),
  getDueDateByTermsId,
  ...only([SYSTEM_TERMS_SETTING], {
    createTerms: named(terms, create(terms, { stat })),
    updateTerms: named(terms, update(terms)),
    enableTermsList: mark(terms, 'termsIdList', COMMON_ACTIVE, isEnable),
    disableTermsList: mark(terms, 'termsIdList', COMMON_UNACTIVE, isDisable),
    deleteTermsListByStat: mark(terms, 'termsIdList', COMMON_DELETE, isDeleteable),
  }),

  getTransLocationList: list(transLocations),
  getTransLocationById: byId(transLocations),
  ...only([SYSTEM_TRANSLOCATION_SETTING], {
    createTransLocation: named(transLocations, create(transLocations, { stat })),
    updateTransLocation: named(transLocations, update(transLocations)),
    enableTransLocationList: mark(transLocations, 'transLocationIdList', COMMON_ACTIVE, isEnable),
    disableTransLocationList: mark(
      transLocations,
      'transLocationIdList',
      COMMON_UNACTIVE,
      isDisable,
    ),
    deleteTransLocationListByStat: mark(
      transLocations,
      'transLocationIdList',
      COMMON_DELETE,
      isDeleteable,
    ),
  }),

  getTransClassList: list(transClasses),
  getTransClassById: byId(transClasses),
  ...only([SYSTEM_TRANSCLASS_SETTING], {
    createTransClass: named(transClasses, create(transClasses, { stat })),
    updateTransClass: named(transClasses, update(transClasses)),
    enableTransClassList: mark(transClasses, 'transClassIdList', COMMON_ACTIVE, isEnable),
    disableTransClassList: mark(transClasses, 'transClassIdList', COMMON_UNACTIVE, isDisable),
    deleteTransClassListByStat: mark(transClasses, 'transClassIdList', COMMON_DELETE, isDeleteable),
  }),
};

export const bankLists: Area = {
  getBankList: list(banks),
  getBankBranchList: list(bankBranches),
};

/**
 * The form's `dueDate` is the day to count from, and the result lies the terms' `days` later: 1
 * March with 30 days gives 31 March.
 */
function getDueDateByTermsId(call: Call): string {
  // Terms without `days` count as 0 days, whereas an id that matches no terms is refused.
  const { days = 0 } = call.store.get(terms, call.number('termsId')) ?? refuse('No Data');
  // An empty result of `dayAfter` becomes a refusal, so the caller doesn't receive a blank date.
  return dayAfter(call.text('dueDate'), days) || refuse('Please select the date');
}
