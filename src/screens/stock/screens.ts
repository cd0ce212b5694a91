/*
 * Maps names of stock screens to functions that deliver their classes on demand. An entry calls
 * code() only when it is run, and then takes its class out of the module that arrives.
 */
import { code } from '@screens/base/navigation/code';

/**
 * The keys are the same strings that other screens pass to navigation, such as
 * modal('InvtRelFilter') or push('WHDetail'), so a key and its callers have to be renamed
 * together.
 */
export const screens = {
  InvtAdd: () => code().then((m) => m.InvtAdd),
  InvtAddForWH: () => code().then((m) => m.InvtAddForWH),
  InvtDecrease: () => code().then((m) => m.InvtDecrease),
  InvtDecreaseForWH: () => code().then((m) => m.InvtDecreaseForWH),
  InvtDetail: () => code().then((m) => m.InvtDetail),
  InvtDetailForWH: () => code().then((m) => m.InvtDetailForWH),
  InvtFilter: () => code().then((m) => m.InvtFilter),
  InvtMgt: () => code().then((m) => m.InvtMgt),
  InvtMgtForWH: () => code().then((m) => m.InvtMgtForWH),
  InvtMgtRel: () => code().then((m) => m.InvtMgtRel),
  InvtRelFilter: () => code().then((m) => m.InvtRelFilter),
  ProdFilter: () => code().then((m) => m.ProdFilter),
  ProdSerialNumListForInvt: () => code().then((m) => m.ProdSerialNumListForInvt),
  ProdSerialNumListForInvtItm: () => code().then((m) => m.ProdSerialNumListForInvtItm),
  StorageAreaCreate: () => code().then((m) => m.StorageAreaCreate),
  StorageSpaceCreate: () => code().then((m) => m.StorageSpaceCreate),
  WHCreate: () => code().then((m) => m.WHCreate),
  WHDetail: () => code().then((m) => m.WHDetail),
  WHMgt: () => code().then((m) => m.WHMgt),
};
