import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import {
  byId,
  create,
  list,
  requireName,
  setStatus,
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

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const { SYSTEM_TERMS_SETTING, SYSTEM_TRANSLOCATION_SETTING, SYSTEM_TRANSCLASS_SETTING } = FuncParam;
const stat = COMMON_ACTIVE;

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
    createTerms: requireName(terms, create(terms, { stat })),
    updateTerms: requireName(terms, update(terms)),
    enableTermsList: setStatus(terms, 'termsIdList', COMMON_ACTIVE, isEnable),
    disableTermsList: setStatus(terms, 'termsIdList', COMMON_UNACTIVE, isDisable),
    deleteTermsListByStat: setStatus(terms, 'termsIdList', COMMON_DELETE, isDeleteable),
  }),
  ...requireRight([SYSTEM_TRANSLOCATION_SETTING], {
    createTransLocation: requireName(transLocations, create(transLocations, { stat })),
    updateTransLocation: requireName(transLocations, update(transLocations)),
    enableTransLocationList: setStatus(
      transLocations,
      'transLocationIdList',
      COMMON_ACTIVE,
      isEnable,
    ),
    disableTransLocationList: setStatus(
      transLocations,
      'transLocationIdList',
      COMMON_UNACTIVE,
      isDisable,
    ),
    deleteTransLocationListByStat: setStatus(
      transLocations,
      'transLocationIdList',
      COMMON_DELETE,
      isDeleteable,
    ),
  }),
  ...requireRight([SYSTEM_TRANSCLASS_SETTING], {
    createTransClass: requireName(transClasses, create(transClasses, { stat })),
    updateTransClass: requireName(transClasses, update(transClasses)),
    enableTransClassList: setStatus(transClasses, 'transClassIdList', COMMON_ACTIVE, isEnable),
    disableTransClassList: setStatus(transClasses, 'transClassIdList', COMMON_UNACTIVE, isDisable),
    deleteTransClassListByStat: setStatus(
      transClasses,
      'transClassIdList',
      COMMON_DELETE,
      isDeleteable,
    ),
  }),
};

export const bankActions: Area = signedIn({
  getBankList: list(banks),
  getBankBranchList: list(bankBranches),
});

function getDueDateByTermsId(call: Call): string {
  const { days } = call.store.get(terms, call.number('termsId')) ?? refuse('No Data');
  return dayAfter(call.field('dueDate', 'day'), days) || refuse('Please select the date');
}
