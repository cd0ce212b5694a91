/*
 * Maps the name of each project screen to a function that fetches its class.
 */
import { code } from '@screens/base/navigation/code';

export const screens = {
  PrjCatgyCreate: () => code().then((m) => m.PrjCatgyCreate),
  PrjCatgyMgt: () => code().then((m) => m.PrjCatgyMgt),
  PrjCreate: () => code().then((m) => m.PrjCreate),
  PrjMgt: () => code().then((m) => m.PrjMgt),
};
