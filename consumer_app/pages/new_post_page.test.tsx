import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import { AuthenticationEventRequestReauth } from '../blocs/events/bloc_auth_event';
import type { AuthenticationEventNetworkError } from '../blocs/events/bloc_auth_event';
import { WallPostBloc } from '../blocs/wall_post_bloc';
import { WallPostType } from '../model/wall_posts/wall_post_type';
import { photoPicker } from '../platform/photo_picker.fake';
import { pictureReducer } from '../platform/picture_reducer.fake';
import { wallRoutes } from '../routes/wall_routes';
import { changeAtBackEnd } from '../services/http/changes';
import { pageRoute } from '../shared/navigation/page_route';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { path } from '../shared/url';
import { noResponse, someCaller, unreachable } from '../testing/back_end';
import type { ScriptedResponse } from '../testing/back_end';
import { press } from '../testing/press';
import { pressUntilClosed } from '../testing/press_until_closed';
import { settle } from '../testing/settle';
import { jpeg, shopWithUploads } from '../testing/uploads';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar_host';

const wall = { wallPostType: WallPostType.customer, urlString: 'emma-harding' };
const postCall = 'POST wall/customer/emma-harding/post-comment';
const text = 'Found it!';

beforeEach(() => photoPicker.reset());
afterEach(() => endLifetime('app'));

async function openNewPost() {
  const shop = await shopWithUploads();
  jest.spyOn(pictureReducer, 'toJpeg').mockResolvedValue(jpeg);
  const bloc = new WallPostBloc();
  const open = async () => {
    await act(() => void rootNavigator.push(wallRoutes.newPost, { bloc, wall }));
    await settle();
  };
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('wall', async () => () => null)} />
      <SnackBarHost />
    </SafeAreaProvider>,
  );
  await open();
  const publishedPosts = () => shop.shop.shop.walls.all.filter(({ comment }) => comment === text);
  return { ...shop, open, publishedPosts };
}

const field = () => screen.queryByLabelText('Write your comment or review...');
const write = (words: string) => userEvent.type(field()!, words);

test('keeps the text, photos and film of a post after a failed attempt to send it, and deletes the files after a successful one', async () => {
  const { responses, publishedPosts } = await openNewPost();
  await write(text);
  photoPicker.choices.push('one.jpg', 'two.jpg', 'old.mov', 'new.mov');
  for (const name of ['Add a photo', /Add another photo/, 'Add a film', 'Take another film']) {
    await press(name);
  }
  expect(photoPicker.requests).toEqual(['photo', 'photo', 'film', 'film']);
  expect([...photoPicker.copies].join()).toMatch(/one.*two.*new/);

  responses[postCall] = noResponse;
  await press('Post');
  await settle(10_000);
  expect(field()).toHaveProp('value', text);
  expect(photoPicker.copies.size).toBe(3);

  delete responses[postCall];
  await press('Post');
  await settle(5_000);
  expect(field()).toBeNull();
  expect(publishedPosts()).toHaveLength(1);
  expect(publishedPosts()[0]!.media).toHaveLength(3);
  expect(photoPicker.copies.size).toBe(0);
});

test('shows the text again if the page is reopened while the post is in flight, and closes the page after publishing', async () => {
  const { holdResponses, open, publishedPosts } = await openNewPost();
  await write(text);
  const release = holdResponses(postCall);
  await press('Post');
  await press('Close');
  expect(field()).toBeNull();
  await open();
  expect(field()).toHaveProp('value', text);
  expect(screen.getByRole('button', { name: 'Post' })).toBeDisabled();
  void release(0);
  await settle();
  expect(field()).toBeNull();
  expect(publishedPosts()).toHaveLength(1);
});

