import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** The figures of one day's use of the system. */
export class ReportLog extends BaseEntity {
  name = '';
  /** The day */
  startDate = '';
  endDate = '';
  /** Sign-ins */
  num1 = 0;
  /** Users */
  num2 = 0;
  /** Orders */
  num3 = 0;
  /** Services */
  num4 = 0;
  /** The amount of the orders */
  mny1 = 0;
  text1 = '';
  text2 = '';
  reportLogId?: number;
  /** A `REPORTLOG_T_` code */
  type?: number;
  owner?: number;
  /** The company whose figures these are */
  reportOwner?: number;

  static readonly schema = schema<ReportLog>('ReportLog', {
    num1: 'int',
    num2: 'int',
    num3: 'int',
    num4: 'int',
    mny1: 'real',
    reportLogId: 'int',
    type: 'int',
    owner: 'int',
    reportOwner: 'int',
  });
}
