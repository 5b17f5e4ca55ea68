import type { Customer } from '../../model/customer';
import { accountRoutes } from '../../routes/account_routes';
import { addressRoutes } from '../../routes/address_routes';
import { cardRoutes } from '../../routes/card_routes';
import { coreRoutes } from '../../routes/core_routes';
import { helpRoutes } from '../../routes/help_routes';
import { linkedRoutes } from '../../routes/linked_routes';
import { peopleRoutes } from '../../routes/people_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import {
  accountSettingsTexts as texts,
  appSettingsTexts,
  detailsTexts,
} from '../../strings/uk/account_texts';
import { addressTexts } from '../../strings/uk/address_texts';
import { changePasswordTexts } from '../../strings/uk/password_texts';
import { paymentTexts } from '../../strings/uk/payment_texts';
import { goToSubscriptions } from '../navigation/use_go_to_tab';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';

interface AccountRow {
  readonly title: string;
  /** Opens the page. If the page returns a text when it closes, `openAccountRow` shows that as a message. */
  readonly open: () => Promise<unknown> | void;
}

/** The rows of the account settings. */
export function accountRows(customer: Customer | undefined): AccountRow[] {
  const { sorvin, urlString = '' } = customer ?? {};
  const savingsRow = {
    title: texts.sorvinAccount,
    open: () => rootNavigator.push(linkedRoutes.sorvinAccount, {}),
  };
  return [
    {
      title: texts.publicProfile,
      open: () => rootNavigator.push(peopleRoutes.publicProfile, { urlString }),
    },
    { title: detailsTexts.title, open: () => rootNavigator.push(accountRoutes.myDetails, {}) },
    // Hide the savings page from customers who aren't members. If that is unknown, show the row: the page itself loads
    // the membership.
    ...(sorvin === false ? [] : [savingsRow]),
    { title: paymentTexts.title, open: () => rootNavigator.push(cardRoutes.myCards, {}) },
    { title: addressTexts.title, open: () => rootNavigator.push(addressRoutes.myAddresses, {}) },
    { title: texts.subscriptions, open: () => goToSubscriptions() },
    {
      title: changePasswordTexts.title,
      open: () => rootNavigator.push(coreRoutes.changePassword, {}),
    },
    {
      title: texts.communicationPreferences,
      open: () => rootNavigator.push(accountRoutes.communicationPreferences, {}),
    },
    {
      title: appSettingsTexts.title,
      open: () => rootNavigator.push(accountRoutes.appSettings, {}),
    },
    { title: texts.usefulInformation, open: () => rootNavigator.push(helpRoutes.usefulInfo, {}) },
  ];
}

export async function openAccountRow({ open }: AccountRow): Promise<void> {
  const message = await open();
  if (typeof message === 'string') showSnackBar(message, { replacesCurrent: true });
}
