import { useRef } from 'react';
import { SubscriptionEventGetSubscription } from '../../blocs/events/bloc_subscription_event';
import type { SubscriptionState } from '../../blocs/states/bloc_subscription_state';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { Product } from '../../model/product/product';
import { cardRoutes } from '../../routes/card_routes';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { openAddressForm } from '../addresses/open_address_form';
import { useNavigator } from '../navigation/page_context';
import { useSheetFrame } from '../sheet/sheet_frame';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';

/**
 * Opens the form to add a payment card if the customer has none, because every reservation needs one. Closes the
 * reservation sheet if the customer doesn't add a card.
 */
export function useRequireCard(bloc: SubscriptionBloc, product: Product): void {
  const navigator = useNavigator();
  const frame = useSheetFrame();
  const hasPrompted = useRef(false);

  /**
   * Opens the form to add a payment card, and returns true if the customer has added one. Customers without an address
   * have to add an address first.
   */
  const promptForCard = async (hasAddress: boolean) => {
    if (!hasAddress && !(await openAddressForm(navigator))) return false;
    const message = await navigator.push(cardRoutes.addCard, { keepOpenOnFailure: true });
    if (message !== undefined) showSnackBar(message, { replacesCurrent: true });
    return message !== undefined;
  };

  const check = async ({ isLoaded, signupConfirmed }: SubscriptionState) => {
    const { getSubscriptionResponse: terms } = bloc;
    if (!isLoaded || signupConfirmed || !terms || terms.creditCard) return;
    const isFirstTime = !hasPrompted.current;
    hasPrompted.current = true;
    if (isFirstTime && (await promptForCard(terms.deliveryAddress !== undefined))) {
      bloc.emitEvent(new SubscriptionEventGetSubscription(product));
    } else frame?.close();
  };
  useBlocEffect(bloc, (state) => void check(state), { replay: true });
}
