import { POSTAL_FIELDS } from '@app/erp/entity/addr';

type Fields = Record<string, unknown>;

interface Opened {
  /** A copy of the record as it was stored. */
  stored: Fields;
  /** The names of the fields that the user has changed. They stay here when they are sent without an answer. */
  changed: Set<string>;
}

/**
 * The fields that belong together: if the user changes one, the others stay as the user saw them. They
 * are called alike in all records; a form names those that belong together only in its own.
 */
const GROUPS: string[][] = [
  POSTAL_FIELDS,
  // What is paid or deducted with a salary, and how much
  ['payItmId', 'mny'],
  // What is sold or rented, by which unit, and for how much
  [
    'rentalContractItmId',
    'prodId',
    'prodAttrId',
    'prodName',
    'prodBrand',
    'prodModel',
    'unit',
    'price',
    'price1',
    'mnyRent',
    'taxId',
    'taxName',
  ],
  // A currency and its rate
  ['curr', 'otherCurr', 'toCurr', 'toCurrRate'],
  // A period, or a day with its times
  ['bizDate', 'startDate', 'endBizDate', 'endDate'],
  // A staff member, and the name that is shown
  ['staffId', 'staffName'],
];

/**
 * What the user has changed in a record, and in the records inside it. Several people may edit one, each
 * in a form that posts all of it, so these changes alone are put on what is stored by then.
 */
export class UserChanges {
  private readonly opened = new WeakMap<object, Opened>();
  private readonly groups: string[][];

  constructor(...ownGroups: string[][]) {
    this.groups = [...GROUPS, ...ownGroups];
  }

  /** Takes the record as it is stored, before the form changes it. */
  open(record: object): void {
    this.opened.set(record, { stored: structuredClone({ ...record }), changed: new Set() });
    for (const part of Object.values(record)) if (isRecord(part)) this.open(part);
  }

  /** Notes fields that are stored before the record is saved. They are no changes any more. */
  keep<T extends object>(record: T, stored: Partial<T>): void {
    const opened = this.opened.get(record);
    if (!opened) return;
    Object.assign(opened.stored, stored);
    for (const name of Object.keys(stored)) opened.changed.delete(name);
  }

  /** The fields that the user has changed, as they stand. */
  of<T extends object>(record: T): Partial<T> {
    const { stored, changed } = this.opened.get(record)!;
    const isChanged = ([name, value]: [string, unknown]) =>
      changed.has(name) || !isSame(value, stored[name]);
    return Object.fromEntries(Object.entries(record).filter(isChanged)) as Partial<T>;
  }

  /**
   * Brings the form's record up to date. A record inside it that the user has chosen in place of the
   * loaded one counts whole, and so does a list.
   */
  merge(record: object, stored: object): void {
    const opened = this.opened.get(record);
    if (!opened) return;
    const edited = record as Fields;
    const present = stored as Fields;
    const { stored: former, changed } = opened;
    const names = new Set([...Object.keys(former), ...Object.keys(present)]);
    const parts = [...names].filter((name) => isRecord(edited[name]) && isRecord(present[name]));
    for (const name of parts) {
      this.merge(edited[name] as object, present[name] as object);
      names.delete(name);
    }
    for (const name of names) if (!isSame(edited[name], former[name])) changed.add(name);
    for (const group of this.groups) {
      if (group.some((name) => changed.has(name))) for (const name of group) changed.add(name);
    }
    for (const name of names) if (!changed.has(name)) edited[name] = present[name];
    opened.stored = structuredClone({ ...present });
  }
}

function isRecord(value: unknown): value is object {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function isSame(one: unknown, other: unknown): boolean {
  return one === other || JSON.stringify(one) === JSON.stringify(other);
}
