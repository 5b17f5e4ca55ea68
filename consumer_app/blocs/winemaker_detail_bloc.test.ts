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

const makerIs = (iFollowThisMaker: boolean) => ({
  data: { maker: { firstName: 'Ana', urlString: 'ana', iFollowThisMaker } },
});

async function loadedBloc(answers: Record<string, ResponseOrHandler>) {
  const backEnd = scriptedBackEnd({ 'GET winemaker/ana': makerIs(false), ...answers });
  const bloc = new WinemakerDetailBloc();
  await statesAfter(bloc, new WinemakerDetailEventFetch('ana', false));
  return { ...backEnd, bloc, choice: FollowedMakers.instance().toggleFor('ana') };
}

const call = 'GET buddy/follow/winemaker/ana';

test.each<[string, Record<string, ResponseOrHandler>, boolean]>([
  ['accepted', { [call]: {} }, true],
  ['refused', { [call]: { status: 404 } }, false],
  ['unreadable response', { [call]: { body: '<html>' } }, false],
  ['response lost', { [call]: noResponse }, false],
])(
  'shows whether the customer follows a winemaker after a request to follow with this result: %s',
  async (_, answers, isFollowed) => {
    const { bloc, choice } = await loadedBloc(answers);
    jest.useFakeTimers();
    await statesAfter(bloc, new WinemakerDetailEventFollow(bloc.maker.value!, true));
    expect(choice).toMatchObject({ shown: isFollowed, isSaving: false });
    expect(bloc.maker.value?.firstName).toBe('Ana');
  },
);

test('shows a winemaker as followed if the back end has saved that, but its response was lost', async () => {
  const { answers, bloc, choice } = await loadedBloc({ [call]: noResponse });
  answers['GET winemaker/ana'] = makerIs(true);
  await statesAfter(bloc, new WinemakerDetailEventFollow(bloc.maker.value!, true));
  expect(choice.shown).toBe(true);
});

test('follows a winemaker on "Retry", even if their page was closed', async () => {
  const { answers, bloc, choice } = await loadedBloc({ [call]: noResponse });
  const follow = new WinemakerDetailEventFollow(bloc.maker.value!, true);
  jest.useFakeTimers();
  await statesAfter(bloc, follow);
  bloc.dispose();
  answers[call] = {};
  await statesAfter(bloc, follow);
  expect(choice.shown).toBe(true);
});

test('still shows that the customer follows a winemaker when a stale response arrives', async () => {
  let release = () => {};
  const { answers, bloc, calls, choice } = await loadedBloc({ [call]: {} });
  answers['GET winemaker/ana'] = async () => {
    await new Promise<void>((resolve) => (release = resolve));
    return makerIs(false);
  };
  const behind = new WinemakerDetailBloc();
  await statesAfter(behind, new WinemakerDetailEventFetch('ana', false));
  const follow = new WinemakerDetailEventFollow(bloc.maker.value!, true);
  bloc.emitEvent(follow);
  // The second tap of a double tap: the first request is still in flight.
  await statesAfter(bloc, follow);
  release();
  await settled();
  expect(behind.maker.value).toBeDefined();
  expect(choice.shown).toBe(true);
  expect(calls.filter((each) => each === call)).toHaveLength(1);
});
