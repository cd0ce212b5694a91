import { NgComponentOutlet } from '@angular/common';
import { Directive, inject } from '@angular/core';
import { dataOf, replaceRefusal, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { getDayFromDB } from '@app/core/util/data-converter';
import { fields, Id, Params } from '@app/core/util/fields';
import { UserService } from '@app/crm/service/user-service';
import { Rmk } from '@app/erp/entity/rmk';
import { typeLabel } from '@app/erp/entity/type-labels';
import { RmkService } from '@app/erp/service/rmk-service';
import { UserLocalService } from '@app/erp/service/user-local-service';
import { AddressLinePipe } from '@app/erp/util/pipes';
import { CONTRACT_TYPES, RentalAgreement } from '@app/oas/entity/rental-agreement';
import { RentalRelService } from '@app/oas/service/rental-rel-service';
import { TransAuditService } from '@app/oms/service/trans-audit-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Loader } from '@screens/base/loading/loader';
import { DraftPage } from '@screens/base/page/draft-page';
import { SharedRecord } from '@screens/base/page/shared-record';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { contactParams, SiteContacts } from '../site-contacts';
import { AgreementKind, DayField, Days, ItemsComponent } from './agreement-kind';

/** The imports of the components that share `agreement-form.html`. */
export const agreementFormKit = [
  AddressLinePipe,
  DetailLine,
  DocumentAlbum,
  DraftBar,
  NgComponentOutlet,
  formKit,
  kit,
] as const;

const TERMS = [
  'kind',
  'billCycle',
  'rentalPeriod',
  'termDays',
  'mnyDeposit',
  'a3ToA4',
  'a3ToA4Color',
  'rmk',
  'operator',
  'auditor',
] as const;

/**
 * The form of a rental quotation or contract. Lines and photos are stored as they are entered;
 * everything else goes with Save or Submit.
 */
@Directive()
export abstract class AgreementForm<T extends RentalAgreement & Days> extends DraftPage<T> {
  protected readonly siteContacts = inject(SiteContacts);
  private readonly rentalRelService = inject(RentalRelService);
  private readonly transAuditService = inject(TransAuditService);
  private readonly userService = inject(UserService);
  private readonly userLocalService = inject(UserLocalService);
  private readonly rmkService = inject(RmkService);

  protected abstract readonly kind: AgreementKind<T>;
  protected abstract readonly title: string;
  /** The days that stand above the terms, and those below the deposit. */
  protected abstract readonly days: DayField<T>[];
  protected readonly period: DayField<T>[] = [];
  protected abstract readonly items: ItemsComponent<T>;
  /** The record with which the screen was opened. */
  protected abstract get given(): Partial<T>;
  /** A form without these two only shows the customer and the contact. */
  protected gotoSelectCustomer?(record: T): Promise<void>;
  protected gotoSelectCustomerContact?(record: T): Promise<void>;

  currContact = new TransfAddr();
  memo = new Rmk();
  /** What is posted together. */
  private readonly shared = {
    record: new SharedRecord(() => this.readRecord()),
    contact: new SharedRecord(() =>
      dataOf(this.siteContacts.read(this.kind.codes.contact, this.id)),
    ),
    memo: new SharedRecord(() =>
      dataOf(this.rmkService.getRmkByAttr({ owner: this.id, type: this.kind.codes.memo })),
    ),
  };
  /** Their names. The ids that are posted stand in the record. */
  protected readonly currOperate = new Loader(() =>
    this.userLocalService.getFullName(this.record?.operator),
  );
  protected readonly currAuditor = new Loader(() =>
    this.userLocalService.getFullName(this.record?.auditor),
  );
  protected readonly contractTypes = CONTRACT_TYPES.map((code) => ({
    code,
    text: typeLabel('rentalContract', code),
  }));

  protected get id(): Id {
    return this.kind.idOf(this.given);
  }

  /** Contact, memo, operator and auditor are posted with the head, so they load with it. */
  protected async read(): Reply<T> {
    const { record, contact, memo } = this.shared;
    [this.currContact, this.memo] = await Promise.all([contact.open(), memo.open()]);
    return success(await record.open());
  }

  protected override async onLoaded(): Promise<void> {
    await Promise.all([this.currOperate.load(), this.currAuditor.load()]);
  }

  /** What Save and Submit post. `alias` is the record's name in the form. */
  protected async allData(alias: 'rentalQuota' | 'rentalContract', edited: T): Promise<Params> {
    const { shared } = this;
    const [record, contact, memo] = await Promise.all([
      shared.record.merge(edited),
      shared.contact.merge(this.currContact),
      shared.memo.merge(this.memo),
    ]);
    const days = [...this.days, ...this.period].map(({ field }) => field);
    return {
      [`${alias}.${alias}Id`]: this.id,
      ...fields(alias, record, ['toId', 'custRef', ...days, ...TERMS]),
      'quotaRmk.rmk1': memo.rmk1,
      ...contactParams(contact),
    };
  }

  protected override mayHaveChanged(): boolean {
    return false;
  }

  protected isDraft({ statAudit }: T): boolean {
    return statAudit === StatusParam.COMMON_CREATING;
  }

  protected delete(): Reply {
    return this.kind.delete(this.given);
  }

  private async readRecord(): Promise<T> {
    const record = await dataOf(this.kind.read(this.given));
    const [operator, auditor] = await Promise.all([
      this.getCurrOperatorData(record),
      this.getCurrAuditorData(record),
    ]);
    for (const { field } of [...this.days, ...this.period]) {
      Object.assign(record, { [field]: getDayFromDB(record[field]) || today() });
    }
    return { ...record, operator, auditor };
  }

  /** The linked operator, else the user who made the document. */
  private async getCurrOperatorData({ userId = 0 }: T): Promise<number> {
    const query = { rentalId: this.id, type: this.kind.codes.operator };
    return (await dataOf(this.rentalRelService.getRentalRelByAttr(query)))?.relId ?? userId;
  }

  /** Whoever had the last step, else the approver of the user who made the document, else 0. */
  private async getCurrAuditorData({ userId }: T): Promise<number> {
    const { audit: type } = this.kind.codes;
    const asked = this.transAuditService.getTransAuditByAttr({ custId: this.id, type });
    const step = await dataOf(asked.then((result) => replaceRefusal(result, null)));
    if (step?.auditor) return step.auditor;
    const routing = this.userService.getAuditRelByAttr({
      'auditRel.frId': userId,
      'auditRel.type': type,
      'auditRel.owner': this.shareDataService.userSession.owner,
    });
    return (await dataOf(routing))?.toId ?? 0;
  }
}
