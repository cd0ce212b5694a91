/*
 * Narrows the name picker to companies. It fixes the title and the request, which asks for active
 * companies in order of name, and leaves the fetch to subclasses.
 */
import { Directive, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { Ent } from '@app/crm/entity/ent';
import { ComService } from '@app/crm/service/com-service';
import { NamePicker } from '../name-picker';

/** Chooses an active company of the distributor network. */
@Directive()
export abstract class NetworkPicker extends NamePicker<Ent> {
  protected readonly comService = inject(ComService);
  readonly title = 'Distributor List';
  protected readonly params = {
    'ent.stat': StatusParam.COMMON_ACTIVE,
    'ent.ordering': ' ent.name ASC ',
  };

  /**
   * The search and the letter of a row both use this name.
   */
  protected nameOf({ name }: Ent) {
    return name;
  }
}
