/*
 * Bundles the actions, tables and demo data of the products area into one `Domain` object.
 */
import { Domain } from '@server/areas/domain';
import { assignedProductActions } from './assigned';
import { brandActions } from './brands';
import { productCategoryActions } from './categories';
import { demo } from './demo';
import { productListActions } from './lists';
import { productPartActions } from './parts';
import { productPictureActions, productUploadActions } from './pictures';
import { productPriceActions } from './prices';
import { productActions } from './products';
import * as tables from './tables';

/**
 * The keys under `actions` form the first half of an action's name, as in `prod/createProd`, so
 * renaming one breaks the callers that use it.
 */
export const productsDomain: Domain = {
  actions: {
    brand: [brandActions],
    file: [productUploadActions],
    prod: [
      productActions,
      assignedProductActions,
      productListActions,
      productCategoryActions,
      productPartActions,
      productPictureActions,
      productPriceActions,
    ],
  },
  tables,
  demo,
};
