import { fans } from './fans.ts';
import { seedMakers } from './makers/all_makers.ts';

const urls = (items: readonly { urlString: string }[]) => items.map(({ urlString }) => urlString);

interface SeedFriends {
  people?: string[];
  makers?: string[];
}

/** People and winemakers whom each customer follows, by the customer's `urlString`. `seedOpinions` lists others. */
const followed: Record<string, SeedFriends> = {
  'margaret-pell': {
    people: [
      'emma-harding',
      'customer-66002',
      'hannah-birch',
      'cerys-blackwood-fitzgerald',
      ...urls(fans.slice(100, 145)),
    ],
    makers: urls(seedMakers.slice(0, 45)),
  },
  'hannah-birch': { people: ['emma-harding'] },
  'ravi-chandrasekaran': { people: ['emma-harding'] },
  'customer-66002': { people: ['emma-harding', 'margaret-pell'] },
};

/** Followers who aren't listed in `followed`, by the `urlString` of the customer whom they follow. */
const followers: Record<string, readonly string[]> = {
  'emma-harding': urls(fans.slice(0, 12)),
  'margaret-pell': urls(fans.slice(0, 61)),
};

/** Returns whom a customer follows according to `followed` and `followers`: paths such as "winemaker/marisol-vega". */
export function seedFollowed(customer: string): string[] {
  const { makers = [], people = [] } = followed[customer] ?? {};
  return [
    ...makers.map((maker) => `winemaker/${maker}`),
    ...people.map((person) => `customer/${person}`),
    ...Object.keys(followers)
      .filter((person) => followers[person]?.includes(customer))
      .map((person) => `customer/${person}`),
  ];
}
