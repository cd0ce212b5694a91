import { Type } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { AlbumType } from '@app/erp/service/attachment-service';
import { ContactCodes } from '../site-contacts';

/** What the list, the detail and the form of quotations, or of contracts, have in common. */
export interface AgreementKind<T> {
  statusKind: 'rentalQuota' | 'rentalContract';
  /** Whether the user may change such documents. */
  mayEdit: boolean;
  /** The type codes of what is stored beside the document. */
  codes: {
    audit: number;
    bookmark: number;
    memo: number;
    operator: number;
    album: AlbumType;
    contact: ContactCodes;
  };
  idOf(record: Partial<T>): Id;
  read(record: Partial<T>): Reply<T>;
  /** Succeeds if the document may be edited. */
  gotoEdit(record: T): Reply;
  /** `isNew` is for a draft that was made for this visit. */
  openForm(record: T, isNew?: boolean): Promise<void>;
  delete(record: Partial<T>): Reply;
}

/** The component that shows a document's lines, in its detail and in its form. */
export type ItemsComponent<T> = Type<{ agreement: T; readonly: boolean }>;

/** The days that a quotation or a contract has. */
export type Days = Partial<
  Record<'quotaDate' | 'expireDate' | 'contractDate' | 'startDate' | 'endDate', string>
>;

/** A day of the document, as a row of its detail or form. */
export interface DayField<T> {
  label: string;
  field: keyof Days & keyof T;
}
