import { act, render } from '@testing-library/react-native';
import { WallPostEventFetchReplies } from '../../blocs/events/bloc_wall_post_event';
import { WallPostState } from '../../blocs/states/bloc_wall_post_state';
import { WallPostBloc } from '../../blocs/wall_post_bloc';
import { HttpService } from '../../services/http_service';
import { cancelEvents, recordOrigin } from '../../shared/event_origin';
import { scriptedBackEnd } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { snackBarQueue } from '../ui_library/messages/snack_bar_queue';
import { WallPostEventListener } from './wall_post_event_listener';

/** Returns the queued messages, and removes them. */
function messages(): string[] {
  const texts: string[] = [];
  for (let entry = snackBarQueue.current(); entry; entry = snackBarQueue.current()) {
    texts.push(entry.message);
    snackBarQueue.remove(entry.id);
  }
  return texts;
}

async function wallWithThread() {
  const bloc = new WallPostBloc();
  const reloads: string[] = [];
  const view = (hasThread: boolean) => (
    <>
      <WallPostEventListener bloc={bloc} onReload={() => reloads.push('wall')}>
        {null}
      </WallPostEventListener>
      {hasThread && (
        <WallPostEventListener bloc={bloc} onReload={() => reloads.push('thread')} isThread>
          {null}
        </WallPostEventListener>
      )}
    </>
  );
  const { rerender } = await render(view(true));
  const publish = async (outcome: ConstructorParameters<typeof WallPostState>[0]) => {
    await act(async () => bloc.state.publish(new WallPostState(outcome)));
    await settle();
    return { texts: messages(), reloads: reloads.splice(0) };
  };
  return { publish, closeThread: () => rerender(view(false)) };
}

test('shows each message about a post once, whether or not a thread is open on top of the wall', async () => {
  const { closeThread, publish } = await wallWithThread();
  const reply = { replySubmitted: true };
  expect(await publish(reply)).toEqual({ texts: ['Reply posted'], reloads: ['thread'] });
  const post = { postSubmitted: true };
  expect(await publish(post)).toEqual({ texts: ['Comment posted'], reloads: ['wall'] });
  await closeThread();
  expect(await publish(reply)).toEqual({ texts: ['Reply posted'], reloads: [] });
  expect(await publish(post)).toEqual({ texts: ['Comment posted'], reloads: ['wall'] });
});

test.each([
  [{ reportSuccess: true }, ['Post reported']],
  [{ isUnsubscribed: true, postDeleted: true }, ['Unsubscribed from post', 'Post deleted']],
  [{ isUnsubscribed: false }, ['Subscribed to post']],
  [{ isPinned: true }, ['Post pinned']],
  [{ isPinned: false }, ['Post unpinned']],
  [{ isFavourite: true }, ['Post favourited']],
  [{ isFavourite: false }, ['Post unfavourited']],
  [{ postEdited: true }, ['Comment edited']],
  [{ isPosting: true }, []],
  [{ hasNetworkFailure: true }, []],
])('shows a message only after a successful action on a post: %j, %j', async (outcome, texts) => {
  const { publish } = await wallWithThread();
  expect(await publish(outcome)).toEqual({ texts, reloads: [] });
});

test('does not reload the wall if the session has expired and the customer has cancelled the password prompt', async () => {
  scriptedBackEnd({});
  const isExpired = jest.spyOn(HttpService.prototype, 'hasSessionExpired', 'get');
  const { publish } = await wallWithThread();
  const event = new WallPostEventFetchReplies(1);
  recordOrigin(event);
  cancelEvents();
  for (const hasExpired of [true, false]) {
    isExpired.mockReturnValue(hasExpired);
    const { reloads } = await publish({ event, postSubmitted: true });
    expect(reloads).toEqual(hasExpired ? [] : ['wall']);
  }
});
