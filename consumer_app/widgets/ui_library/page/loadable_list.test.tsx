import { render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { BlocEvent, BlocEventStateBase } from '../../../blocs/bloc_event_state_base';
import { PagedList } from '../../../blocs/pieces/paged_list';
import type { Page } from '../../../blocs/pieces/paged_list';
import { useBlocState, useOwnedBloc } from '../../../shared/bloc_hooks';
import { scriptedBackEnd } from '../../../testing/back_end';
import { settle } from '../../../testing/settle';
import { GestureRoot } from '../../navigation/gesture_root';
import { SheetBody } from '../../sheet/sheet_body';
import { AppText } from '../text/app_text';
import { LoadableList } from './loadable_list';
import { ScrollPage } from './scroll_page';

type PageOrFailure = Page<string, number> | undefined;

class PostsEventFetch extends BlocEvent {}

/** Loads `pages`, one after the other. `undefined` simulates a failure. */
class PostsBloc extends BlocEventStateBase<PostsEventFetch, object> {
  readonly posts = new PagedList<string>(0);

  constructor(private readonly pages: PageOrFailure[]) {
    super();
  }

  protected eventHandler() {
    return this.posts.load(
      async () => this.pages.shift(),
      () => ({}),
    );
  }
}

function Posts({ pages }: { pages: PageOrFailure[] }) {
  const bloc = useOwnedBloc(
    () => new PostsBloc(pages),
    () => new PostsEventFetch(),
  );
  const { version } = useBlocState(bloc);
  return (
    <LoadableList
      list={bloc.posts}
      onLoad={() => bloc.emitEvent(new PostsEventFetch())}
      renderItem={renderPost}
      keyOf={(post) => post}
      version={version}
      skeleton={<AppText>Outline</AppText>}
    />
  );
}

const renderPost = (post: string) => <AppText>{post}</AppText>;
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;
const failure = /tap to refresh/i;

async function open(...pages: PageOrFailure[]) {
  scriptedBackEnd({});
  await render(<Posts pages={pages} />);
  await settle();
}

test('keeps the rows of a list when its next page does not load, and retries that page after a tap on the error', async () => {
  await open({ items: ['first'], next: 1 }, undefined, { items: ['second'] });
  expect([isShown('first'), isShown('second'), isShown(failure)]).toEqual([true, false, true]);
  await userEvent.press(screen.getByText(failure));
  await settle();
  expect([isShown('first'), isShown('second'), isShown(failure)]).toEqual([true, true, false]);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('shows an error if the first page does not load, and "No results" if the first page is empty', async () => {
  await open(undefined, { items: [] });
  await userEvent.press(screen.getByText(failure));
  await settle();
  expect([isShown('No results'), isShown(failure), isShown('Outline')]).toEqual([
    true,
    false,
    false,
  ]);
});

test.each<[string, (posts: ReactElement) => ReactElement]>([
  ['page', (posts) => <ScrollPage title="Posts">{posts}</ScrollPage>],
  ['sheet', (posts) => <SheetBody maxHeight={400}>{posts}</SheetBody>],
])(
  'throws an error that suggests `ListPage` if the list is inside a %s that scrolls',
  async (_, wrap) => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    const view = <GestureRoot>{wrap(<Posts pages={[]} />)}</GestureRoot>;
    await expect(render(view)).rejects.toThrow(/Take a ListPage/);
  },
);
