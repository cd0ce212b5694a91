import { NgComponentOutlet } from '@angular/common';
import { Directive, inject } from '@angular/core';
import { dataOf, refusal, replaceRefusal, Reply, success } from '@app/core/entity/result';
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
import { Loader } from '@screens/base/loading/loader';
import { DraftPage, SUBMITTED } from '@screens/base/page/draft-page';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { contactParams, CustomerSite, SiteContacts } from '../site-contacts';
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

/** All that Save and Submit send. */
export interface AgreementDraft<T> {
  agreement: T;
  site: CustomerSite;
  memo: Rmk;
}

/**
 * The form of a rental quotation or contract. Lines and photos are stored as they are entered;
 * everything else goes with Save or Submit.
 */
@Directive()
export abstract class AgreementForm<T extends RentalAgreement & Days> extends DraftPage<
  AgreementDraft<T>
> {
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
  protected gotoSelectCustomer?(draft: AgreementDraft<T>): Promise<void>;
  protected gotoSelectCustomerContact?(draft: AgreementDraft<T>): Promise<void>;

  /** Their names. The ids that are posted stand in the record. */
  protected readonly currOperate = new Loader(() =>
    this.userLocalService.getFullName(this.record?.agreement.operator),
  );
  protected readonly currAuditor = new Loader(() =>
    this.userLocalService.getFullName(this.record?.agreement.auditor),
  );
  protected readonly contractTypes = CONTRACT_TYPES.map((code) => ({
    code,
    text: typeLabel('rentalContract', code),
  }));

  protected get id(): Id {
    return this.kind.idOf(this.given);
  }

  protected async read(): Reply<AgreementDraft<T>> {
    const { contact: contactCodes, memo: type } = this.kind.codes;
    const [agreement, contact, memo] = await Promise.all([
      this.readAgreement(),
      dataOf(this.siteContacts.read(contactCodes, this.id)),
      dataOf(this.rmkService.getRmkByAttr({ owner: this.id, type })),
    ]);
    const { toId, toName } = agreement;
    return success({ agreement, site: { toId, toName, contact }, memo });
  }

  protected override async onLoaded(): Promise<void> {
    await Promise.all([this.currOperate.load(), this.currAuditor.load()]);
  }

  /** What Save and Submit post. `alias` is the record's name in the form. */
  protected allData(
    alias: 'rentalQuota' | 'rentalContract',
    { agreement, site, memo }: AgreementDraft<T>,
  ): Params {
    const days = [...this.days, ...this.period].map(({ field }) => field);
    return {
      [`${alias}.${alias}Id`]: this.id,
      [`${alias}.toId`]: site.toId,
      ...fields(alias, agreement, ['custRef', ...days, ...TERMS]),
      'quotaRmk.rmk1': memo.rmk1,
      ...contactParams(site.contact),
    };
  }

  /** A change withdraws the approval, also where a contract stays in force meanwhile. */
  protected isSubmitted({ agreement }: AgreementDraft<T>): boolean {
    return agreement.statAudit !== StatusParam.COMMON_CREATING;
  }

  protected async delete(): Reply {
    const { statAudit } = await dataOf(this.kind.read(this.given));
    if (statAudit !== StatusParam.COMMON_CREATING) return refusal(SUBMITTED);
    return this.kind.delete(this.given);
  }

  private async readAgreement(): Promise<T> {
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
