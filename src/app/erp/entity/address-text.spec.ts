/*
 * Pins down how addresses are written as text. The first table runs each address through three
 * writers: a block with line breaks, a single line, and a compact form. The second covers the form
 * for paper, whose order and separators depend on the address's country, and the last test covers
 * a contact. The fixtures are spread into variants, so a change to one shifts several expected
 * texts.
 */
import * as address from './address-text';

describe('addresses', () => {
  // Level and unit are joined by a hyphen, "05-12"; the variant without a level expects the unit
  // alone, "12".
  const singapore = {
    country: 'Singapore',
    countryFullName: 'Singapore',
    blockNo: '12',
    stName: "St Andrew's Road",
    levl: '05',
    unitNo: '12',
    postalCode: '178957',
  };
  // The parts run from the region down to the street, and the block gives each its own line. When
  // region and city are both "上海市", the name is expected once.
  const china = {
    country: 'CN',
    countryFullName: 'China',
    region: '广东省',
    city: '深圳市',
    line1: '',
    line2: '深南大道1号',
    postalCode: '518000',
  };
  // Keeps "China" as its full name, yet the single line and the compact form are expected to be
  // just "518000": an undefined `country` counts as no country, whatever the full name says.
  const noCountry = { ...china, country: undefined };

  it.each([
    {
      name: 'Singapore',
      addr: singapore,
      block: "12 St Andrew's Road 05-12\n178957 Singapore",
      line: "12 St Andrew's Road 05-12 178957",
      short: "12St Andrew's Road05-12,Singapore 178957",
    },
    {
      name: 'Singapore without a level, and a full name that says otherwise',
      addr: { ...singapore, country: 'sg', countryFullName: 'China', levl: '' },
      block: "12 St Andrew's Road 12\n178957 China",
      line: "12 St Andrew's Road 12 178957",
      short: "12St Andrew's Road12,China 178957",
    },
    {
      name: 'China, by its full name',
      addr: { ...china, country: 'US' },
      block: '广东省\n深圳市\n深南大道1号\n518000',
      line: '广东省 深圳市 深南大道1号 518000',
      short: '广东省深圳市深南大道1号 518000',
    },
    {
      name: 'another country, with an empty code',
      addr: {
        country: '',
        countryFullName: 'Malaysia',
        city: 'Johor Bahru',
        line2: '1 Jalan Trus',
      },
      block: 'Johor Bahru\n1 Jalan Trus\nMalaysia',
      line: 'Johor Bahru 1 Jalan Trus',
      short: 'Johor Bahru1 Jalan Trus',
    },
    {
      name: 'a city that is its own region',
      addr: { ...china, region: '上海市', city: '上海市' },
      block: '上海市\n深南大道1号\n518000',
      line: '上海市 深南大道1号 518000',
      short: '上海市深南大道1号 518000',
    },
    { name: 'no country', addr: noCountry, block: '', line: '518000', short: '518000' },
    { name: 'no address', addr: undefined, block: '', line: '', short: '' },
  ])('writes an address of $name', ({ addr, block, line, short }) => {
    // The three writers treat the country differently. For Singapore the block and the compact
    // form name it and the single line doesn't; for Malaysia the block alone does. The code can
    // also lose to the full name: "US" with "China" is written the Chinese way, while "sg" with
    // "China" keeps the Singapore layout and prints "China".
    expect(address.getAddrData(addr)).toBe(block);
    expect(address.getAddrDataInLine(addr)).toBe(line);
    expect(address.getCNAddrVal(addr)).toBe(short);
  });

  // Both CN addresses have the same code but opposite orders: the one in Chinese starts with the
  // region, the one in Latin letters with the road, set off by commas. A postal code follows the
  // region without a comma, as in "Bali 80571".
  it.each([
    [singapore, "12 St Andrew's Road 05-12 178957"],
    [china, '广东省 深圳市 深南大道1号 518000'],
    [
      { country: 'CN', region: 'Guangdong', city: 'Shenzhen', line1: '1 Shennan Road' },
      '1 Shennan Road, Shenzhen, Guangdong',
    ],
    [
      { country: 'ID', region: 'Riau', city: 'Batam', line1: 'Jl. Raya 5', line2: 'Blok B' },
      'Jl. Raya 5, Blok B, Batam, Riau',
    ],
    [
      { country: 'ID', region: 'Bali', city: 'Ubud', line1: 'Jl. Hanoman 8', postalCode: '80571' },
      'Jl. Hanoman 8, Ubud, Bali 80571',
    ],
    [undefined, ''],
  ])("writes %j on paper by its own country's habit", (addr, line) => {
    expect(address.getAddrOnPaper(addr)).toBe(line);
  });

  // The company and the telephone number each get a line of their own.
  it('writes the contact of an address', () => {
    const contact = { company: 'Tan & Co', contact: '', tel: '6123 4567' };
    expect(address.getTransfAddrData(contact)).toBe('Tan & Co\n6123 4567');
  });
});
