import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isAssetEditable } from '@app/core/entity/status-rules';
import { documentKind } from '@server/documents/kind';
import { bookAsset, isDone } from './booking';
import { assets } from './tables';

export const assetKind = documentKind({
  table: assets,
  writers: [FuncParam.ASSETMGT],
  readers: [],
  isEditable: ({ stat }) => isAssetEditable(stat),
  isSubmitted: ({ stat }) => isDone(stat),
  summary: ({ custRef }) => ({ ref: custRef }),
  // Only a draft or a scrapped asset is deleted, and what the latter has cost stays booked.
  afterChange: ({ store }, asset) => {
    if (asset.stat !== StatusParam.COMMON_DELETE) bookAsset(store, asset);
  },
});
