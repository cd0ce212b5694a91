// What a staff member's `citizenship` and `race` may be.

export const CITIZENSHIPS = [
  { code: 'Singaporean', text: 'Citizen' },
  { code: 'Permanent Resident', text: 'Permanent Resident' },
  { code: 'Foreigner', text: 'Foreigner' },
];

export const RACES = [
  { code: 'Chinese', text: 'Chinese' },
  { code: 'Malay', text: 'Malay' },
  { code: 'Indian', text: 'Indian' },
  { code: 'Eurasian', text: 'Eurasian' },
  { code: 'Others', text: 'Others' },
];
