import { SystemParam } from '../entity/system-param';
import * as convert from './data-converter';
import { isEmpty } from './validation';

type Case = [operation: keyof typeof convert, args: unknown[], expected: unknown];

function check(cases: Case[]) {
  it.each(cases)('%s of %j is %j', (operation, args, expected) => {
    const run = convert[operation] as (...args: unknown[]) => unknown;
    expect(run(...args)).toEqual(expected);
  });
}

describe('isEmpty', () => {
  it.each([null, undefined, '', [], 0, false])('is true for %j', (value) => {
    expect(isEmpty(value)).toBe(true);
  });

  it.each([' ', '0', 5, [0], true])('is false for %j', (value) => {
    expect(isEmpty(value)).toBe(false);
  });
});

describe('periods', () => {
  afterEach(() => vi.useRealTimers());

  it.each([
    ['2024-01-15', 'getThisMonStartEndDate', '2024-01-01', '2024-01-15'],
    ['2024-07-01', 'getThisQuarterStartEndDate', '2024-07-01', '2024-07-01'],
    ['2024-06-30', 'getThisQuarterStartEndDate', '2024-04-01', '2024-06-30'],
    ['2024-12-31', 'getThisYearStartEndDate', '2024-01-01', '2024-12-31'],
    ['2024-03-31', 'getLastMonStartEndDate', '2024-02-01', '2024-02-29'],
    ['2024-01-15', 'getLastMonStartEndDate', '2023-12-01', '2023-12-31'],
    ['2024-02-29', 'getLastQuarterStartEndDate', '2023-10-01', '2023-12-31'],
    ['2024-05-31', 'getLastQuarterStartEndDate', '2024-01-01', '2024-03-31'],
    ['2024-12-31', 'getLastQuarterStartEndDate', '2024-07-01', '2024-09-30'],
    ['2024-02-29', 'getLastYearStartEndDate', '2023-01-01', '2023-12-31'],
  ] as const)('on %s, %s is %s to %s', (today, operation, start, end) => {
    for (const time of ['00:00', '23:59']) {
      vi.setSystemTime(new Date(`${today}T${time}`));
      expect(convert[operation]()).toEqual([start, end]);
      expect(convert.getCurrDate()).toBe(today);
    }
  });
});

describe('days and times', () => {
  check([
    ['getStringDateOffDays', ['2024-02-28', -1], '2024-02-29'],
    ['getStringDateOffDays', ['2024-03-01 23:30:00', 1], '2024-02-29'],
    ['getStringDateOffDays', ['2024-03-01 23:30', 1, 'DD-MM-YYYY HH:mm'], '29-02-2024 23:30'],
    ['getStringDateOffDays', [undefined, 1], ''],
    ['getMonthOffMonth', ['2023-11', 3], '2024-01'],
    ['getMonthOffMonth', ['2023-11', 1], '2023-11'],
    ['getMonthOffMonth', ['2023-11', 0], '2023-10'],
    ['getMonthOffMonth', ['', 3], ''],
    ['getMonthFromDB', ['2024-02-28 10:15:59'], '2024-02'],
    ['getMonthFromDB', ['2024-02-28'], ''],
    ['getTimeFromDB', ['2024-02-28 10:15:59'], ' 10:15:59'],
    ['getTimeWithoutSecondFromDB', ['2024-02-28 10:15:59'], '10:15'],
    ['getTimeWithoutSecondFromDB', ['10:15:59'], '10:15'],
    ['getTimeWithoutSecondFromDB', ['10:15'], ''],
    ['getTimeWithoutSecondFromDB', ['2024-02-28'], ''],
    ['getDateTimeWithoutSecondFromDB', ['2024-02-28 10:15:59'], '2024-02-28 10:15'],
    ['setPageDateTimeWithoutSecondFromDB', ['2024-02-28 10:15:59'], '2024-02-28T10:15'],
    ['getDateTimeFromPage', ['2024-02-28T10:15'], '2024-02-28 10:15'],
    ['getDateTimeFromPage', ['2024-02-28T10:15Z'], '2024-02-28 10:15'],
    ['getDisplayDayFromDB', ['2024-02-28 10:15:59'], '28-02-2024'],
    ['getDisplayDayFromDB', ['2024-02-28'], '28-02-2024'],
    ['getDisplayDayFromDB', [null], ''],
    ['getDateTimeFromDB', ['2024-02-28 10:15:59'], new Date(2024, 1, 28, 10, 15)],
    ['getDateFromDB', ['2024-02-28 10:15:59'], new Date(2024, 1, 28)],
    ['getDateFromDB', [''], undefined],
    ['getJSDateTimeFromDB', ['2024-02-28 10:15:59'], new Date(2024, 1, 28, 10, 15, 59)],
    ['getJSDateFromDB', ['2024-02-28 10:15:59'], new Date(Date.UTC(2024, 1, 28))],
  ]);
});

