import { noResponse, scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import {
  WinemakerDetailEventFetch,
  WinemakerDetailEventFollow,
} from './events/bloc_winemaker_detail_event';
import { FollowedMakers } from './winemaker/followed_makers';
import { WinemakerDetailBloc } from './winemaker_detail_bloc';

afterEach(() => void jest.useRealTimers());

const makerResponse = (iFollowThisMaker: boolean) => ({
  data: { maker: { firstName: 'Ana', urlString: 'ana', iFollowThisMaker } },
});

async function loadedBloc(responses: Record<string, ResponseOrHandler>) {
  const backEnd = scriptedBackEnd({ 'GET winemaker/ana': makerResponse(false), ...responses });
  const bloc = new WinemakerDetailBloc();
  await statesAfter(bloc, new WinemakerDetailEventFetch('ana', false));
  return { ...backEnd, bloc, toggle: FollowedMakers.instance().toggleFor('ana') };
}

const followCall = 'GET buddy/follow/winemaker/ana';

test.each<[string, Record<string, ResponseOrHandler>, boolean]>([
  ['accepted', { [followCall]: {} }, true],
  ['refused', { [followCall]: { status: 404 } }, false],
  ['unreadable response', { [followCall]: { body: '<html>' } }, false],
  ['response lost', { [followCall]: noResponse }, false],
])(
  'shows whether the customer follows a winemaker after a request to follow with this result: %s',
  async (_, responses, isFollowed) => {
    const { bloc, toggle } = await loadedBloc(responses);
    jest.useFakeTimers();
    await statesAfter(bloc, new WinemakerDetailEventFollow(bloc.maker.value!, true));
    expect(toggle).toMatchObject({ shown: isFollowed, isSaving: false });
    expect(bloc.maker.value?.firstName).toBe('Ana');
  },
);

test('shows a winemaker as followed if the back end has saved that, but its response was lost', async () => {
  const { responses, bloc, toggle } = await loadedBloc({ [followCall]: noResponse });
  responses['GET winemaker/ana'] = makerResponse(true);
  await statesAfter(bloc, new WinemakerDetailEventFollow(bloc.maker.value!, true));
  expect(toggle.shown).toBe(true);
});

test('follows a winemaker on "Retry", even if their page was closed', async () => {
  const { responses, bloc, toggle } = await loadedBloc({ [followCall]: noResponse });
  const follow = new WinemakerDetailEventFollow(bloc.maker.value!, true);
  jest.useFakeTimers();
  await statesAfter(bloc, follow);
  bloc.dispose();
  responses[followCall] = {};
  await statesAfter(bloc, follow);
  expect(toggle.shown).toBe(true);
});

test('ignores a stale response from before the customer followed the winemaker', async () => {
  let release = () => {};
  const { responses, bloc, calls, toggle } = await loadedBloc({ [followCall]: {} });
  responses['GET winemaker/ana'] = async () => {
    await new Promise<void>((resolve) => (release = resolve));
    return makerResponse(false);
  };
  const previousPage = new WinemakerDetailBloc();
  await statesAfter(previousPage, new WinemakerDetailEventFetch('ana', false));
  const follow = new WinemakerDetailEventFollow(bloc.maker.value!, true);
  bloc.emitEvent(follow);
  // The second tap of a double tap: the first request is still in flight.
  await statesAfter(bloc, follow);
  release();
  await settled();
  expect(previousPage.maker.value).toBeDefined();
  expect(toggle.shown).toBe(true);
  expect(calls.filter((each) => each === followCall)).toHaveLength(1);
});
