import { FuncParam } from '@app/core/entity/func-param';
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
  afterChange: ({ store }, asset) => bookAsset(store, asset),
});
