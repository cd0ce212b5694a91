/*
 * Shows one company, with its addresses and contacts in sections that load and change their own
 * lists. The page itself reads only the company, so deleting an address does not need the whole
 * page to load again.
 */
import { Component, inject } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { Ent } from '@app/crm/entity/ent';
import { ComService } from '@app/crm/service/com-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { AddrSection } from '../contact/addr-section';
import { ContactSection } from '../contact/contact-section';

/** A company with its addresses and contacts. */
@Component({
  selector: 'com-detail',
  templateUrl: './com-detail.html',
  imports: [AddrSection, ContactSection, DetailLine, kit],
})
export class ComDetail extends DetailPage<Ent> {
  private readonly comService = inject(ComService);

  /**
   * Must be given by the opener, whereas `editContact` may be left out and then keeps the page
   * read-only.
   */
  entId: Needed<Id>;
  /** Whether the user may edit the addresses and contacts. */
  editContact = false;

  protected read() {
    return this.comService.getComById(this.entId);
  }
}
