/*
 * Pairs each wallet screen's name with a loader that takes its class from the module that code()
 * resolves to.
 */
import { code } from '@screens/base/navigation/code';

export const screens = {
  MyAccount: () => code().then((m) => m.MyAccount),
  TopUp: () => code().then((m) => m.TopUp),
  TopUpMgt: () => code().then((m) => m.TopUpMgt),
};
