/*
 * Checks that the count behind the badges follows its server answers, whether they come late, are
 * refused or fail. Each test gets a fresh MessageBadge from setUp, chooses what the mocked
 * services answer, and calls load or clear. It then reads msgCount, or the calls that reached the
 * phone's badge and reminders.
 */
import { TestBed } from '@angular/core/testing';
import { FuncService } from '@app/cms/service/func-service';
import { AppBadge } from '@app/core/device/app-badge';
import { Notifications } from '@app/core/device/notifications';
import { refusal, Result, success } from '@app/core/entity/result';
import { RentalContractItmService } from '@app/oas/service/rental-contract-itm-service';
import { RentalServiceEnquiryService } from '@app/oas/service/rental-service-enquiry-service';
import { ActivityService } from './activity-service';
import { AUDIT_REMINDER, MessageBadge, TODO_REMINDER } from './message-badge';

/**
 * The flag is what the mocked FuncService answers, so it decides whether load asks for the two
 * rental counts as well.
 */
function setUp(rental: boolean) {
  // One object serves as all three services, which works because their method names differ.
  const answers = {
    getPendingAuditNotificationActivityList: vi.fn(),
    getNotificationActivityList: vi.fn(),
    getOwnerRentalContractInstallItmListForPendingReading: vi.fn(),
    getRentalServiceEnquiryListCount: vi.fn(),
  };
  const appBadge = { set: vi.fn() };
  const notifications = { cancel: vi.fn() };
  const services = [ActivityService, RentalContractItmService, RentalServiceEnquiryService];
  TestBed.configureTestingModule({
    providers: [
      ...services.map((service) => ({ provide: service, useValue: answers })),
      { provide: FuncService, useValue: { checkCurrWebSiteFuncByVal: () => rental } },
      { provide: AppBadge, useValue: appBadge },
      { provide: Notifications, useValue: notifications },
    ],
  });
  return { badge: TestBed.inject(MessageBadge), answers, appBadge, notifications };
}

it('counts everything that waits, whichever answer comes last', async () => {
  const { badge, answers, appBadge } = setUp(true);
  // The promise below runs its executor at once, so the real resolver is in place before load is
  // called.
  let answerLast: (result: Result<object>) => void = () => undefined;
  answers.getPendingAuditNotificationActivityList.mockResolvedValue(success([{}, {}]));
  answers.getNotificationActivityList.mockReturnValue(
    new Promise((resolve) => (answerLast = resolve)),
  );
  answers.getOwnerRentalContractInstallItmListForPendingReading.mockResolvedValue(success([{}]));
  answers.getRentalServiceEnquiryListCount.mockResolvedValue(success(2));
  const loaded = badge.load();
  // Two approvals, one device and two enquiries make 5 while the to-dos are still pending, so no
  // answer waits for another.
  await vi.waitFor(() => expect(badge.msgCount).toBe(5));
  answerLast(success([{}, {}, {}]));
  await loaded;
  expect(badge.msgCount).toBe(8);
  // load first sets the badge to 0, and each answer then sets the sum so far; the last one gives 5
  // + 3 = 8.
  expect(appBadge.set).toHaveBeenLastCalledWith(8);
});

it('forgets what is refused, and keeps what it has while the server is silent', async () => {
  const { badge, answers } = setUp(false);
  answers.getPendingAuditNotificationActivityList.mockResolvedValue(success([{}]));
  answers.getNotificationActivityList.mockResolvedValue(success([{}]));
  await badge.load();
  // The first load left one approval and one to-do. The refusal now empties the approvals, while
  // the rejected request leaves the to-do, so 1 remains.
  answers.getPendingAuditNotificationActivityList.mockResolvedValue(refusal('No Data'));
  answers.getNotificationActivityList.mockRejectedValue(new Error('offline'));
  await badge.load();
  expect(badge.msgCount).toBe(1);
  expect(answers.getRentalServiceEnquiryListCount).not.toHaveBeenCalled();
});

it('leaves nothing of the former user on the phone, but keeps the reminders at a start', async () => {
  const { badge, answers, appBadge, notifications } = setUp(false);
  // The count is still 0 here, as at a start of the app, so clear must not end reminders set by an
  // earlier run.
  badge.clear();
  expect(notifications.cancel).not.toHaveBeenCalled();
  answers.getPendingAuditNotificationActivityList.mockResolvedValue(success([{}]));
  answers.getNotificationActivityList.mockResolvedValue(success([{}]));
  await badge.load();
  badge.clear();
  expect(appBadge.set).toHaveBeenLastCalledWith(0);
  // Neither loaded list was empty, so both cancellations come from clear, the to-do reminder
  // first.
  expect(notifications.cancel.mock.calls).toEqual([[TODO_REMINDER], [AUDIT_REMINDER]]);
});
