import { act, render, screen, userEvent } from '@testing-library/react-native';
import { StrictMode } from 'react';
import type { AuthenticationEventNetworkError } from '../../blocs/events/bloc_auth_event';
import { FollowedPeople } from '../../blocs/people/followed_people';
import { pageRoute } from '../../shared/navigation/page_route';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { HeightAdaptingAnimatedSwitcher } from '../sheet/height_adapting_animated_switcher';
import { showVariableModalBottomSheetOrDialog } from '../sheet/variable_height_modal';
import { ReportUserReasonsSheet } from './report_user_reasons_sheet';

// Hides the errors that the animation library logs in React's strict mode.
beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(() => endLifetime('customer'));

const report = 'POST customer/report-customer';
const unfollow = 'DELETE buddy/unfollow/customer/margaret-pell';

const tap = async (name: string) => {
  await userEvent.setup().press(screen.getByRole('button', { name }));
  await settle(2000);
};

/**
 * Reports a person whose profile isn't loaded, as the menu of a post does. Strict mode runs effects twice, which
 * reveals duplicate requests.
 */
async function reportUser(urlString: string, responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses);
  const first = pageRoute('first', async () => () => null);
  await render(
    <StrictMode>
      <AppNavigation first={first} />
    </StrictMode>,
  );
  await settle();
  await act(
    () =>
      void showVariableModalBottomSheetOrDialog(() => (
        <HeightAdaptingAnimatedSwitcher
          builder={() => <ReportUserReasonsSheet urlString={urlString} />}
        />
      )),
  );
  await settle(2000);
  expect(screen.queryByText('They prefer beer')).toBeNull();
  await tap('They are rude or threatening');
  const { reports: received } = shop.shop.shop;
  return { ...shop, received, sent: () => shop.calls.filter((call) => call.startsWith(report)) };
}

test('sends the report only once, and lets the customer retry a failed unfollow after the sheet has closed', async () => {
  const { responses, calls, received, reports, sent } = await reportUser('margaret-pell');
  expect(sent()).toHaveLength(1);
  expect(received).toEqual([{ about: 'margaret-pell', by: 'emma-harding', reason: 'RUDE' }]);
  responses[unfollow] = noResponse;
  await tap('Unfollow');
  expect(screen.queryByText(/Thank you/)).toBeNull();
  await settle(11_000);
  expect(FollowedPeople.instance().toggleFor('margaret-pell').shown).toBe(true);

  // Let the back end respond again. Then retry the unfollow, as "Retry" in the error dialog does.
  delete responses[unfollow];
  const { request } = reports.at(-1) as AuthenticationEventNetworkError;
  await act(() => request.bloc!.emitEvent(request.event!));
  await settle();
  expect(FollowedPeople.instance().toggleFor('margaret-pell').shown).toBe(false);
  expect(calls.filter((call) => call === unfollow)).toHaveLength(2);
});

test('drops the report and closes the sheet if the session has expired and the customer cancels the password prompt', async () => {
  const { received } = await reportUser('margaret-pell', { [report]: { status: 401 } });
  expect(received).toEqual([]);
  expect(screen.queryByText('Report this user')).toBeNull();
});

test('lets the customer retry a failed report about a winemaker, who has no customer profile', async () => {
  const { responses, received, reports, sent } = await reportUser('marisol-vega', {
    [report]: { status: 500 },
  });
  expect(received).toEqual([]);
  expect(reports).toHaveLength(1);
  delete responses[report];
  await tap('Something went wrong, tap to refresh.');
  expect(screen.getByText(/Thank you for your report/)).toBeTruthy();
  expect(sent()).toHaveLength(2);
  expect(received).toHaveLength(1);
  await tap('Got it, thanks');
  expect(screen.queryByText(/Thank you/)).toBeNull();
  expect(reports).toHaveLength(1);
});
