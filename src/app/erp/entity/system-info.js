/** A row of a company's settings lists: a pay mode, a currency, a unit, a leave type, … */
export class SystemInfo {
  systemInfoId;
  key;
  val1;
  val2;
  val3;
  text1;
  text2;
  text3;
  text4;
  /** The company. */
  ext1;
  ext2;
  ext3;
  ext4;
  descri;
}
