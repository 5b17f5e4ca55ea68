import { preferences } from '../platform/preferences.fake';
import { scriptedBackEnd } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { signedIn, startSession } from '../testing/session';
import {
  RecentSearchEventAdd,
  RecentSearchEventClear,
  RecentSearchEventDelete,
  RecentSearchEventGet,
} from './events/bloc_recent_search_event';
import { RecentSearchBloc } from './recent_search_bloc';

beforeEach(() => preferences.reset());

const add = (text: string) => new RecentSearchEventAdd(text);
const searchesOf = async (bloc: RecentSearchBloc) =>
  (await statesAfter(bloc, new RecentSearchEventGet())).at(-1)?.searches;

test('lists the recent searches from latest to oldest, and each text once', async () => {
  scriptedBackEnd({});
  const bloc = RecentSearchBloc.instance();
  for (const text of ['rioja', ' malbec ', 'Rioja', '  ', 'rioja']) bloc.emitEvent(add(text));
  await settled();
  expect(bloc.state.latest?.searches).toEqual(['rioja', 'Rioja', 'malbec']);

  for (let number = 1; number <= 19; number++) bloc.emitEvent(add(`wine ${number}`));
  await settled();
  expect(bloc.state.latest?.searches).toHaveLength(20);
  expect(bloc.state.latest?.searches.at(-1)).toBe('rioja');

  const [after] = await statesAfter(bloc, new RecentSearchEventDelete('wine 19'));
  expect(after?.searches[0]).toBe('wine 18');
  const [empty] = await statesAfter(bloc, new RecentSearchEventClear());
  expect(empty?.searches).toEqual([]);
});

test('deletes the recent searches on sign-out, even if one is still being stored', async () => {
  const { session } = scriptedBackEnd({ 'POST login': signedIn('other') });
  await startSession(session, 'first');
  RecentSearchBloc.instance().emitEvent(add('a present for Daniel'));
  await settled();
  // Another search is still being stored when the customer signs out.
  RecentSearchBloc.instance().emitEvent(add('a card for Daniel'));
  await session.logout();
  await settled();
  await startSession(session, 'second');
  expect(await searchesOf(RecentSearchBloc.instance())).toEqual([]);
  expect(JSON.stringify([...preferences.entries])).not.toContain('Daniel');
});

test('returns no searches when the stored ones are invalid', async () => {
  scriptedBackEnd({});
  preferences.entries.set('recentSearches', '{"0":"rioja"}');
  expect(await searchesOf(new RecentSearchBloc())).toEqual([]);
});
