export const screens = {
  BrandSelector: () => import('./picker/brand-selector').then((m) => m.BrandSelector),
  ProdAlbum: () => import('./album/prod-album').then((m) => m.ProdAlbum),
  ProdCatgyCreate: () => import('./category/prod-catgy-create').then((m) => m.ProdCatgyCreate),
  ProdCatgyMgt: () => import('./category/prod-catgy-mgt').then((m) => m.ProdCatgyMgt),
  ProdCodeDetail: () => import('./product-id/prod-code-detail').then((m) => m.ProdCodeDetail),
  ProdCodeListByOwner: () =>
    import('./product-id/prod-code-list-by-owner').then((m) => m.ProdCodeListByOwner),
  ProdCodeMgt: () => import('./product-id/prod-code-mgt').then((m) => m.ProdCodeMgt),
  ProdCodePoolDetail: () =>
    import('./product-id/prod-code-pool-detail').then((m) => m.ProdCodePoolDetail),
  ProdCodePoolMgt: () => import('./product-id/prod-code-pool-mgt').then((m) => m.ProdCodePoolMgt),
  ProdCodeRegister: () => import('./product-id/prod-code-register').then((m) => m.ProdCodeRegister),
  ProdCreate: () => import('./form/prod-create').then((m) => m.ProdCreate),
  ProdImgCreate: () => import('./album/prod-img-create').then((m) => m.ProdImgCreate),
  ProdMgt: () => import('./list/prod-mgt').then((m) => m.ProdMgt),
  ProdRelBuildCreate: () =>
    import('./form/prod-rel-build-create').then((m) => m.ProdRelBuildCreate),
  ProdRelPriceCreate: () =>
    import('./form/prod-rel-price-create').then((m) => m.ProdRelPriceCreate),
  ProdSelector: () => import('./picker/prod-selector').then((m) => m.ProdSelector),
  ProdSelectorForBuild: () =>
    import('./picker/prod-selector-for-build').then((m) => m.ProdSelectorForBuild),
  ProdSelectorForRel: () =>
    import('./picker/prod-selector-for-rel').then((m) => m.ProdSelectorForRel),
  ProdSelectorView: () => import('./picker/prod-selector-view').then((m) => m.ProdSelectorView),
  ProdSubPriceCreate: () =>
    import('./form/prod-sub-price-create').then((m) => m.ProdSubPriceCreate),
};
