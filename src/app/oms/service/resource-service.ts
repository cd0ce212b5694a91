import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id } from '@app/core/util/fields';
import { asList, asRecord } from '@app/core/util/readers';
import { Resource } from '../entity/resource';

/** The tables of a restaurant. */
@Injectable({ providedIn: 'root' })
export class ResourceService {
  private readonly _requestService = inject(RequestService);

  getTableListWithChecking(resource: Partial<Resource>): Reply<Resource[]> {
    return this._requestService.requestByPostWithToken({
      url: 'resource/getTableListWithChecking.action',
      params: {
        ...fields('resource', resource, ['name', 'ordering']),
        'resource.type': TypeParam.RESOURCE_PHYSICAL,
      },
      read: asList(Resource),
    });
  }

  getResourceById(resourceId: Id): Reply<Resource> {
    return this._requestService.requestByPostWithToken({
      url: 'resource/getResourceById.action',
      params: { resourceId },
      read: asRecord(Resource),
    });
  }
}
