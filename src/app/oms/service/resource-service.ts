import { Injectable } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asRecord } from '@app/core/util/readers';
import { Resource } from '../entity/resource';

/** The tables of a restaurant. */
@Injectable({ providedIn: 'root' })
export class ResourceService extends ActionService {
  getTableListWithChecking = (resource: Partial<Resource>) =>
    this.ask('resource/getTableListWithChecking.action', asList(Resource), {
      ...fields('resource', resource, ['name', 'ordering']),
      'resource.type': TypeParam.RESOURCE_PHYSICAL,
    });

  getResourceById = (resourceId: Id) =>
    this.ask('resource/getResourceById.action', asRecord(Resource), { resourceId });
}
