import { schema } from '@app/core/entity/schema';

/** A row of a company's settings lists: a pay mode, a currency, a unit, a leave type, … */
export class SystemInfo {
  systemInfoId?: number;
  key?: string;
  val1?: string;
  val2?: string;
  val3?: string;
  float1?: string;
  text1?: string;
  text2?: string;
  text3?: string;
  text4?: string;
  /** The company's id. */
  ext1?: string;
  ext2?: string;
  ext3?: string;
  ext4?: string;
  descri?: string;

  static readonly schema = schema<SystemInfo>('SystemInfo', { systemInfoId: 'int' });
}

/** A pay mode as an option of a form. Documents store its `val2` as a number. */
export function payModeChoice({ val2, text1 }: SystemInfo) {
  return { code: Number(val2), text: text1 };
}
