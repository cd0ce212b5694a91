import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Role } from '../entity/role';

@Injectable({ providedIn: 'root' })
export class RoleService {
  private readonly _requestService = inject(RequestService);

  getRoleList(role: Partial<Role>): Reply<Role[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getEntRoleList.action',
      params: fields('role', role, ['entId', 'type', 'ordering']),
      read: asList(Role),
    });
  }
}