test.each<[string, string, ScriptedResponse | undefined, boolean, string[]]>([
  ['publishes a post', 'the customer has signed in again', undefined, true, []],
  [
    'shows an error with "Retry" for a post',
    'the customer has not signed in again',
    undefined,
    false,
    ['Your post has not been published.'],
  ],
  [
    'shows only one error with "Retry" for a post',
    'the upload then fails',
    { status: 500 },
    false,
    [unreachable],
  ],
])(
  '%s if its photo was still uploading when the customer cancelled the password prompt of another request, and %s',
  async (_, __, uploadResponse, hasSignedIn, expectedErrors) => {
    const { control, holdResponses, passwordPrompt, publishedPosts, reports, responses, session } =
      await openNewPost();
    // An earlier post to the same wall was lost.
    responses[postCall] = noResponse;
    await write('Earlier');
    await press('Post');
    await settle(11_000);
    delete responses[postCall];
    await userEvent.clear(field()!);

    await write(text);
    photoPicker.choices.push('one.jpg');
    await press('Add a photo');
    const upload = 'POST api/store/S3';
    if (uploadResponse) responses[upload] = uploadResponse;
    const release = holdResponses(upload);
    await press('Post');
    await press('Close');
    delete responses[upload];
    await control('expire');
    const signIn = () => session.login(demoCustomer.password);
    await act(() => changeAtBackEnd(someCaller, 'post', path`buddy/inviteFriends/copyInvite`));
    if (hasSignedIn) await signIn();
    const otherReports = reports.length;
    await act(() => release(0));
    await settle();
    expect(publishedPosts()).toHaveLength(hasSignedIn ? 1 : 0);
    const errors = reports.slice(otherReports) as AuthenticationEventNetworkError[];
    expect(errors.map(({ error }) => error)).toEqual(expectedErrors);

    passwordPrompt.signIn = signIn;
    const { bloc, event } = errors[0]?.request ?? {};
    await act(() => event && bloc?.emitEvent(event));
    await settle(3_000);
    expect(publishedPosts()).toHaveLength(1);
  },
);

test('shows that the result is unknown if the response was lost and the customer cancels the password prompt', async () => {
  const { responses, control, ownResponse, reports } = await openNewPost();
  await write(text);
  responses[postCall] = async (request) => {
    await ownResponse(request);
    await control('expire');
    return noResponse();
  };
  await press('Post');
  await press('Close');
  await settle(15_000);
  expect(reports.slice(1)).toMatchObject([{ error: expect.stringMatching('not clear yet') }]);
});

test('does not say that a post is unpublished if the customer cancels the password prompt of a retry, because the first attempt may have been published', async () => {
  const { responses, control, holdResponses, ownResponse, reports } = await openNewPost();
  await write(text);
  const wallCall = 'GET newwall/customer/emma-harding';
  responses[postCall] = async (request) => {
    await ownResponse(request);
    responses[wallCall] = noResponse;
    return noResponse();
  };
  await press('Post');
  await settle(11_000);
  delete responses[wallCall];
  await control('expire');
  reports.length = 0;
  const release = holdResponses(wallCall);
  await press('Post');
  await press('Close');
  await act(() => release(0));
  await settle();
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
});

test('keeps the whole text in the field if the customer adds to it while the post is in flight', async () => {
  const { holdResponses, publishedPosts } = await openNewPost();
  await write(text);
  const release = holdResponses(postCall);
  await press('Post');
  await write(' And opened it.');
  void release(0);
  await settle();
  expect(publishedPosts()).toHaveLength(1);
  expect(field()).toHaveProp('value', `${text} And opened it.`);
});

test('deletes the photos of a draft, but keeps its text, after a tap on "Close"', async () => {
  const { open } = await openNewPost();
  await write(text);
  photoPicker.choices.push('one.jpg', new Error('It lies elsewhere'));
  await press('Add a photo');
  jest.spyOn(console, 'error').mockImplementation();
  await press('Add another photo, 1 so far');
  expect(screen.getByText(/could not be opened/)).toBeOnTheScreen();
  await press('Close');
  expect(photoPicker.copies.size).toBe(0);
  await open();
  expect(field()).toHaveProp('value', text);
  expect(screen.getByRole('button', { name: 'Add a photo' })).toBeOnTheScreen();
});

test('restores the draft if the OS has terminated the app while the photo picker was open', async () => {
  const { open } = await openNewPost();
  await write(text);
  photoPicker.choices.push('one.jpg', 'two.jpg');
  await press('Add a photo');
  photoPicker.killsApp = true;
  await press(/Add another photo/);
  await act(() => {
    rootNavigator.pop();
    endLifetime('customer');
  });
  await settle();
  await open();
  expect(field()).toHaveProp('value', text);
  expect(screen.getByRole('button', { name: 'Add another photo, 2 so far' })).toBeOnTheScreen();
});

test('shows a spinner instead of "Post" from the tap until the page has closed', async () => {
  await openNewPost();
  await write(text);
  await pressUntilClosed('Post');
  expect(field()).toBeNull();
});
