/** What something else adds to a product. */
export class ProdExtend {
  prodExtendId?: number;
  prodId?: number;
  prodAttrId?: number;
  extendId?: number;
  extendType?: number;
}
