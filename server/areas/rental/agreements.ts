import { StatusParam } from '@app/core/entity/status-param';
import { isRentalDeleteable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { RentalRel } from '@app/oas/entity/rental-rel';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkMonthCount } from '@server/channel/period';
import { refuse } from '@server/channel/refusal';
import { getDocument, readDocument, stepsOf, writableDocument } from '@server/documents/access';
import { editDocument, setListedStatus, submitDocument } from '@server/documents/changes';
import { Document } from '@server/documents/kind';
import { savePostedMemo } from '@server/documents/memo';
import { approversOf } from '@server/documents/steps';
import { audits } from '@server/documents/tables';
import { Table } from '@server/store/table';
import { savePostedContact } from './site-contact';
import { Agreement, contracts, rentalQuotas } from './tables';

const { COMMON_CREATING, COMMON_CREATE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

export const operatorActions: Area = signedIn({ getRentalRelByAttr });

/** What differs between the forms of a quotation and a contract. */
interface FormRules<R> {
  /** The fields of the head that the form changes. */
  head(call: Call, record: R): Partial<R>;
  /** Refuses to submit one that is incomplete. */
  check(call: Call, record: R): void;
}

/** The actions that quotations and contracts have alike. Each checks the document's rights. */
export function agreementActions<R extends Agreement>(table: Table<R>, rules: FormRules<R>) {
  const saveAll =
    (isSubmitting: boolean): Action =>
    (call) => {
      const id = call.id(table);
      const change = isSubmitting ? submitDocument : editDocument;
      change(call, table, id, (record) => {
        const { auditor, ...head } = rules.head(call, record);
        const stat = begun(record.stat);
        const statAudit = isSubmitting ? begun(record.statAudit) : record.statAudit;
        call.store.update(table, id, { ...head, stat, statAudit } as Partial<R>);
        const document = getDocument(call.store, table, id);
        saveExtras(call, document);
        checkHead(document.record);
        if (!isSubmitting) return;
        checkMonthCount(document.record.billCycle);
        checkMonthCount(document.record.rentalPeriod);
        rules.check(call, document.record);
        nameAuditor(call, document, auditor);
      });
      // From here on the step says who approves, also once it is assigned to another.
      call.store.update(table, id, { auditor: 0 } as Partial<R>);
      return isSubmitting ? 'Submitted' : 'Save successfully';
    };

  return {
    read: (call) => readDocument(call, table, call.id(table)).record,
    gotoEdit: (call) => {
      const { kind, record } = writableDocument(call, table, call.number(table.key));
      return kind.isEditable(record) ? 'Done' : refuse('This can no longer be changed');
    },
    save: saveAll(false),
    submit: saveAll(true),
    disable: setListedStatus(table, COMMON_UNACTIVE, (stat) => stat === COMMON_CREATE),
    remove: setListedStatus(table, COMMON_DELETE, isRentalDeleteable),
  } satisfies Record<string, Action>;
}

function begun(stat: number): number {
  return stat === COMMON_CREATING ? COMMON_CREATE : stat;
}

/** The forms of contracts call the memo "quotaRmk" too. */
function saveExtras<R extends object>(call: Call, { kind, id: owner }: Document<R>): void {
  savePostedMemo(call, { type: kind.memo!, owner }, 'quotaRmk');
  savePostedContact(call, { type: kind.addresses![0], owner });
}

/** Lists show a document by these two, so it isn't even saved without them. */
function checkHead({ toId, custRef }: Agreement): void {
  if (!toId) refuse('Please select the customer');
  if (!custRef.trim()) refuse('Please enter the reference');
}

/**
 * Has the step go to the auditor whom the form names. It offers no choice: one who had a step before
 * is only shown, and the next step goes to whoever is set by now.
 */
function nameAuditor<R extends Agreement>(
  call: Call,
  document: Document<R>,
  auditor?: number,
): void {
  if (!auditor || call.store.count(audits, { ...stepsOf(document), auditor })) return;
  if (!approversOf(call, document.kind.approval!.type).includes(auditor)) {
    refuse('The auditor does not have the right to approve this');
  }
  call.store.update(document.kind.table, document.id, { auditor } as Partial<R>);
}

/** The operator is stored with the quotation or contract, so the link has no id of its own. */
function getRentalRelByAttr(call: Call): RentalRel {
  const { RENTALREL_T_QUOTA_OPERATOR: ofQuota, RENTALREL_T_CONTRACT_OPERATOR: ofContract } =
    TypeParam;
  const rentalId = call.number('rentalRel.rentalId');
  const type = call.field('rentalRel.type', [ofQuota, ofContract]) || refuse('This was not found');
  const { record } =
    type === ofQuota
      ? readDocument(call, rentalQuotas, rentalId)
      : readDocument(call, contracts, rentalId);
  return { rentalId, type, relId: record.operator || refuse('No Data') };
}

/** Refuses a machine line, a product or a device without a name or a quantity. */
export function checkItem({ prodName = '', qtyProd }: { prodName?: string; qtyProd?: number }) {
  if (!prodName.trim()) refuse('Please enter the name');
  if (!qtyProd) refuse('Please enter the quantity');
}
