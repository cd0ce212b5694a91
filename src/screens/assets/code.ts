export { AssetCreate } from './asset-create';
export { AssetDetail } from './asset-detail';
export { AssetMgt } from './asset-mgt';
