export const countries = [
  { id: 1, name: 'Ireland' },
  { id: 2, name: 'Isle of Man' },
  { id: 3, name: 'United Kingdom' },
];

/** The counties that a new address can have: the code used in addresses, then the name shown to customers. */
export const counties = [
  ['Avon', 'Avon (Bristol)'],
  ['Cornwall', 'Cornwall'],
  ['County Durham', 'County Durham'],
  ['Devon', 'Devon'],
  ['Glamorgan', 'Glamorgan'],
  ['Gloucestershire', 'Gloucestershire'],
  ['Greater London', 'Greater London'],
  ['Highland', 'Highland'],
  ['Lanarkshire', 'Lanarkshire (Glasgow)'],
  ['Midlothian', 'Midlothian (Edinburgh)'],
  ['Norfolk', 'Norfolk'],
  ['North Yorkshire', 'North Yorkshire'],
  ['Northumberland', 'Northumberland'],
  ['Somerset', 'Somerset'],
  ['Suffolk', 'Suffolk'],
  ['Tyne and Wear', 'Tyne and Wear'],
  ['West Yorkshire', 'West Yorkshire'],
].map(([stateCode = '', stateName = '']) => ({ stateCode, stateName }));
