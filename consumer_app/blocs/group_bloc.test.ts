import { Group } from '../model/groups/group';
import { GroupSort } from '../model/groups/group_sort';
import { endLifetime } from '../shared/singletons';
import { noResponse, scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import {
  GroupEventFetch,
  GroupEventFetchList,
  GroupEventFetchSortOptions,
  GroupEventSetSortOption,
  GroupEventToggleSubscribeStatus,
} from './events/bloc_group_event';
import { GroupBloc } from './group_bloc';
import { JoinedGroups } from './groups/joined_groups';

afterEach(() => endLifetime('customer'));
afterEach(() => void jest.useRealTimers());

const list = 'GET groups/list';
const page = (urls: string[], totalPages = 1) => ({
  data: { totalPages, groups: [null, ...urls.map((urlString) => ({ urlString }))] },
});
const shown = ({ groups }: GroupBloc) => groups.items?.map(({ urlString }) => urlString);

/** Delays a response until `release` is called. */
function delay(response: ResponseOrHandler) {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  const delayedResponse: ResponseOrHandler = async (request) => {
    await released;
    return typeof response === 'function' ? response(request) : response;
  };
  return { delayedResponse, release: () => (release(), settled()) };
}

test.each<[string, ResponseOrHandler]>([
  ['succeeds', page(['old'], 2)],
  ['fails', noResponse],
])(
  'keeps the groups in the new sort order when a stale request for the previous order %s',
  async (_, staleResponse) => {
    const { delayedResponse, release } = delay(staleResponse);
    const { calls, reports } = scriptedBackEnd({
      [`${list}?page=1`]: delayedResponse,
      [`${list}?page=1&filterString=NAME`]: page(['ale', 'brie']),
    });
    const bloc = new GroupBloc();
    await statesAfter(bloc, new GroupEventFetchList());
    await statesAfter(bloc, new GroupEventSetSortOption(new GroupSort({ value: 'NAME' })));
    expect(shown(bloc)).toEqual(['ale', 'brie']);
    await release();
    expect(shown(bloc)).toEqual(['ale', 'brie']);
    expect(bloc.groups).toMatchObject({ hasMore: false, hasFailed: false });
    expect(calls).toHaveLength(2);
    expect(reports).toEqual([]);
  },
);

test('keeps the loaded groups when the next page fails to load, and can retry that page', async () => {
  const second = `${list}?page=2`;
  const { responses, calls } = scriptedBackEnd({
    [`${list}?page=1`]: page(['ale'], 2),
    [second]: { data: { groups: 'none' } },
    'GET groups/sortorders': noResponse,
  });
  const bloc = new GroupBloc();
  await statesAfter(bloc, new GroupEventFetchList());
  await statesAfter(bloc, new GroupEventFetchList());
  expect(bloc.groups.hasFailed).toBe(true);
  await statesAfter(bloc, new GroupEventFetchSortOptions());
  expect(shown(bloc)).toEqual(['ale']);

  // Since the first page was loaded, its last group has moved to the second page.
  responses[second] = page(['ale', 'brie'], 2);
  responses['GET groups/sortorders'] = { data: { sorts: [{ value: 'NAME' }] } };
  bloc.emitEvent(new GroupEventFetchList());
  await statesAfter(bloc, new GroupEventFetchList());
  expect(shown(bloc)).toEqual(['ale', 'brie']);
  expect(bloc.groups.hasMore).toBe(false);
  expect(bloc.sortOptions.value).toHaveLength(1);
  expect(calls.filter((call) => call === second)).toHaveLength(2);
});

const join = 'GET groups/ale/join';
const groupResponse = (iAmInThisGroup: boolean) => ({
  data: { group: { urlString: 'ale', iAmInThisGroup } },
});

test('ignores a tap to leave a group while the request to join it is in flight, even on another page', async () => {
  const { delayedResponse, release } = delay(groupResponse(false));
  const { calls } = scriptedBackEnd({ [join]: {}, 'GET groups/ale.json': delayedResponse });
  const [onCard, onPage] = [new GroupBloc(), new GroupBloc()];
  await statesAfter(onPage, new GroupEventFetch('ale'));
  const tap = new GroupEventToggleSubscribeStatus(new Group({ urlString: 'ale' }), true);
  onCard.emitEvent(tap);
  onPage.emitEvent(new GroupEventToggleSubscribeStatus(tap.group, false));
  await settled();
  await release();
  expect(onPage.group.value?.urlString).toBe('ale');
  expect(JoinedGroups.instance().toggleFor('ale').shown).toBe(true);
  expect(calls).toEqual(['GET groups/ale.json', join]);
});

test.each<[string, ResponseOrHandler, boolean, number]>([
  ['refused', { status: 404 }, false, 1],
  ['lost, but applied', noResponse, true, 0],
  ['lost and not applied', noResponse, false, 1],
])(
  'shows whether the customer has joined a group when the request to join is %s',
  async (_, response, isMember, errorCount) => {
    const { reports } = scriptedBackEnd({
      [join]: response,
      'GET groups/ale.json': groupResponse(isMember),
    });
    jest.useFakeTimers();
    const bloc = new GroupBloc();
    const group = new Group({ urlString: 'ale', iAmInThisGroup: false });
    await statesAfter(bloc, new GroupEventToggleSubscribeStatus(group, true));
    expect(JoinedGroups.instance().toggleFor('ale').shown).toBe(isMember);
    expect(reports).toHaveLength(errorCount);
  },
);
