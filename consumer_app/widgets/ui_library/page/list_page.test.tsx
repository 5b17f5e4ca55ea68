import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import { settle } from '../../../testing/settle';
import { GestureRoot } from '../../navigation/gesture_root';
import { AppText } from '../text/app_text';
import { ListPage } from './list_page';

test.each([
  ['refreshes when the customer pulls down a list at its top', 0, 1],
  ['does not refresh when the customer scrolls up in the middle of a list', 300, 0],
])('%s', async (_, y, refreshes) => {
  const onRefresh = jest.fn(async () => {});
  await render(
    <GestureRoot>
      <ListPage
        title="Wines"
        list={{ items: ['Rioja'], hasMore: false, hasFailed: false }}
        onLoad={() => {}}
        onRefresh={onRefresh}
        renderItem={(wine) => <AppText>{wine}</AppText>}
        keyOf={(wine) => wine}
        version={0}
        overrideProps={{ testID: 'list' }}
      />
    </GestureRoot>,
  );
  await settle();
  await fireEvent.scroll(screen.getByTestId('list'), {
    nativeEvent: { contentOffset: { x: 0, y } },
  });
  await act(async () => {
    createGestureController('list').begin();
    const pull = createGestureController('pull');
    pull.begin();
    pull.activate({ translationY: 8 });
    pull.update({ translationY: 800 });
    pull.end();
  });
  await settle();
  expect(onRefresh).toHaveBeenCalledTimes(refreshes);
});
