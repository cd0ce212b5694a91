/*
 * Describes how assets are stored. Columns such as stat and scrapDate stand apart from those of
 * the form, and the row type is derived from the table, so a column added here reaches AssetRow
 * without a second edit.
 */
import { Asset } from '@app/fms/entity/asset';
import { stmts } from '@server/areas/ledger/tables';
import { YES_OR_NO } from '@server/store/codes';
import { Row, table } from '@server/store/table';

export const assets = table(
  Asset,
  {
    assetId: 'id',
    mny: 'real',
    depreciateMonRate: 'real',
    endDate: 'day',
    scrapDate: 'day',
    stat: 'int',
  },
  {
    missing: 'The asset was not found',
    form: {
      custRef: 'text',
      name: 'text',
      buyDate: 'day',
      mnySrc: 'real',
      residualRate: 'real',
      kind: YES_OR_NO,
      depreciateStmtId: stmts,
      costStmtId: stmts,
      depreciateMon: 'int',
      startDate: 'day',
      catgyName: 'text',
      model: 'text',
      descri: 'note',
    },
    search: ['name'],
    date: 'buyDate',
    indexes: [['name']],
  },
);

export type AssetRow = Row<typeof assets>;
