/*
 * Maintains payment terms and asks for the due date that follows from them. Creating and updating
 * send one shared set of fields, while enabling, disabling and deleting take lists of ids.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord, asText } from '@app/core/util/readers';
import { Terms } from '../entity/terms';

/**
 * `stat` is left out, so saving a form does not send it; the enable and disable calls are there
 * for that.
 */
const TERMS_FIELDS = ['name', 'type', 'days', 'rmk', 'owner'] satisfies (keyof Terms)[];

@Injectable({ providedIn: 'root' })
export class TermsService extends ActionService {
  createTerms = (terms: Terms) =>
    this.ask('mny/createTerms.action', asOutcome, fields('terms', terms, TERMS_FIELDS));

  /**
   * Adds `termsId` to the fields of a new record, since the action must know which one to change.
   */
  updateTerms = (terms: Terms) =>
    this.ask(
      'mny/updateTerms.action',
      asOutcome,
      fields('terms', terms, ['termsId', ...TERMS_FIELDS]),
    );

  getTermsById = (termsId: Id) => this.ask('mny/getTermsById.action', asRecord(Terms), { termsId });

  /**
   * Only these three criteria are sent; a `name` that is set on `terms` does not filter.
   */
  getCompanyTermsList = (terms: Terms) =>
    this.ask(
      'mny/getTermsList.action',
      asList(Terms),
      fields('terms', terms, ['type', 'stat', 'owner']),
    );

  enableTermsList = (termsIdList: Ids) =>
    this.ask('mny/enableTermsList.action', asMessage, { termsIdList });
  disableTermsList = (termsIdList: Ids) =>
    this.ask('mny/disableTermsList.action', asMessage, { termsIdList });
  deleteTermsList = (termsIdList: Ids) =>
    this.ask('mny/deleteTermsListByStat.action', asMessage, { termsIdList });

  /** The due date of an invoice that is dated `dueDate`. */
  getDueDateByTermsId = (termsId: Id, dueDate: string) =>
    this.ask('mny/getDueDateByTermsId.action', asText, { termsId, dueDate });
}
