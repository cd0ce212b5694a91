/*
 * Asks for a company's roles and reads the reply as a list of `Role`; of the role passed in, the
 * company, type and ordering are named for the request.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Role } from '../entity/role';

@Injectable({ providedIn: 'root' })
export class RoleService extends ActionService {
  getRoleList = (role: Partial<Role>) =>
    this.ask(
      'system/getEntRoleList.action',
      asList(Role),
      fields('role', role, ['entId', 'type', 'ordering']),
    );
}
