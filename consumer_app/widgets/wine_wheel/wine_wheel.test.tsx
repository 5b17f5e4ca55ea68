import { render, screen, userEvent } from '@testing-library/react-native';
import { WineProfile } from '../../model/wine_profile/wine_profile';
import { WineStyle } from '../../model/wine_profile/wine_style';
import { AppColors, separatorGrey } from '../../shared/app_colors';
import { pageRoute } from '../../shared/navigation/page_route';
import { scriptedBackEnd } from '../../testing/back_end';
import { AppNavigation } from '../navigation/app_navigation';
import { stylesOnWheel } from './wheel_geometry';
import { colorsOf, opinionText } from './wheel_opinions';
import { WineWheel } from './wine_wheel';

const fruityRed = (CLASSIC: number, MODERN: number) =>
  WineProfile.fromJson({ RED: { RED_FRUITY: { CLASSIC, MODERN } } });

const { BigRed, FruityRed } = WineStyle;

test.each([
  ['loved', { wineProfile: fruityRed(2, 2) }, 'middle and inner'],
  ['loved', { wineProfile: fruityRed(2, 1) }, 'middle and inner'],
  ['liked', { wineProfile: fruityRed(1, 0) }, 'inner'],
  ['liked', { wineProfile: fruityRed(2, -1) }, 'inner'],
  ['not sure', { wineProfile: fruityRed(0, 0) }, ''],
  ['not sure', { wineProfile: fruityRed(0, -1) }, ''],
  ['not liked', { wineProfile: fruityRed(-1, -1) }, ''],
  ['not rated yet', { wineProfile: new WineProfile() }, ''],
  ['not rated yet', { wineProfile: undefined }, ''],
  ['loved', { wineProfile: undefined, wineStyle: FruityRed, fillStyle: true }, 'middle and inner'],
  ['not rated yet', { wineProfile: undefined, wineStyle: BigRed, fillStyle: true }, ''],
])(
  'colours and describes a style as "%s" if the opinions are %j',
  (words, opinions, colouredRings) => {
    const colors = Object.entries(colorsOf(opinions, FruityRed));
    const rings = colors.filter(([, color]) => color === AppColors.colorByStyle[FruityRed]);
    expect(rings.map(([ring]) => ring).join(' and ')).toBe(colouredRings);
    expect(colors.filter(([, color]) => color === separatorGrey)).toHaveLength(2 - rings.length);
    expect(opinionText(opinions, FruityRed)).toBe(`Fruity Red: ${words}`);
  },
);

async function show(wheel: React.JSX.Element) {
  scriptedBackEnd({});
  await render(<AppNavigation first={pageRoute('test', async () => () => wheel)} />);
}

test('addresses the customer with "You love …" after a press on a style that they like', async () => {
  await show(<WineWheel wineProfile={fruityRed(1, 1)} size={0.5} />);
  expect(await screen.findAllByRole('button')).toHaveLength(stylesOnWheel.length);
  const user = userEvent.setup();
  await user.press(screen.getByRole('button', { name: 'Fruity Red: liked' }));
  expect(await screen.findByText(/^You love a soft, fruity style/)).toBeVisible();
  expect(screen.getByRole('button', { name: 'Shop Fruity Reds' })).toBeVisible();
});

test('ignores taps on a style that the customer has not rated, if `showExamples` is set', async () => {
  await show(<WineWheel wineProfile={fruityRed(1, 1)} size={0.5} showExamples />);
  const user = userEvent.setup();
  await user.press(await screen.findByRole('button', { name: 'Big Red: not rated yet' }));
  expect(screen.queryByText(/Full-bodied/)).toBeNull();
});

test('describes a wheel without buttons as one picture, and hides a decorative wheel from screen readers', async () => {
  await show(
    <>
      <WineWheel wineProfile={fruityRed(2, 2)} size={0.5} enableInteraction={false} />
      <WineWheel wineProfile={fruityRed(1, 1)} size={0.5} enableInteraction={false} isDecoration />
    </>,
  );
  const picture = await screen.findByRole('img');
  expect(picture).toHaveProp('aria-label', 'Wine wheel. Loved: Fruity Red.');
  expect(screen.queryByRole('button')).toBeNull();
});
