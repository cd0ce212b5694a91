export const screens = {
  BrandSelector: () => import('./picker/brand-selector').then((m) => m.BrandSelector),
  ProdAlbum: () => import('./album/prod-album').then((m) => m.ProdAlbum),
  ProdCatgyCreate: () => import('./category/prod-catgy-create').then((m) => m.ProdCatgyCreate),
  ProdCatgyMgt: () => import('./category/prod-catgy-mgt').then((m) => m.ProdCatgyMgt),
  ProdCreate: () => import('./form/prod-create').then((m) => m.ProdCreate),
  ProdImgCreate: () => import('./album/prod-img-create').then((m) => m.ProdImgCreate),
  ProdMgt: () => import('./list/prod-mgt').then((m) => m.ProdMgt),
  ProdRelBuildCreate: () =>
    import('./form/prod-rel-build-create').then((m) => m.ProdRelBuildCreate),
  ProdRelPriceCreate: () =>
    import('./form/prod-rel-price-create').then((m) => m.ProdRelPriceCreate),
  ProdSelector: () => import('./picker/prod-selector').then((m) => m.ProdSelector),
  ProdSelectorForRel: () =>
    import('./picker/prod-selector-for-rel').then((m) => m.ProdSelectorForRel),
  ProdSelectorView: () => import('./picker/prod-selector-view').then((m) => m.ProdSelectorView),
  ProdSubPriceCreate: () =>
    import('./form/prod-sub-price-create').then((m) => m.ProdSubPriceCreate),
};
