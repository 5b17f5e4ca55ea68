import { installErrorHandler } from '../shared/error_reporter';
import { noResponse, scriptedBackEnd } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { FriendsEventFetch, FriendsEventFetchType } from './events/bloc_friends_event';
import { GroupEventFetch } from './events/bloc_group_event';
import { PublicProfileEventFetch } from './events/bloc_public_profile_event';
import { WinemakerDetailEventFetch } from './events/bloc_winemaker_detail_event';
import { FriendsBloc } from './friends_bloc';
import { GroupBloc } from './group_bloc';
import { PublicProfileBloc } from './public_profile_bloc';
import { WinemakerDetailBloc } from './winemaker_detail_bloc';

class Load extends BlocEvent {
  constructor(
    readonly name: string,
    readonly response: Promise<string>,
  ) {
    super();
  }
}

class LoadingBloc extends BlocEventStateBase<Load, string> {
  readonly snapshots: (string | undefined)[] = [];

  protected async *eventHandler({ name, response }: Load, currentState: string | undefined) {
    this.snapshots.push(currentState);
    yield `${name} begins`;
    yield await response;
  }

  protected override failureState = () => 'failed';
}

function createResponse() {
  let respond!: (text: string) => void;
  const response = new Promise<string>((resolve) => (respond = resolve));
  return { respond, response };
}

test('runs event handlers concurrently, each with the state that was current when it started', async () => {
  const bloc = new LoadingBloc('initial');
  const slow = createResponse();
  const states: (string | undefined)[] = [];
  bloc.state.subscribe(() => states.push(bloc.state.latest));

  bloc.emitEvent(new Load('slow', slow.response));
  bloc.emitEvent(new Load('quick', Promise.resolve('quick reply')));
  expect(states).toEqual([]);
  await settled();
  slow.respond('slow reply');
  await settled();

  expect(states).toEqual(['slow begins', 'quick begins', 'quick reply', 'slow reply']);
  expect(bloc.snapshots).toEqual(['initial', 'initial']);
  expect(bloc.currentState).toBe('slow reply');
});

test('reports an error in a handler, and publishes the failure state', async () => {
  const reported: unknown[] = [];
  installErrorHandler((error) => reported.push(error));
  const error = new Error('broken');
  const states = await statesAfter(new LoadingBloc(), new Load('one', Promise.reject(error)));
  expect(states).toEqual(['one begins', 'failed']);
  expect(reported).toEqual([error]);
});

test('reports an error in a listener, and still publishes every state to the other listeners', async () => {
  const reported: unknown[] = [];
  installErrorHandler((error) => reported.push(error));
  const bloc = new LoadingBloc();
  const error = new Error('broken view');
  bloc.state.subscribe(() => {
    throw error;
  });
  const states = await statesAfter(bloc, new Load('one', Promise.resolve('reply')));
  expect(states).toEqual(['one begins', 'reply']);
  expect(reported).toEqual([error, error]);
});

test("ignores the events and new states of a disposed bloc, and doesn't log the fields of the events", async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  const bloc = new LoadingBloc();
  const { respond, response } = createResponse();
  bloc.emitEvent(new Load('secret', response));
  await settled();
  bloc.dispose();
  respond('too late');
  bloc.emitEvent(new Load('secret', response));
  await settled();

  expect(bloc.state.latest).toBe('secret begins');
  const lines = log.mock.calls.flat().join('\n');
  expect(lines).toContain('Bloc has been disposed but an event was called against it: Load');
  expect(lines).toContain('LoadingBloc has been disposed and ignores Load');
  expect(lines).not.toContain('secret');
});

function loadAndClose<E>(bloc: { begin(event: E): void; dispose(): void }, load: E): void {
  bloc.begin(load);
  bloc.dispose();
}

// These blocs still handle changes after their page was closed. But a load that fails then must not be reported.
test.each([
  [
    'friends',
    () =>
      loadAndClose(
        new FriendsBloc(),
        new FriendsEventFetch(FriendsEventFetchType.CustomersIFollow),
      ),
  ],
  ['a group', () => loadAndClose(new GroupBloc(), new GroupEventFetch('sunday-roast'))],
  ['a profile', () => loadAndClose(new PublicProfileBloc(), new PublicProfileEventFetch('ana'))],
  [
    'a winemaker',
    () => loadAndClose(new WinemakerDetailBloc(), new WinemakerDetailEventFetch('ana', false)),
  ],
])("doesn't report a failed load after the page of %s was closed", async (_, openAndClose) => {
  const { calls, reports } = scriptedBackEnd({}, { send: noResponse });
  openAndClose();
  await settled();
  expect([calls.length, reports]).toEqual([1, []]);
});
