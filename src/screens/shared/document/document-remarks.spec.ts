import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { refusal, Result, success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { beginSale } from '@server/testing/orders';
import { demoUsers, open } from '@testing/open';
import { DocumentRemarks } from './document-remarks';

@Component({
  imports: [DocumentRemarks],
  template: `<document-remarks message="Urgent" [type]="type" [owner]="orderId" />`,
})
class Order {
  readonly type = TypeParam.RMK_T_TRANS;
  orderId = beginSale(demoUsers('mei')[0]);
}

it('drops a reply about an earlier document', async () => {
  const { screen, waitForReplies, text } = await open(Order, { as: 'mei' });
  const replies: ((result: Result<Rmk>) => void)[] = [];
  vi.spyOn(TestBed.inject(RmkService), 'getRmkByAttr').mockImplementation(
    () => new Promise((resolve) => replies.push(resolve)),
  );
  screen.orderId = 8;
  await waitForReplies();
  screen.orderId = 9;
  await waitForReplies();
  replies[1](success({ rmk1: 'of 9' }));
  replies[0](success({ rmk1: 'of 8' }));
  await waitForReplies();
  expect(text()).toBe('Your message Urgent Memo of 9');
});

it('asks only once when a memo that was shown can no longer be read', async () => {
  const { fixture, waitForReplies, text } = await open(Order, { as: 'mei' });
  const read = vi
    .spyOn(TestBed.inject(RmkService), 'getRmkByAttr')
    .mockImplementation(() => Promise.resolve(refusal('Closed')));
  const { componentInstance: remarks } = fixture.debugElement.query(By.directive(DocumentRemarks));
  await (remarks as DocumentRemarks).load();
  await waitForReplies();
  expect(text()).toContain('Closed Try Again');
  expect(read).toHaveBeenCalledTimes(1);
});
