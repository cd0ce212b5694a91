import { schema } from '@app/core/entity/schema';

/** What the WeChat Pay app needs to carry out a payment. It is signed, so no value may change. */
export class WeiXinPayOrder {
  partnerid?: string;
  prepayid?: string;
  noncestr?: string;
  timestamp?: string;
  sign?: string;

  static readonly schema = schema<WeiXinPayOrder>('WeiXinPayOrder', {
    partnerid: 'raw',
    prepayid: 'raw',
    noncestr: 'raw',
    timestamp: 'raw',
    sign: 'raw',
  });
}
