/*
 * Maps the name of each product screen to a function that fetches its class. The functions share
 * `code()` and differ in the class they pick from the module it resolves to. Nothing is fetched
 * until one of them is called.
 */
import { code } from '@screens/base/navigation/code';

/**
 * The keys are the names that screens pass to the navigation, as in `modal('ProdCodePoolDetail',
 * ...)`. The registry spreads this object together with those of the other areas, so a name used
 * twice would be taken from the later one.
 */
export const screens = {
  BrandSelector: () => code().then((m) => m.BrandSelector),
  ProdAlbum: () => code().then((m) => m.ProdAlbum),
  ProdCatgyCreate: () => code().then((m) => m.ProdCatgyCreate),
  ProdCatgyMgt: () => code().then((m) => m.ProdCatgyMgt),
  ProdCodeDetail: () => code().then((m) => m.ProdCodeDetail),
  ProdCodeListByOwner: () => code().then((m) => m.ProdCodeListByOwner),
  ProdCodeMgt: () => code().then((m) => m.ProdCodeMgt),
  ProdCodePoolDetail: () => code().then((m) => m.ProdCodePoolDetail),
  ProdCodePoolMgt: () => code().then((m) => m.ProdCodePoolMgt),
  ProdCodeRegister: () => code().then((m) => m.ProdCodeRegister),
  ProdCreate: () => code().then((m) => m.ProdCreate),
  ProdImgCreate: () => code().then((m) => m.ProdImgCreate),
  ProdMgt: () => code().then((m) => m.ProdMgt),
  ProdRelBuildCreate: () => code().then((m) => m.ProdRelBuildCreate),
  ProdRelPriceCreate: () => code().then((m) => m.ProdRelPriceCreate),
  ProdSelector: () => code().then((m) => m.ProdSelector),
  ProdSelectorForBuild: () => code().then((m) => m.ProdSelectorForBuild),
  ProdSelectorForRel: () => code().then((m) => m.ProdSelectorForRel),
  ProdSelectorView: () => code().then((m) => m.ProdSelectorView),
  ProdSubPriceCreate: () => code().then((m) => m.ProdSubPriceCreate),
};
