import { act, render, screen, userEvent } from '@testing-library/react-native';
import { useReducer } from 'react';
import { PagedList } from '../../../blocs/pieces/paged_list';
import type { Page } from '../../../blocs/pieces/paged_list';
import { scriptedBackEnd } from '../../../testing/back_end';
import { settle } from '../../../testing/settle';
import { AppText } from '../text/app_text';
import { LoadedList } from './loaded_list';

/** Each page is answered by the next entry: a page, or nothing when it fails. */
function Posts({ answers }: { answers: (Page<string, number> | undefined)[] }) {
  const [list] = useReducer((same) => same, new PagedList<string>(0));
  const [, update] = useReducer((count: number) => count + 1, 0);
  const load = async () => {
    for await (const _ of list.load(
      async () => answers.shift(),
      () => 0,
    ))
      update();
  };
  return (
    <LoadedList
      list={list}
      onLoad={load}
      renderItem={renderPost}
      keyOf={(post) => post}
      outline={<AppText onPress={load}>Outline</AppText>}
    />
  );
}

const renderPost = (post: string) => <AppText>{post}</AppText>;
const shown = (text: string | RegExp) => screen.queryByText(text) !== null;
const failure = /tap to refresh/i;

async function open(...answers: (Page<string, number> | undefined)[]) {
  scriptedBackEnd({});
  await render(<Posts answers={answers} />);
  await act(async () => void (await userEvent.press(screen.getByText('Outline'))));
  await settle();
}

test('loads on by itself, keeps its rows when a page fails, and tries again after a tap', async () => {
  await open({ items: ['first'], next: 1 }, undefined, { items: ['second'] });
  expect([shown('first'), shown('second'), shown(failure)]).toEqual([true, false, true]);
  await userEvent.press(screen.getByText(failure));
  await settle();
  expect([shown('first'), shown('second'), shown(failure)]).toEqual([true, true, false]);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('says so when the first page fails, and when there is nothing', async () => {
  await open(undefined, { items: [] });
  await userEvent.press(screen.getByText(failure));
  await settle();
  expect([shown('No results'), shown(failure), shown('Outline')]).toEqual([true, false, false]);
});
