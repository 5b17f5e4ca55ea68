import { compareScrolling, compareTyping } from './long_list.ts';
import { withIsolatedView } from './with_isolated_view.ts';

const many = 5000;
const few = 10;
const letters = 'samantha smith';

/** Measures searching thousands of contacts, and scrolling through them. */
export const benchContacts = (): Promise<void> =>
  withIsolatedView({ name: 'contacts' }, async (openPage) => {
    const open = (count: number, extraQuery = '') =>
      openPage(`contacts=${count}&searched=${encodeURIComponent(letters)}${extraQuery}`, (page) =>
        page.getByText(`${letters} 0`, { exact: true }).waitFor(),
      );
    const [shortList, longList, plainList] = [
      await open(few),
      await open(many),
      await open(many, '&bare'),
    ];

    const field = { hint: 'Search contacts', letters };
    await compareTyping(
      'CPU time of each letter typed to search contacts',
      field,
      [`${few} contacts`, shortList],
      [`${many} contacts`, longList],
    );
    await longList.page.getByPlaceholder(field.hint).fill('');
    await compareScrolling(`${many} contacts`, plainList, ['the contacts', longList]);
  });
