import { StyleSheet } from 'react-native';
import { fonts } from '../../../app_theme_data';
import type { CreditCard } from '../../../model/cards/credit_card';
import type { Address } from '../../../model/checkout/address';
import { cardRoutes } from '../../../routes/card_routes';
import { iconGrey } from '../../../shared/app_colors';
import { subscriptionPanelTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { openAddressForm } from '../../addresses/open_address_form';
import { useNavigator } from '../../navigation/page_context';
import { showSnackBar } from '../../ui_library/messages/snack_bar_host';
import { TextLink } from '../../ui_library/text/text_link';
import { ChoiceField } from './choice_field';

interface FieldProps<T> {
  label: string;
  value: T | undefined;
  hasError?: boolean;
  onChanged: (chosen: T) => void;
}

/** Lets the customer choose a delivery address or a billing address. */
export const AddressField = ({
  addresses,
  value,
  ...props
}: FieldProps<Address> & { addresses: readonly Address[] }) => (
  <ChoiceField
    {...props}
    // A reloaded list contains new records of the same addresses, so compare their ids.
    value={addresses.find(({ id }) => id === value?.id)}
    items={addresses.map((address) => ({ value: address, text: address.singleLine }))}
    hint={texts.address.hint}
  />
);

/** Lets the customer choose a payment card. */
export const CardField = ({
  cards,
  hint,
  value,
  ...props
}: FieldProps<CreditCard> & { cards: readonly CreditCard[]; hint: string }) => (
  <ChoiceField
    {...props}
    value={cards.find(({ id }) => id === value?.id)}
    items={cards.map((card) => ({ value: card, text: card.formattedDescription }))}
    hint={hint}
  />
);

interface LinkProps {
  /** Makes the link grey, and so less prominent. */
  isGrey?: boolean;
  onAdded: () => void;
}

/** Lets the customer add an address to the list. Doesn't change the selected address. */
export function AddAddressLink({ isGrey, onAdded }: LinkProps) {
  const navigator = useNavigator();
  const add = async () => {
    if (await openAddressForm(navigator)) onAdded();
  };
  return <TextLink text={texts.address.add} {...linkStyle(isGrey)} onTap={() => void add()} />;
}

export function AddCardLink({
  isGrey,
  keepOpenOnFailure = false,
  onAdded,
}: LinkProps & { keepOpenOnFailure?: boolean }) {
  const navigator = useNavigator();
  const add = async () => {
    const message = await navigator.push(cardRoutes.addCard, { keepOpenOnFailure });
    if (message !== undefined) showSnackBar(message, { replacesCurrent: true });
    onAdded();
  };
  return <TextLink text={texts.card.add} {...linkStyle(isGrey)} onTap={() => void add()} />;
}

const linkStyle = (isGrey = false) => (isGrey ? { color: iconGrey } : { style: styles.link });

const styles = StyleSheet.create({ link: { fontFamily: fonts.robotoBold } });
