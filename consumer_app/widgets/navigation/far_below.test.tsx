import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { settle } from '../../testing/settle';
import { KeptPlace } from '../ui_library/page/kept_place';
import { AppNavigation } from './app_navigation';
import { farBelowDelay } from './far_below';

const wall = pageRoute('wall', async () => () => (
  <KeptPlace>
    <Text>Posts</Text>
  </KeptPlace>
));
const thread = pageRoute('thread', async () => () => <Text>Thread</Text>);

const posts = () => screen.queryByText('Posts', { includeHiddenElements: true });

const rest = () => settle(2 * farBelowDelay);

test('what is much goes while its page is far below, and is back before the page is', async () => {
  await render(<AppNavigation first={wall} />);
  await act(() => void rootNavigator.push(thread, {}));
  await rest();
  expect(posts()).toBeOnTheScreen();

  await act(() => void rootNavigator.push(thread, {}));
  await rest();
  expect(posts()).toBeNull();

  await act(() => void rootNavigator.pop());
  await settle();
  expect(posts()).toBeOnTheScreen();
});
