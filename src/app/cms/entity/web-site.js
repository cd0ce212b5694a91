/** What a company has of the system: its edition and the features switched on. */
export class WebSite {
  webSiteId;
  owner;
  name = '';
  /** The edition: one of the `WS_KIND_` codes. */
  kind;
  kindName;
  type;
  stat;
}
