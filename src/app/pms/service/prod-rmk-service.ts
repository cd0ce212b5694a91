import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id } from '@app/core/util/fields';
import { asRawText } from '@app/core/util/readers';

/** The articles of the help. */
@Injectable({ providedIn: 'root' })
export class ProdRmkService {
  private readonly _requestService = inject(RequestService);

  /** An article's text. */
  getProdRmkDataById(prodRmkId: Id): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdRmkDataById.action',
      params: { prodRmkId },
      read: asRawText,
    });
  }
}
