import { useEffect, useState } from 'react';
import { SubscriptionEventUpdateTempCart } from '../../blocs/events/bloc_subscription_event';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { CreditCard } from '../../model/cards/credit_card';
import { Address } from '../../model/checkout/address';
import type { SubscriptionTerms } from '../../model/checkout/address';
import type { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';

/** The customer's choices for a new subscription. Defaults apply until they choose. */
export interface SignupChoices {
  readonly address: Address | undefined;
  readonly card: CreditCard | undefined;
  /**
   * Returns the selected address. In a sheet, use this instead of `address`, because addresses can be added while the
   * sheet is open.
   */
  readonly findAddress: () => Address | undefined;
  readonly findCard: () => CreditCard | undefined;
  /** True if the subscription can be delivered to the address. */
  readonly isAddressSuitable: boolean;
  /** The price of the first case if delivered to `address`. `undefined` until it has loaded, and if that fails. */
  readonly price: WineCellaroCart | undefined;
  readonly hasPriceFailed: boolean;
  readonly loadPrice: () => void;
  readonly chooseAddress: (id: number | undefined) => void;
  readonly chooseCard: (id: number | undefined) => void;
}

/** Manages the delivery address and the payment card of a new subscription. */
export function useSignupChoices(
  bloc: SubscriptionBloc,
  {
    tempCart,
    terms,
  }: { tempCart?: WineCellaroCart | undefined; terms: Required<SubscriptionTerms> },
): SignupChoices {
  const { prices } = bloc.signupDetails;
  const [addressId, chooseAddress] = useState<number>();
  const [cardId, chooseCard] = useState<number>();
  const findAddress = () => {
    const { addresses = [] } = bloc.signupDetails;
    return (
      addresses.find(({ id }) => id === addressId) ??
      Address.forSubscription(addresses, terms) ??
      addresses.find(({ defaultShipping }) => defaultShipping) ??
      addresses[0]
    );
  };
  const findCard = () => {
    const { cards = [] } = bloc.signupDetails;
    return (
      cards.find(({ id }) => id === cardId) ??
      cards.find(({ defaultCard }) => defaultCard) ??
      cards[0]
    );
  };
  const address = findAddress();

  const currentAddressId = address?.id;
  useEffect(() => {
    const isPriceMissing =
      tempCart &&
      currentAddressId !== undefined &&
      !bloc.signupDetails.prices.has(currentAddressId);
    if (isPriceMissing)
      bloc.emitEvent(new SubscriptionEventUpdateTempCart(currentAddressId, tempCart));
  }, [bloc, currentAddressId, tempCart]);

  const price = currentAddressId === undefined ? undefined : prices.get(currentAddressId);
  return {
    address,
    card: findCard(),
    findAddress,
    findCard,
    isAddressSuitable: address?.allowsSubscription(terms) ?? false,
    price,
    hasPriceFailed: currentAddressId !== undefined && prices.has(currentAddressId) && !price,
    loadPrice: () => {
      if (currentAddressId !== undefined) {
        bloc.emitEvent(new SubscriptionEventUpdateTempCart(currentAddressId, tempCart));
      }
    },
    chooseAddress,
    chooseCard,
  };
}
