import { sections } from './layout.ts';

/** The website's static pages by path: the title, and the HTML below it. */
export const textPages: Readonly<Record<string, readonly [title: string, content: string]>> = {
  '': [
    'Wine from people, not factories',
    `<p>Our members pay a little in advance each month. Independent winemakers make wine with it that
they could not have made alone, and our members drink it for less.</p>
<p><a href="/offers">See what is on offer this week</a> or <a href="/tastingnotes">learn to write a
tasting note</a> that your friends will believe.</p>`,
  ],

  help: [
    'Help & FAQs',
    sections(
      [
        'Where is my wine?',
        'Most cases arrive within three working days. We mail you a link to follow the van on the morning that it leaves.',
      ],
      [
        'I did not like a wine',
        'Then you do not pay for it. Tell us which one in the app, and the money is in your account on the same day.',
      ],
      [
        'A bottle is broken',
        'We are sorry. Keep yourself away from the glass, send us a photo, and a new bottle leaves on the next van.',
      ],
      [
        'Can I change my order?',
        'Until six in the evening, yes. After that it is in the hands of people who are very quick with tape.',
      ],
      [
        'Do I have to be at home?',
        'Somebody over 18 has to take the wine in. A neighbour will do, or one of the shops that keep parcels for you.',
      ],
    ),
  ],

  terms: [
    'Terms and conditions',
    sections(
      ['Who we are', 'We sell wine to people over 18 who live in the United Kingdom.'],
      [
        'Prices',
        'Every price includes VAT and duty. Members pay the lower of the two that you see, from their first payment on.',
      ],
      [
        'Delivery',
        'The wine is yours, and the risk with it, once somebody at your address has taken it in.',
      ],
      [
        'Your money back',
        'You can send back any bottle that is still closed within 14 days. For one that you opened and did not like, our promise holds: you do not pay for it.',
      ],
      [
        'Membership',
        'The monthly payment stays your money. You can spend it on wine or ask for it back at any time, without a reason.',
      ],
      [
        'Stelvo',
        'We put each new vintage of a wine aside for you and tell you before it leaves. Until then you can change the number of bottles, skip this vintage, or end the arrangement.',
        'stelvo',
      ],
      [
        'Changes',
        'When we change these terms we write to you a month before. If you do not like the new ones, you can leave with all your money.',
      ],
    ),
  ],

  tastingnotes: [
    'How to write a tasting note',
    sections(
      ['Look', 'Pale or deep, and that is enough. Nobody has ever bought a wine for its legs.'],
      ['Smell', 'Write down the first thing that comes to mind, even if it is your uncle’s shed.'],
      ['Taste', 'Say whether you would buy it again. Everything else is decoration.'],
    ),
  ],

  'content/mobile-app/app-privacy.html': [
    'Privacy',
    sections(
      [
        'What we keep',
        'Your name, your addresses, what you bought and what you thought of it. Card numbers stay with the company that takes the payment.',
      ],
      [
        'Who sees it',
        'The winemakers read your reviews under your first name. The driver sees your address. That is all.',
      ],
      ['How long', 'Until you ask us to forget you. Invoices we must keep for six years.'],
    ),
  ],

  'content/mobile-app/app-terms.html': [
    'Terms of the app',
    sections(
      ['Your account', 'Keep your password to yourself. What is ordered with it is your order.'],
      [
        'What you write',
        'Be kind to winemakers who got up at four for you. We take down what is rude or untrue.',
      ],
    ),
  ],
};
