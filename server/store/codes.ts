import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Except } from './store';
import { Codes } from './table';

export const YES_OR_NO: Codes = [SystemParam.RS_YES, SystemParam.RS_NO];

/** The codes of `TypeParam` whose names begin with the prefix: `codesOf('AMOUNT_T_')`. */
export function codesOf(prefix: string): Codes {
  const codes = Object.entries(TypeParam).filter(([name]) => name.startsWith(prefix));
  if (!codes.length) throw new Error(`No code begins with ${prefix}`);
  return codes.map(([, code]) => Number(code));
}

/** A criterion for `stat`. */
export const NOT_DELETED = new Except(StatusParam.COMMON_DELETE);

/** The `statAudit` of a document that is approved, or needs no approval. */
export const CLEARED: number[] = [0, StatusParam.COMMON_ACTIVE];

export function isCleared({ statAudit }: { statAudit: number }): boolean {
  return CLEARED.includes(statAudit);
}
