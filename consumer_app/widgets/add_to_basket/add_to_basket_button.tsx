import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { UpdateCartEventAdd } from '../../blocs/events/bloc_update_cart_event';
import { Product } from '../../model/product/product';
import { strings } from '../../services/string_service';
import { WineStyleService } from '../../services/wine_style_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useNavigator } from '../navigation/page_context';
import { useContainer } from '../../shared/provider_container';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { LargeLabel } from '../ui_library/text/large_label';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { Additions } from './additions';
import type { AdditionProps } from './additions';

export enum AddToBasketButtonType {
  /** A small button for cards and rows. Its label is the price, if there is one. */
  small = 'AddToBasketButtonType.small',
  large = 'AddToBasketButtonType.large',
}

export interface AddToBasketButtonProps extends AdditionProps {
  buttonType: AddToBasketButtonType;
  /**
   * The reason why the product can't be bought. If set, the button is disabled, and shows this reason. Small buttons
   * show the price instead, if there is one.
   */
  unavailable?: string | undefined;
  /** The button's location in the app, for analytics. */
  path: string;
  /** Set to ignore presses while the product is being added. Large buttons only. */
  disableButtonOnLoad?: boolean;
  eventProperties?: (() => EventProperties) | undefined;
  onTapEvent?: (() => void) | undefined;
  quantity?: number | undefined;
  text?: string;
}

export const priceOf = ({ price, product }: AdditionProps): string =>
  price ?? product.formattedCustomerPrice;

/** Adds a product to the basket, without checking whether it can be bought. Prefer `ProductButton`, which does. */
export function AddToBasketButton(props: AddToBasketButtonProps) {
  const { buttonType, disableButtonOnLoad = false, unavailable } = props;
  const { text = strings.shared.addToBasket } = props;
  const container = useContainer();
  const navigator = useNavigator();
  const [additions] = useState(() => new Additions(props, container, navigator));
  const { bloc } = additions;
  useEffect(() => additions.update(props));
  const isFetching = useBlocState(bloc).state?.isFetching ?? false;
  const hasLargeText = useHasLargeText();
  const isForSale = unavailable === undefined;

  const add = () => {
    const { onTapEvent, path, product, quantity } = props;
    onTapEvent?.();
    const buildEventProperties = () => eventPropertiesOf(props);
    const addition = { productId: product.id, quantity, path, buildEventProperties };
    bloc.emitEvent(new UpdateCartEventAdd(addition));
  };
  const buttonProps = {
    eventName: 'cart_add',
    eventProperties: () => eventPropertiesOf(props),
    type: ButtonType.primary,
    onPressed: add,
  };

  if (buttonType === AddToBasketButtonType.small) {
    const price = priceOf(props);
    const action = unavailable ?? strings.shared.addToBasket;
    return (
      <CustomButton
        {...buttonProps}
        size={ButtonSize.smallest}
        disabled={!isForSale}
        accessibilityLabel={price ? `${action}, ${price}` : undefined}
        style={hasLargeText ? styles.grown : styles.small}
      >
        <AutoSizeText>{price || (unavailable ?? text)}</AutoSizeText>
      </CustomButton>
    );
  }
  return (
    <CustomButton
      {...buttonProps}
      size={ButtonSize.smallMedium}
      disabled={!isForSale}
      isBusy={isForSale && isFetching}
      takesTapsWhileBusy={!disableButtonOnLoad}
      accessibilityLabel={unavailable ?? text}
    >
      {unavailable ?? <LargeLabel text={text} />}
    </CustomButton>
  );
}

/**
 * Returns the button's analytics properties. Its own values, such as the product's name, override those in
 * `eventProperties`.
 */
function eventPropertiesOf(props: AddToBasketButtonProps): EventProperties {
  const { eventProperties, path, product } = props;
  const productProperties: EventProperties = {
    product: product.name,
    url: product.urlString,
    price: priceOf(props) || undefined,
    path,
    ...(product instanceof Product && {
      likeThis: product.likeThisEnum,
      style: WineStyleService.instance().displayName(product.wineStyleEnum),
    }),
  };
  const isSet = ([, value]: [string, unknown]) => value !== undefined;
  return {
    ...eventProperties?.(),
    ...Object.fromEntries(Object.entries(productProperties).filter(isSet)),
  };
}

const styles = StyleSheet.create({
  small: { width: 64, height: 30, minHeight: 30, alignSelf: 'flex-end' },
  grown: { minWidth: 64, paddingHorizontal: 8, alignSelf: 'flex-end' },
});
