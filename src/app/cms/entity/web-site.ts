import { schema } from '@app/core/entity/schema';

/** A company's site: the edition of the system that it uses. */
export class WebSite {
  webSiteId?: number;
  owner?: number;
  name = '';
  /** The company's name. */
  ownerName?: string;
  /** The edition: one of the `WS_KIND_` codes. */
  kind?: number;
  kindName?: string;
  type?: number;
  stat?: number;

  static readonly schema = schema<WebSite>('WebSite', {
    webSiteId: 'int',
    owner: 'int',
    kind: 'int',
    type: 'int',
    stat: 'int',
  });
}
