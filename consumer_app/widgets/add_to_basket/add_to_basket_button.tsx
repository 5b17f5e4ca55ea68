import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { UpdateCartEventAdd } from '../../blocs/events/bloc_update_cart_event';
import { BasketProductType } from '../../model/checkout/basket_product_type';
import type { LikeThis } from '../../model/product/like_this';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { strings } from '../../services/string_service';
import { WineStyleService } from '../../services/wine_style_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useNavigator } from '../navigation/page_context';
import { useContainer, useProvider } from '../../shared/provider_container';
import { customerProvider } from '../../top_level_providers';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import type { ConfirmationType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { LargeLabel } from '../ui_library/text/large_label';
import { useHasLargeText } from '../ui_library/text/text_room';
import { Additions } from './additions';

export enum AddToBasketButtonType {
  /** Shows the price, for cards and rows. */
  small = 'AddToBasketButtonType.small',
  large = 'AddToBasketButtonType.large',
}

export interface AddToBasketButtonProps {
  /** The product's address. */
  url: string;
  productName: string;
  price?: string | undefined;
  productId: number | undefined;
  inStock: boolean;
  buttonType: AddToBasketButtonType;
  /** The confirmation leads to the basket's tab instead of opening the basket above this page. */
  openBasketTab?: boolean | undefined;
  /** A top sheet unless given. */
  confirmationType?: ConfirmationType | undefined;
  /** Where the button stands, for analytics. */
  path: string;
  sorvinOnly?: boolean | undefined;
  /** A large button takes no second press while the first one is on its way. */
  disableButtonOnLoad?: boolean;
  eventProperties?: (() => EventProperties) | undefined;
  likeThis?: LikeThis | undefined;
  onTapEvent?: (() => void) | undefined;
  /** Runs after every successful addition. */
  postAddEvent?: (() => void) | undefined;
  productType?: BasketProductType | undefined;
  quantity?: number | undefined;
  recommendationScore?: number | undefined;
  suppressConfirmation?: boolean;
  text?: string;
  wineStyle?: WineStyle | undefined;
}

/** The one control that puts things into the basket. */
export function AddToBasketButton(props: AddToBasketButtonProps) {
  const { buttonType, disableButtonOnLoad = false, inStock, price, sorvinOnly = false } = props;
  const { text = strings.shared.addToBasket } = props;
  const isSorvin = useProvider(customerProvider)?.sorvin ?? true;
  const container = useContainer();
  const navigator = useNavigator();
  const [additions] = useState(() => new Additions(props, container, navigator));
  const { bloc } = additions;
  useEffect(() => additions.follow(props));
  const isFetching = useBlocState(bloc).state?.isFetching ?? false;
  const hasLargeText = useHasLargeText();
  const isForSale = inStock && (isSorvin || !sorvinOnly);

  const add = () => {
    const { onTapEvent, path, productId, quantity } = props;
    onTapEvent?.();
    const buildEventProperties = () => eventPropertiesOf(props);
    bloc.emitEvent(new UpdateCartEventAdd({ productId, quantity, path, buildEventProperties }));
  };
  const shared = {
    eventName: 'cart_add',
    eventProperties: () => eventPropertiesOf(props),
    type: ButtonType.primary,
    onPressed: add,
  };

  if (buttonType === AddToBasketButtonType.small) {
    return (
      <CustomButton
        {...shared}
        size={ButtonSize.smallest}
        disabled={!isForSale}
        accessibilityLabel={price ? `${strings.shared.addToBasket}, ${price}` : undefined}
        style={hasLargeText ? styles.grown : styles.small}
      >
        <AutoSizeText>{price || text}</AutoSizeText>
      </CustomButton>
    );
  }
  return (
    <CustomButton
      {...shared}
      size={ButtonSize.smallMedium}
      disabled={!isForSale || (disableButtonOnLoad && isFetching)}
      accessibilityLabel={text}
    >
      <LargeLabel text={text} isBusy={isFetching} />
    </CustomButton>
  );
}

/** The button's own properties win over those of its caller. */
function eventPropertiesOf(props: AddToBasketButtonProps): EventProperties {
  const { eventProperties, likeThis, path, price, productName, url, wineStyle } = props;
  const style = wineStyle && WineStyleService.instance().displayName(wineStyle);
  const own: EventProperties = { product: productName, url, price, likeThis, path, style };
  const isSet = ([, value]: [string, unknown]) => value !== undefined && value !== null;
  return { ...eventProperties?.(), ...Object.fromEntries(Object.entries(own).filter(isSet)) };
}

const styles = StyleSheet.create({
  small: { width: 64, height: 30, minHeight: 30, alignSelf: 'flex-end' },
  grown: { minWidth: 64, paddingHorizontal: 8, alignSelf: 'flex-end' },
});
