/*
 * Checks the device lists, the detail screen and the button for a service order against a test
 * server. One device is installed up front and shared by the tests; those that need a variation
 * spread it into a new object, so the others are not affected.
 */
import { devices } from '@server/areas/rental/tables';
import { installDevice } from '@server/testing/devices';
import { demoUsers, open } from '@testing/open';
import { RentalDeviceDetail } from './rental-device-detail';
import { RentalDeviceMgt } from './rental-device-mgt';
import { RentalDeviceNeedService } from './rental-device-need-service';

const [joyce] = demoUsers('joyce');
/**
 * An end a century after the start keeps the contract running whenever the tests run.
 */
const period = { startDate: '2020-03-05', endDate: '2120-03-04' };
/**
 * The days of the contract are added by hand, since the detail screen reads them from the device
 * and not from the contract it loads.
 */
const device = {
  ...joyce.store.get(devices, installDevice(joyce, period))!,
  rentalContractStartDate: period.startDate,
  rentalContractEndDate: period.endDate,
};

it('lists a device with its contract among all devices and among those that are due', async () => {
  const row =
    /RC-TEST · Little Acorn School Mill Road 07 05-03-2020 ~ 04-03-2120 Confirmed Copier & Fax/;
  expect((await open(RentalDeviceMgt, { as: 'joyce' })).text()).toMatch(row);
  expect((await open(RentalDeviceNeedService, { as: 'joyce' })).text()).toMatch(row);
});

it('shows a device with its site, and starts a service order for it', async () => {
  const { text, fixture, waitForReplies, navigation } = await open(RentalDeviceDetail, {
    as: 'joyce',
    params: { currRentalContractInstallItm: device },
  });
  expect(text()).toContain('RC-TEST 05-03-2020 ~ 04-03-2120 Confirmed Contact Ann Lim');
  // The click only starts the request. The push follows once the draft has arrived, hence the
  // wait.
  fixture.nativeElement.querySelector('footer-bar ion-button').click();
  await waitForReplies();
  expect(navigation.push).toHaveBeenCalledWith('RentalServiceCreate', {
    currRentalService: expect.objectContaining({ toName: 'Little Acorn School' }),
    isNew: true,
  });
});

it('shows a device as approved while a change of its contract deletes it and ends sooner', async () => {
  // The end is a year later than that of the stored contract. Finding 2121 on the screen and not
  // 2120 proves that the period comes from the device.
  const approved = {
    contactName: 'Ann Lim',
    contactAddrVal: 'Mill Road 07',
    rentalContractEndDate: '2121-03-04',
  };
  // The changed id stands for a device that the contract no longer holds, so contact and address
  // have to come from the device too.
  const currRentalContractInstallItm = {
    ...device,
    ...approved,
    rentalContractInstallItmId: 987654,
  };
  const params = { currRentalContractInstallItm };
  const { text } = await open(RentalDeviceDetail, { as: 'joyce', params });
  expect(text()).toMatch(/05-03-2020 ~ 04-03-2121 .* Contact Ann Lim .* Address Mill Road 07/);
});

it('shows no period for a device without a contract', async () => {
  const days = { rentalContractStartDate: '', rentalContractEndDate: '' };
  // With the contract id 0 the screen loads neither a contract nor a contact. The labels then
  // follow each other with no values in between.
  const params = { currRentalContractInstallItm: { ...device, ...days, rentalContractId: 0 } };
  const { text } = await open(RentalDeviceDetail, { as: 'joyce', params });
  expect(text()).toContain('Contract Ref. Contact Contact Tel Address');
});
