/*
 * Fills the demo with service visits and enquiries for the devices of the demo contracts, which
 * have to exist beforehand. Two users share the work: the office opens, assigns and closes a
 * service order, while the engineer accepts it, adds a part and submits the reading. Orders are
 * left at different steps on purpose, and their times are set back after the actions have run.
 */
import { today } from '@app/core/entity/today';
import { Prod } from '@app/pms/entity/prod';
import { prods } from '@server/areas/products/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { receiveEnquiry } from './enquiries';
import { devices, ServiceOrder, serviceOrders } from './tables';

const REPAIR = 2;
const MAINTENANCE = 6;

const daysAgo = (days: number) => dayAfter(today(), -days);

/**
 * Two closed visits, one that waits to be closed and one that waits for its engineer. One enquiry
 * is pending, and the devices that weren't read in the last month are due.
 */
export function addServiceOrders(user: DemoUsers): void {
  const [office, engineer] = [user('joyce'), user('hafiz')];
  const { store } = office;
  // The order of the devices matters: the first contract has one site with a colour copier and the
  // second has two with mono copiers. A change to the order of those deals or sites would give the
  // readings to other machines.
  const [colour, mono, secondMono] = store
    .find(devices)
    .map((device) => device.rentalContractInstallItmId);

  // The older visit comes first, as the meters only count up: black goes from 4210 here to 8935 a
  // month later.
  close(
    office,
    visit(office, engineer, colour, 64, { qtyBlack: 4210, qtyColor: 1180 }, 'Black Toner'),
  );
  close(
    office,
    visit(office, engineer, colour, 34, { qtyBlack: 8935, qtyColor: 2460 }, 'Drum Unit'),
  );
  // Without `close`, the visit stays submitted. A mono copier has no colour reading.
  visit(office, engineer, mono, 2, { qtyBlack: 6120 }, 'Feed Roller');

  // Nothing is made of this enquiry, so it stays pending. The next one becomes a service order
  // that is assigned but not accepted by its engineer.
  receiveEnquiry(store, colour, 'Colour pages have streaks', `${daysAgo(1)} 16:20`);
  const { enquiryId } = receiveEnquiry(store, secondMono, 'Tray 2 jams', `${daysAgo(1)} 09:05`);
  const { rentalServiceId } = office.do('rental/createRentalServiceByRentalServiceEnquiry', {
    rentalServiceEnquiry: { enquiryId },
  }) as ServiceOrder;
  office.do('rental/assigningRentalServiceAllData', {
    rentalService: { rentalServiceId, kind: REPAIR, engineer: engineer.user },
  });
}

/** A routine visit that the engineer has submitted, with a reading and one part. Gives its id. */
function visit(
  office: DemoUser,
  engineer: DemoUser,
  deviceId: number,
  days: number,
  meters: object,
  part: string,
): number {
  const { store } = office;
  const day = daysAgo(days);
  const { rentalServiceId } = office.do('rental/createRentalServiceByContractInstallItm', {
    rentalContractInstallItm: { rentalContractInstallItmId: deviceId },
  }) as ServiceOrder;
  const rentalService = { rentalServiceId, kind: MAINTENANCE, engineer: engineer.user };
  // The same details are sent twice: the office assigns the order, then the engineer accepts it.
  office.do('rental/assigningRentalServiceAllData', { rentalService });
  engineer.do('rental/assignedRentalServiceAllData', { rentalService });
  const { prodId } = store.first(prods, { name: part })!;
  // The price of the part is taken from the product's sales offer, tax included, rather than
  // written down here.
  const offer = engineer.do('prod/getProdByAttrWithInvtForSales', { prod: { prodId } }) as Prod;
  engineer.do('rental/createRentalServiceItmProd', {
    rentalServiceItm: { rentalServiceId, prodId, qtyProd: 1, price: offer.priceHasTax },
  });
  // The times agree with each other: an order at 09:00 and a response of 75 minutes give the
  // arrival at 10:15.
  engineer.do('rental/submitRentalServiceAllData', {
    rentalService: {
      rentalServiceId,
      serviceDate: day,
      orderDate: `${day} 09:00`,
      respMins: 75,
      arriveDate: `${day} 10:15`,
      leaveDate: `${day} 11:00`,
      kindDesc: 'Monthly reading and check',
      processDesc: `Cleaned the paper path and replaced the ${part.toLowerCase()}`,
      afterDesc: 'Test pages are fine',
    },
    rentalServiceDevice: meters,
  });
  office.backdate(serviceOrders, rentalServiceId, `${day} 11:00`);
  return rentalServiceId;
}

function close(office: DemoUser, rentalServiceId: number): void {
  office.do('rental/doneRentalServiceAllData', { rentalService: { rentalServiceId } });
  // The leaving time is read back from the stored order, so the closed visit is dated to the end
  // of the visit and not to the moment when the demo is built.
  const { leaveDate } = office.store.get(serviceOrders, rentalServiceId)!;
  office.backdate(serviceOrders, rentalServiceId, leaveDate);
}
