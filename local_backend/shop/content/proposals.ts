import type { CustomerState } from '../customer_state.ts';
import { itemObject, textPage } from './content_page.ts';
import type { ContentPage } from './content_page.ts';

interface Proposal {
  /** The `urlString` of the proposed item. */
  item: string;
  headlineText: string;
  subText: string;
  savingText?: string;
  isApp?: 'false';
}

/** The item that the shop proposes at the checkout, by the `urlString` of an item that is already in the basket. */
const proposals: Record<string, Proposal> = {
  'wine-film': {
    item: 'wine-many-prices',
    headlineText: 'One more for the cook?',
    subText: 'It travels in the same box, so the only thing that gets heavier is the box.',
  },
  'wine-magnum': {
    item: 'case-3-pack',
    headlineText: 'Three for the table',
    subText:
      'Whoever buys a magnum is expecting friends. These three keep them busy while it breathes, and what nobody opens keeps until the next time.',
    savingText: 'SAVE a third on all three bottles',
  },
  'wine-no-score': {
    item: 'wine-sold-out',
    headlineText: 'Quick, before it goes',
    subText: 'It went.',
  },
  'wine-one-price': {
    item: 'wine-liked',
    headlineText: 'Only on our website',
    subText: 'A bottle with every browser.',
    isApp: 'false',
  },
};

export function proposalFor(customer: CustomerState): ContentPage {
  const { basket } = customer;
  const [proposal] = basket.items().flatMap(({ urlString }) => proposals[urlString] ?? []);
  const product = proposal && basket.catalogue.byUrl(proposal.item);
  if (!product) return { objects: [] };
  const { item: _, ...proposalTexts } = proposal;
  return {
    objects: [
      { ...itemObject(product, customer), name: 'upsellProduct' },
      ...textPage(proposalTexts).objects,
    ],
  };
}
