import { render, screen } from '@testing-library/react-native';
import { pageRoute } from '../../../shared/navigation/page_route';
import { endLifetime } from '../../../shared/singletons';
import { localShop } from '../../../testing/local_shop';
import { settle } from '../../../testing/settle';
import { AppNavigation } from '../../../widgets/navigation/app_navigation';
import { WineProfileQuizResultsPage } from './wine_profile_quiz_results_page';

afterEach(() => {
  jest.useRealTimers();
  endLifetime('customer');
});

test.each([
  ['has rated styles', 'priya.nair', 'Retake the quiz'],
  ['has no profile', 'daniel.okafor', 'Take the quiz'],
  ['has a profile without any rating', 'margaret.pell', 'Take the quiz'],
])(
  'shows quiz results only to customers who have rated wine styles: the customer %s',
  async (_, name, expected) => {
    await localShop({}, { emailAddress: `${name}@example.com` });
    const page = pageRoute('test', async () => () => (
      <WineProfileQuizResultsPage close={() => {}} />
    ));
    jest.useFakeTimers();
    await render(<AppNavigation first={page} />);
    // The picture in the header never loads, so wait for its timeout.
    await settle(2500);
    const buttons = ['Retake the quiz', 'Take the quiz'];
    expect(buttons.filter((text) => screen.queryAllByText(text).length > 0)).toEqual([expected]);
  },
);
