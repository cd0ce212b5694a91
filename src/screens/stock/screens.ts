export const screens = {
  InvtAdd: () => import('./inventory/invt-add').then((m) => m.InvtAdd),
  InvtAddForWH: () => import('./inventory/invt-add-for-wh').then((m) => m.InvtAddForWH),
  InvtDecrease: () => import('./inventory/invt-decrease').then((m) => m.InvtDecrease),
  InvtDecreaseForWH: () =>
    import('./inventory/invt-decrease-for-wh').then((m) => m.InvtDecreaseForWH),
  InvtDetail: () => import('./inventory/invt-detail').then((m) => m.InvtDetail),
  InvtDetailForWH: () => import('./inventory/invt-detail-for-wh').then((m) => m.InvtDetailForWH),
  InvtFilter: () => import('./inventory/invt-filter').then((m) => m.InvtFilter),
  InvtMgt: () => import('./inventory/invt-mgt').then((m) => m.InvtMgt),
  InvtMgtForWH: () => import('./inventory/invt-mgt-for-wh').then((m) => m.InvtMgtForWH),
  InvtMgtRel: () => import('./relation/invt-mgt-rel').then((m) => m.InvtMgtRel),
  InvtRelFilter: () => import('./relation/invt-rel-filter').then((m) => m.InvtRelFilter),
  ProdFilter: () => import('./relation/prod-filter').then((m) => m.ProdFilter),
  ProdSerialNumListForInvt: () =>
    import('./serial-number/prod-serial-num-list-for-invt').then((m) => m.ProdSerialNumListForInvt),
  ProdSerialNumListForInvtItm: () =>
    import('./serial-number/prod-serial-num-list-for-invt-itm').then(
      (m) => m.ProdSerialNumListForInvtItm,
    ),
  StorageAreaCreate: () =>
    import('./warehouse/storage-area-create').then((m) => m.StorageAreaCreate),
  StorageSpaceCreate: () =>
    import('./warehouse/storage-space-create').then((m) => m.StorageSpaceCreate),
  WHCreate: () => import('./warehouse/wh-create').then((m) => m.WHCreate),
  WHDetail: () => import('./warehouse/wh-detail').then((m) => m.WHDetail),
  WHMgt: () => import('./warehouse/wh-mgt').then((m) => m.WHMgt),
};
