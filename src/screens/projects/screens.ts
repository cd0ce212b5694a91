export const screens = {
  PrjCatgyCreate: () => import('./prj-catgy-create').then((m) => m.PrjCatgyCreate),
  PrjCatgyMgt: () => import('./prj-catgy-mgt').then((m) => m.PrjCatgyMgt),
  PrjCreate: () => import('./prj-create').then((m) => m.PrjCreate),
  PrjMgt: () => import('./prj-mgt').then((m) => m.PrjMgt),
};
