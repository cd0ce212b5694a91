import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord, asText } from '@app/core/util/readers';
import { Terms } from '../entity/terms';

const TERMS_FIELDS = ['name', 'type', 'days', 'rmk', 'owner'] satisfies (keyof Terms)[];

@Injectable({ providedIn: 'root' })
export class TermsService {
  private readonly _requestService = inject(RequestService);

  createTerms(terms: Terms): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createTerms.action',
      params: fields('terms', terms, TERMS_FIELDS),
      read: asOutcome,
    });
  }

  updateTerms(terms: Terms): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/updateTerms.action',
      params: fields('terms', terms, ['termsId', ...TERMS_FIELDS]),
      read: asOutcome,
    });
  }

  getTermsById(termsId: Id): Reply<Terms> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTermsById.action',
      params: { termsId },
      read: asRecord(Terms),
    });
  }

  getCompanyTermsList(terms: Terms): Reply<Terms[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getTermsList.action',
      params: fields('terms', terms, ['type', 'stat', 'owner']),
      read: asList(Terms),
    });
  }

  enableTermsList(termsIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/enableTermsList.action',
      params: { termsIdList },
      read: asMessage,
    });
  }

  disableTermsList(termsIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/disableTermsList.action',
      params: { termsIdList },
      read: asMessage,
    });
  }

  deleteTermsList(termsIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteTermsListByStat.action',
      params: { termsIdList },
      read: asMessage,
    });
  }

  /** The due date of an invoice that is dated `dueDate`. */
  getDueDateByTermsId(termsId: Id, dueDate: string): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getDueDateByTermsId.action',
      params: { termsId, dueDate },
      read: asText,
    });
  }
}
