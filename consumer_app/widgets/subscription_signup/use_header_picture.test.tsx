import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { pictureLoader } from '../../platform/network_picture.fake';
import { endLifetime } from '../../shared/singletons';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { useHeaderPicture } from './use_header_picture';

const { load } = pictureLoader;

afterEach(() => {
  pictureLoader.load = load;
  jest.useRealTimers();
  endLifetime('app');
});

const Page = ({ picture }: { picture: string }) => <Text>{String(useHeaderPicture(picture))}</Text>;
const isShown = () => screen.queryByText('true') !== null;

const afterDelay = () => new Promise<void>((resolve) => setTimeout(resolve, 300));

test.each([
  ['has loaded', afterDelay, 300],
  ['has failed', () => afterDelay().then(() => Promise.reject(new Error('gone'))), 300],
  ['takes too long', () => new Promise<void>(() => {}), 2000],
])(
  'shows a page once its header picture %s, and another page with the same picture immediately',
  async (_, loadPicture, time) => {
    await localShop();
    jest.useFakeTimers();
    pictureLoader.load = jest.fn(loadPicture);
    const first = await render(<Page picture="https://shop/a.jpg" />);
    await settle(time - 1);
    expect(isShown()).toBe(false);
    await settle(1);
    expect(isShown()).toBe(true);
    await first.unmount();

    await render(<Page picture="https://shop/a.jpg" />);
    expect(isShown()).toBe(true);
    expect(pictureLoader.load).toHaveBeenCalledTimes(1);

    await screen.rerender(<Page picture="https://shop/b.jpg" />);
    expect(isShown()).toBe(false);
  },
);
