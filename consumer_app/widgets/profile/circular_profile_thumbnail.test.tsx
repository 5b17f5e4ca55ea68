import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { ProviderContainer, ProviderScope } from '../../shared/provider_container';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { BackButton } from '../ui_library/page/custom_app_bar';
import { CircularProfileThumbnail } from './circular_profile_thumbnail';

const profile = pageRoute('profile', async () => CircularProfileThumbnail);
const pageAbove = pageRoute('above', async () => () => <BackButton />);

test('the second of two taps on "Back" neither opens the notifications below it nor closes them', async () => {
  const arrival = localShop();
  await settle();
  await arrival;
  await render(
    <ProviderScope container={new ProviderContainer()}>
      <AppNavigation first={profile} />
    </ProviderScope>,
  );
  await settle();
  const leaveAndTap = async (name: string) => {
    await act(() => void rootNavigator.push(pageAbove, {}));
    await settle();
    const below = screen.getByRole('button', { name, includeHiddenElements: true });
    await userEvent.press(screen.getByRole('button', { name: 'Back' }));
    await fireEvent.press(below);
    await settle();
    return rootNavigator.topPage()?.name;
  };
  expect(await leaveAndTap('View notifications')).toBe('profile');
  await userEvent.press(screen.getByRole('button', { name: 'View notifications' }));
  await settle();
  expect(await leaveAndTap('Dismiss')).toBe('sheet');
});