describe('numbers', () => {
  check([
    ['stringToInt', ['12.9'], 12],
    ['stringToInt', [' -3.7 kg'], -3],
    ['stringToInt', [1e-7], 0],
    ['stringToInt', ['kg'], 0],
    ['stringToInt', [undefined], 0],
    ['stringToIntArray', ['3,,5,'], [3, 5]],
    ['stringToIntArray', [null], []],
    ['stringToFloat', ['1,234,567.25 kg'], 1234567.25],
    ['stringToFloat', ['none'], 0],
    ['stringToFloat', [null], 0],
    ['reSetFloatVal', ['1,000.125'], 1000.13],
    ['reSetFloatVal', [-0.125], -0.12],
    ['reSetFloatVal', [1.005], 1],
    ['reSetFloatVal', [2.675], 2.68],
    ['reSetFloatVal', [''], NaN],
    ['reSetFloatVal2', [1.25, 1], 1.3],
    ['autoFloatToIntText', [-2.3], -3],
  ]);
});

describe('money', () => {
  check([
    ['formatMoney', [-1234.5, 0], '-1,235'],
    ['formatMoney', [2.5, 0], '3'],
    ['formatMoney', [0.125], '0.13'],
    ['formatMoney', [1.005], '1.00'],
    ['formatMoney', [-0.001], '-0.00'],
    ['formatMoney', [1234.5, 25], '1,234.50'],
    ['formatMoney', [1234.0625, 4], '1,234.0625'],
    ['floatToMoneyText', [999], '999.00'],
    ['floatToMoneyText', [1000000], '1,000,000.00'],
    ['floatToMoneyText', [-1234.567], '-1,234.57'],
    ['floatToMoneyText', ['1,000'], '1,000.00'],
    ['floatToMoneyText', [0.5 * 4.35], '2.18'],
    ['floatToMoneyText', [-0.125], '-0.13'],
    ['floatToMoneyText', [-0.004], '0.00'],
    ['floatToMoneyText', ['none'], '0.00'],
    ['floatToMoneyText', [undefined], '0.00'],
  ]);
});

describe('files and query texts', () => {
  const base = SystemParam.APP_ACTION;
  beforeEach(() => (SystemParam.APP_ACTION = 'https://server/app/'));
  afterEach(() => (SystemParam.APP_ACTION = base));

  check([
    ['getFileName', ['file:///photos/1.jpg'], '1.jpg'],
    ['getFileName', ['1.jpg'], '1.jpg'],
    ['getFileName', [undefined], 'file'],
    ['getFileUrl', ['/img/1.jpg'], 'https://server/app/img/1.jpg'],
    ['getFileUrl', ['img/1.jpg'], 'https://server/app/img/1.jpg'],
    ['getFileUrl', ['https://other/1.jpg'], 'https://other/1.jpg'],
    ['getJsonFromParams', ['pay?sum=1&name=a%20b&sum=2=3'], { sum: '2', name: 'a%20b' }],
    ['getJsonFromParams', ['sum=1&flag'], { sum: '1', flag: undefined }],
  ]);

  it.each([
    'img?id=1',
    '/img?id=1',
    '\\host/x?a=1',
    '\t/host/x?a=1',
    '\\\n/host/x?a=1',
    'https://host/x?',
  ])("gives a picture's address %j and the token to its own server alone", (path) => {
    SystemParam.APP_ACTION = '/';
    expect(new URL(convert.getPhotoUrl(path), 'https://server/').host).toBe('server');
  });
});
