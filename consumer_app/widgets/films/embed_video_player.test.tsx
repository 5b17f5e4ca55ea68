import { act, render, screen, userEvent } from '@testing-library/react-native';
import { appLifecycle } from '../../platform/app_lifecycle.fake';
import { films } from '../../platform/film.fake';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { press } from '../../testing/press';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { EmbedVideoPlayer } from './embed_video_player';

const cellar = 'https://films.example/cellar.mp4';
const harvest = 'https://films.example/harvest.mp4';
const lost = 'https://films.example/lost.mp4';

const page = pageRoute('films', async () => () => (
  <>
    <EmbedVideoPlayer url={cellar} autoPlay />
    <EmbedVideoPlayer url={harvest} />
    <EmbedVideoPlayer url={lost} autoPlay />
  </>
));
const other = pageRoute('other', async () => () => null);

test('plays only one film at a time, and pauses the film when the customer opens another page or app', async () => {
  films.reset();
  films.broken = [lost];
  await render(<AppNavigation first={page} />);
  await settle();
  expect(films.playing).toEqual([cellar]);

  await press('Play film');
  expect(films.playing).toEqual([harvest]);
  expect(screen.getAllByRole('button', { name: /film/ })).toHaveLength(2);
  await press('Pause film');
  expect(films.playing).toEqual([]);
  await userEvent.press(screen.getAllByRole('button', { name: 'Play film' })[1]!);
  await settle();
  expect(films.playing).toEqual([harvest]);

  await act(() => appLifecycle.suspend());
  await settle();
  expect(screen.getAllByRole('button', { name: 'Play film' })).toHaveLength(2);
  await act(() => appLifecycle.resume());
  await userEvent.press(screen.getAllByRole('button', { name: 'Play film' })[0]!);
  await settle();
  expect(films.playing).toEqual([cellar]);

  await act(() => void rootNavigator.push(other, {}));
  await settle();
  expect(films.playing).toEqual([]);
});
