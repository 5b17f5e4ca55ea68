import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text, View } from 'react-native';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { ShelfController } from '../../shared/shelf_controller';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { useCarouselTimer } from './use_carousel_timer';

const carousel = () => screen.getByTestId('carousel', { includeHiddenElements: true });

async function showCarousel(count: number) {
  const controller = new ShelfController();
  const pages: number[] = [];
  controller.attach((page) => {
    pages.push(page);
    controller.report(page);
  });
  const Carousel = () => <View testID="carousel" {...useCarouselTimer(controller, count)} />;
  await render(<AppNavigation first={pageRoute('carousel', async () => Carousel)} />);
  await settle();
  return pages;
}

test('shows the next page of a carousel every eight seconds, and the first page after the last', async () => {
  const pages = await showCarousel(3);
  await settle(24_000);
  expect(pages).toEqual([1, 2, 0]);
});

test('never moves a carousel that has only one page', async () => {
  const pages = await showCarousel(1);
  await settle(24_000);
  expect(pages).toEqual([]);
});

const openSheet = () => {
  void showVariableModalBottomSheet(() => <Text>A sheet</Text>);
};

test.each<[string, () => unknown, () => unknown]>([
  [
    'it is touched',
    () => fireEvent(carousel(), 'touchStart'),
    () => fireEvent(carousel(), 'touchEnd'),
  ],
  [
    'it is dragged',
    () => fireEvent(carousel(), 'scrollBeginDrag'),
    () => fireEvent(carousel(), 'scrollEndDrag'),
  ],
  [
    'it has the keyboard focus',
    () => fireEvent(carousel(), 'focus', {}),
    () => fireEvent(carousel(), 'blur', {}),
  ],
  ['a sheet covers it', openSheet, () => rootNavigator.pop()],
])(
  'pauses a carousel while %s, then waits a full interval before the next page',
  async (_, begin, end) => {
    const pages = await showCarousel(3);
    await settle(6_000);
    await act(async () => void begin());
    await settle(20_000);
    expect(pages).toEqual([]);
    await act(async () => void end());
    await settle(100);
    await settle(7_000);
    expect(pages).toEqual([]);
    await settle(2_500);
    expect(pages).toEqual([1]);
  },
);

test('pauses a carousel while a screen reader is on', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const pages = await showCarousel(3);
  await settle(24_000);
  expect(pages).toEqual([]);
});
