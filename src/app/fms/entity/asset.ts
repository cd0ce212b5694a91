import { BaseEntity } from '@app/core/entity/base-entity';
import { cents } from '@app/core/entity/money';
import { schema } from '@app/core/entity/schema';
import { SystemParam } from '@app/core/entity/system-param';

/** A fixed asset: company property that may be written off month by month. */
export class Asset extends BaseEntity {
  ref = '';
  /** The code that users see and may change. */
  custRef = '';
  /** The part of `mnySrc` that is written off. The screens call it "Estimated Residual Value". */
  mny = 0;
  curr = '';
  catgyName = '';
  model = '';

  assetId?: number;
  name?: string;
  /** The purchase value. */
  mnySrc?: number;
  /** The percentage of `mnySrc` that is never written off. */
  residualRate?: number;
  buyDate?: string;
  /** `RS_YES` if it is depreciated, else `RS_NO`. */
  kind?: number;
  /** The account of the accumulated depreciation, and that of the monthly cost. */
  depreciateStmtId?: number;
  costStmtId?: number;
  /** Over how many months it is written off, and the percentage of each. */
  depreciateMon?: number;
  depreciateMonRate?: number;
  /** The first and the last of these months, each sent as its first day. */
  startDate?: string;
  endDate?: string;
  scrapDate?: string;
  descri?: string;
  stat?: number;

  static readonly schema = schema<Asset>('Asset', {
    mny: 'real',
    assetId: 'int',
    mnySrc: 'real',
    residualRate: 'real',
    kind: 'int',
    depreciateStmtId: 'int',
    costStmtId: 'int',
    depreciateMon: 'int',
    depreciateMonRate: 'real',
    stat: 'int',
  });
}

export function isDepreciated({ kind }: Asset): boolean {
  return kind === SystemParam.RS_YES;
}

/** The purchase value less its residual share, unrounded. */
export function depreciableValue({ mnySrc = 0, residualRate = 0 }: Asset): number {
  return mnySrc * ((100 - residualRate) / 100);
}

/** The percentage that is written off each month. Without months the rate stays as it is. */
export function monthlyRate(asset: Asset): number | undefined {
  const { residualRate = 0, depreciateMon = 0, depreciateMonRate } = asset;
  return depreciateMon > 0 ? cents((100 - residualRate) / depreciateMon) : depreciateMonRate;
}
