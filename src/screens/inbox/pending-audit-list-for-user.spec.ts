/*
 * Checks that the waiting steps can be narrowed, that a step opens its document, and that the
 * filter answers with the codes of steps.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { open, openNamed } from '@testing/open';
import { PendingAuditListForUser } from './pending-audit-list-for-user';

const { AUDITREL_T_QUOTATION, AUDITREL_T_LEAVE } = TypeParam;

it('narrows the waiting steps to a kind, and opens a quotation from its step', async () => {
  const { screen, fixture, navigation, text, waitForReplies } = await open(
    PendingAuditListForUser,
    { as: 'mei' },
  );
  const element = fixture.nativeElement as HTMLElement;
  const all = screen.rows!;
  const quotations = all.filter(({ type }) => type === AUDITREL_T_QUOTATION);
  // The mocked modal answers as if the user had chosen `kind`.
  const filter = async (kind?: number) => {
    navigation.modal.mockResolvedValue(kind);
    element.querySelector<HTMLElement>('icon-button')!.click();
    await waitForReplies();
    return screen.rows;
  };

  expect(await filter(AUDITREL_T_LEAVE)).toEqual(
    all.filter(({ type }) => type === AUDITREL_T_LEAVE),
  );
  // Going from Leave back to all shows that each choice starts from the whole list, not from the
  // narrowed one.
  expect(await filter(0)).toEqual(all);
  expect(await filter(AUDITREL_T_QUOTATION)).toEqual(quotations);
  // A dismissed filter must keep the last choice. The list is narrowed at this point, so a reset
  // would be noticed.
  expect(await filter(undefined)).toEqual(quotations);

  const [{ custId: prodTransId, custRef, custName }] = quotations;
  expect(text()).toContain(`Quotation: ${custRef} ${custName}`);
  element.querySelector('ion-item')!.click();
  expect(navigation.push).toHaveBeenCalledExactlyOnceWith('OrderDetail', { prodTransId });
});

// 'Leave' stands in both lists of kinds, so its code tells which one the name opens.
it("has a filter that answers the step's kind, not the notice's", async () => {
  const { fixture, navigation } = await openNamed('AuditFilter', { as: 'mei' });
  const buttons = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-button');
  [...buttons].find(({ textContent }) => textContent.trim() === 'Leave')!.click();
  expect(navigation.close).toHaveBeenCalledExactlyOnceWith(AUDITREL_T_LEAVE);
});
