/*
 * Each entry resolves its screen class from the module that code() loads.
 */
import { code } from '@screens/base/navigation/code';

export const screens = {
  AssetCreate: () => code().then((m) => m.AssetCreate),
  AssetDetail: () => code().then((m) => m.AssetDetail),
  AssetMgt: () => code().then((m) => m.AssetMgt),
};
