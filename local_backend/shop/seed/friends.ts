import { fans } from './fans.ts';
import { seedMakers } from './makers/all_makers.ts';

const urls = (items: readonly { urlString: string }[]) => items.map(({ urlString }) => urlString);

interface SeedFriends {
  people?: string[];
  makers?: string[];
}

/**
 * The people and winemakers whom a customer follows, by the customer's `urlString`. More of them are in `seedOpinions`.
 */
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

/** The `fans` who follow a customer, by the `urlString` of that customer. */
const followers: Record<string, readonly string[]> = {
  'emma-harding': urls(fans.slice(0, 12)),
  'margaret-pell': urls(fans.slice(0, 61)),
};

/**
 * Returns the customers and winemakers whom a customer follows, as paths such as "winemaker/marisol-vega". Leaves out
 * those in `seedOpinions`.
 */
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
