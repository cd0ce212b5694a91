/*
 * Opens the two enquiry screens as a demo user on enquiries that are first received into the
 * server's store, then checks the text, the navigation and the dialogs. The first test follows the
 * list from its status filter to the pull-down that clears it. The second takes one enquiry
 * through cancel, reopen, service creation and close to a refused delete, so each step needs the
 * status that the one before it left.
 */
import { receiveEnquiry } from '@server/areas/rental/enquiries';
import { enquiries } from '@server/areas/rental/tables';
import { installDevice } from '@server/testing/devices';
import { demoUsers, open } from '@testing/open';
import { RentalServiceEnquiryDetail } from './rental-service-enquiry-detail';
import { RentalServiceEnquiryMgt } from './rental-service-enquiry-mgt';

const [joyce] = demoUsers('joyce');
const { store } = joyce;

/**
 * Each call installs a device and receives a new enquiry for it, so the first test can hold two
 * enquiries and tell them apart by ref.
 */
const receive = () => receiveEnquiry(store, installDevice(joyce), 'Paper jams');

it('lists only the pending enquiries until the list is pulled down', async () => {
  const [pending, cancelled] = [receive(), receive()];
  joyce.do('rental/cancelRentalServiceEnquiryList', { enquiryIdList: cancelled.enquiryId });
  const { screen, text, waitForReplies } = await open(RentalServiceEnquiryMgt, {
    as: 'joyce',
    params: { currRentalServiceEnquiry: pending },
  });
  expect(text()).toContain(pending.ref);
  expect(text()).not.toContain(cancelled.ref);
  await screen.refreshRentalServiceEnquiryList();
  await waitForReplies();
  expect(text()).toContain(cancelled.ref);
});

it('offers the steps of each status', async () => {
  const params = { currRentalServiceEnquiry: receive() };
  const { screen, text, waitForReplies, dialogs, navigation } = await open(
    RentalServiceEnquiryDetail,
    { as: 'joyce', params },
  );
  // The step is already running when it is passed in. The page is loaded again after it, so the
  // text shows the stored status, and the pattern cuts everything up to the last " Engineer",
  // which leaves the button labels.
  const buttonsAfter = async (step: Promise<void>) => {
    await step;
    await screen.load();
    await waitForReplies();
    return text().replace(/.* Engineer ?/, '');
  };
  expect(await buttonsAfter(screen.cancalCurrRentalServiceEnquiry())).toBe('Reopen Delete');
  expect(await buttonsAfter(screen.reopenCurrRentalServiceEnquiry())).toBe(
    'As Service Cancel Close Delete',
  );
  expect(await buttonsAfter(screen.createRentalServiceByRentalServiceEnquiry())).toBe('Close');
  expect(navigation.push).toHaveBeenCalledWith(
    'RentalServiceCreate',
    expect.objectContaining({ isNew: true }),
  );
  expect(await buttonsAfter(screen.closeCurrRentalServiceEnquiry())).toBe('');

  await screen.showDeleteCurrCurrRentalServiceEnquiry();
  expect(dialogs.confirm).toHaveBeenCalledWith('Do you want to delete?');
  expect(dialogs.alertError).toHaveBeenCalledWith('This can no longer be changed');
  // The delete was confirmed and still refused, so the record must remain in the store.
  expect(store.get(enquiries, params.currRentalServiceEnquiry.enquiryId)?.stat).toBe(90);
});
