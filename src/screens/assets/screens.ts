export const screens = {
  AssetCreate: () => import('./asset-create').then((m) => m.AssetCreate),
  AssetDetail: () => import('./asset-detail').then((m) => m.AssetDetail),
  AssetMgt: () => import('./asset-mgt').then((m) => m.AssetMgt),
};
