/** A standard kind, on which a company bases one of its leave types or claim types. */
export interface StandardKind {
  /**
   * A number kept as text and unique only within its list: '3' is unpaid leave among the leave
   * kinds, but medical among the claims.
   */
  val1: string;
  /**
   * Also unique only within its list, as 'medical' and 'others' occur in both.
   */
  key: string;
  /** Its name, which is in the dictionaries. */
  text1: string;
}

/**
 * `val1` follows the position. Compared as text, '10' would sort before '2'.
 */
export const standardLeaveKinds: StandardKind[] = [
  { val1: '1', key: 'annual', text1: 'Annual Leave' },
  { val1: '2', key: 'medical', text1: 'Medical Leave' },
  { val1: '3', key: 'unpaid', text1: 'Unpaid Leave' },
  { val1: '4', key: 'childcare', text1: 'Childcare Leave' },
  { val1: '5', key: 'hospitalisation', text1: 'Hospitalisation Leave' },
  { val1: '6', key: 'maternity', text1: 'Maternity Leave' },
  { val1: '7', key: 'paternity', text1: 'Paternity Leave' },
  { val1: '8', key: 'marriage', text1: 'Marriage Leave' },
  { val1: '9', key: 'compassionate', text1: 'Compassionate Leave' },
  { val1: '10', key: 'others', text1: 'Others' },
];

/**
 * Here 'others' is fifth, not last as among the leave kinds, so find it by `key`, not by position.
 */
export const standardClaimKinds: StandardKind[] = [
  { val1: '1', key: 'transport', text1: 'Transport' },
  { val1: '2', key: 'meals', text1: 'Meals' },
  { val1: '3', key: 'medical', text1: 'Medical' },
  { val1: '4', key: 'accommodation', text1: 'Accommodation' },
  { val1: '5', key: 'others', text1: 'Others' },
  { val1: '6', key: 'entertainment', text1: 'Entertainment' },
  { val1: '7', key: 'training', text1: 'Training' },
  { val1: '8', key: 'supplies', text1: 'Office Supplies' },
];
