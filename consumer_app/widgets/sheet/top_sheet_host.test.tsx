import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { TopSheet } from './top_sheet';
import { TopSheetHost } from './top_sheet_host';
import { topBars } from './top_bars';
import { showVariableModalBottomSheet } from './variable_height_modal';

const page = (name: string) => pageRoute(name, async () => () => <Text>{name}</Text>);

const isShown = () => topBars.entries.some((entry) => entry.isShown);

test('keeps a confirmation bar visible above a sheet, but hides the bar when another page opens', async () => {
  await render(
    <>
      <AppNavigation first={page('Wine')} />
      <TopSheetHost />
    </>,
  );
  await settle();
  const confirmation = new TopSheet();
  confirmation.buildBar(<Text>Added</Text>);
  await act(() => confirmation.updateBar());
  await act(() => void showVariableModalBottomSheet(() => <Text>Lists</Text>));
  await settle();
  expect(isShown()).toBe(true);

  await act(() => void rootNavigator.push(page('Winemaker'), {}));
  await settle();
  expect(isShown()).toBe(false);
});
