/** What can be chosen for a wine plan, each by its id. */
export const wineplanOptions = {
  sizes: [
    { id: 1, size: 6 },
    { id: 2, size: 12 },
    { id: 3, size: 18 },
  ],
  frequencies: [
    { id: 1, frequency: 1, friendlyName: 'Every month' },
    { id: 2, frequency: 2, friendlyName: 'Every two months' },
    { id: 3, frequency: 3, friendlyName: 'Every three months' },
  ],
  tiers: [
    { id: 1, name: 'EVERYDAY', friendlyName: 'Everyday' },
    { id: 2, name: 'SWEET', friendlyName: 'Sweet spot' },
    { id: 3, name: 'FINE', friendlyName: 'Fine' },
  ],
  types: [
    { id: 1, typeCode: 'MIXED', friendlyName: 'Mixed' },
    { id: 2, typeCode: 'RED', friendlyName: 'Reds' },
    { id: 3, typeCode: 'WHITE', friendlyName: 'Whites' },
  ],
};

/** The older kind of subscription. */
export interface WinePlan {
  sizeId: number;
  frequencyId: number;
  tierId: number;
  typeId: number;
  price: number;
  /** "p" before the case is sent, "a" while it can be changed, "x" once it cannot. */
  statusCode: 'p' | 'a' | 'x';
  /** In days from now. */
  dueIn: number;
}
