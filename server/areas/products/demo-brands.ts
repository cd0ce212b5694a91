/*
 * Fills the library of brands of the demo from one list of names, each as an active brand.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { Store } from '@server/store/store';
import { brands } from './tables';

/**
 * Every brand that demo-products.ts mentions stands here in the same spelling; keep the two in
 * step.
 */
const NAMES = `
  Amberline Supply, Anvil Bay, Banyan & Reed, Birchfold, Bluewren Goods, Bramble Court, Brassmoth,
  Bright Abacus, Cedarquay, Cinder & Oak, Clearfold, Cobalt Heron, Copper Kite, Coral Lantern,
  Dapperloom, Driftmark, Eastwick Pantry, Ember Otter, Fernhollow, Flintbridge, Gantry Nine,
  Glasswillow, Greyfinch, Halfmoon Mill, Hazel & Hinge, Ironpetal, Jade Crane,
  Juniper Dock, Kelpworks, Kingsparrow, Larkhill, Lemon Anchor, Lowtide Trading, Maplethorn,
  Mistral Yard, Nine Hills, Nutmeg Row, Oakrivet, Orchid Gear, Pandan Lane, Pebble & Pine,
  Quillstone, Redcap Freight, Saffron Pier, Silverthatch, Straits Kettle, Tallowtree, Tin Harbour,
  Umberfield, Velvet Badger, Voltwing, Wickerfall, Yellow Ferry, 九岭, 春山, 竹影坊, 云雀里
`;

/** Inserted directly, since no action adds a brand. */
export function addBrands(store: Store): void {
  // Commas alone part the names, and trim() removes the line breaks. A comma after the last name
  // would add a brand without a name.
  for (const name of NAMES.split(',')) {
    store.insert(brands, { name: name.trim(), stat: StatusParam.COMMON_ACTIVE });
  }
}
