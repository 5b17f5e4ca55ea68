import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { appLifecycle } from '../../platform/app_lifecycle.fake';
import { ImageService } from '../../services/image_service';
import { HttpService } from '../../services/http_service';
import { noResponse, scriptedBackEnd, someCaller } from '../../testing/back_end';
import { startSession } from '../../testing/session';
import { settle } from '../../testing/settle';
import { CoverImage } from './cover_image';
import { reloadPictures } from './picture_reloading';

let session: ReturnType<typeof scriptedBackEnd>['session'];

beforeEach(() => {
  ({ session } = scriptedBackEnd({}));
});

const headersOf = (url: string) => screen.getByTestId(url, hidden).props.source.headers;
const hidden = { includeHiddenElements: true };

test("sends the access token only with requests for the back end's pictures", async () => {
  const ours = ImageService.instance().productBackground('rioja');
  const lookalike = ours.replace('.example/', '.example.evil.test/');
  const content = `${session.contentUrl}/a.jpg`;
  const request = session.buildUrl('buddy/follow/customer/ada');
  await render(
    <>
      <CoverImage url={ours} />
      <CoverImage url={lookalike} />
      <CoverImage url={content} />
      <CoverImage url={request} />
    </>,
  );
  expect(headersOf(ours)).toMatchObject({ Authorization: expect.stringMatching(/^JWTBearer/) });
  expect([lookalike, content, request].map(headersOf)).toEqual([{}, {}, {}]);
});

test.each([
  ['http://pictures.test/old vines.jpg', 'https://pictures.test/old%20vines.jpg'],
  ['https://pictures.test/?of=http://a.test', 'https://pictures.test/?of=http://a.test'],
])('loads the picture %s by HTTPS, with spaces in the URL encoded', async (url, fetched) => {
  await render(<CoverImage url={url} />);
  expect(screen.getByTestId(fetched, hidden)).toBeTruthy();
});

test('shows the fallback picture after a failure, until all pictures are reloaded', async () => {
  const url = 'https://pictures.test/a.jpg';
  await render(<CoverImage url={url} greyPlaceholder />);
  expect(screen.getByTestId('images/loading_graphic_grey.png', hidden)).toBeTruthy();

  await fireEvent(screen.getByTestId(url, hidden), 'error');
  expect(screen.getByTestId('images/loading_graphic.png', hidden)).toBeTruthy();
  expect(screen.queryByTestId(url, hidden)).toBeNull();

  await act(reloadPictures);
  expect(await screen.findByTestId(url, hidden)).toBeTruthy();
});

test('reloads a picture after the next sign-in if it failed in an expired session', async () => {
  await startSession(session, 'old');
  const url = ImageService.instance().currentUserProfilePhoto();
  await render(<CoverImage url={url} />);
  await fireEvent(screen.getByTestId(url, hidden), 'error');
  await act(() => session.updateLocalValues(undefined, { firstName: 'Emily' }));
  await settle();
  expect(screen.queryByTestId(url, hidden)).toBeNull();

  await act(() => startSession(session, 'new'));
  await settle();
  expect(headersOf(url)).toMatchObject({ Authorization: 'JWTBearer new' });
});

test('shows the fallback picture immediately if there is no URL', async () => {
  await render(<CoverImage url="" failedToLoadImage="images/find_friends.png" />);
  expect(screen.getByTestId('images/find_friends.png', hidden)).toBeTruthy();
});

test('retries a picture when the connection is back or the app resumes, but not if the picture does not exist', async () => {
  const { responses } = scriptedBackEnd({ 'GET a': noResponse });
  const [lost, missing] = ['https://pictures.test/lost.jpg', 'https://pictures.test/missing.jpg'];
  await render(
    <>
      <CoverImage url={lost} />
      <CoverImage url={missing} />
    </>,
  );
  const request = () => HttpService.instance().get('https://shop.test/a', someCaller);
  const fail = () => fireEvent(screen.getByTestId(lost, hidden), 'error');
  await fireEvent(screen.getByTestId(missing, hidden), 'error', 'refused');
  await fail();
  await act(request);
  expect(screen.queryByTestId(lost, hidden)).toBeNull();
  responses['GET a'] = {};
  await act(request);
  await fail();
  await act(request);
  expect(screen.queryByTestId(lost, hidden)).toBeNull();
  await act(() => appLifecycle.resume());
  expect(screen.getByTestId(lost, hidden)).toBeTruthy();
  expect(screen.queryByTestId(missing, hidden)).toBeNull();
});
