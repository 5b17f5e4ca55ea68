import { StyleSheet, View } from 'react-native';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { BasketEventStashPhysicalItems } from '../../blocs/events/bloc_basket_event';
import { fonts } from '../../app_theme_data';
import type { CartItem } from '../../model/checkout/cart_item';
import { moneyText } from '../../model/checkout/money_text';
import { checkoutRoutes } from '../../routes/checkout_routes';
import { strings } from '../../services/string_service';
import { brandBlue, darkGrey } from '../../shared/app_colors';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useProvider } from '../../shared/provider_container';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeGroup } from '../ui_library/text/auto_size_group';
import { AutoSizeLine } from '../ui_library/text/auto_size_line';
import { Separator } from '../ui_library/rows/separator';
import { TotalRow } from './price_breakdown';
import { ProceedButton } from './proceed_button';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';

const totalOf = (items: readonly CartItem[]) =>
  moneyText(items.reduce((sum, { totalPrice }) => sum + totalPrice, 0));

/**
 * Offers to buy only the electronic items, such as vouchers. The shop saves the rest of the basket for a later order.
 */
export function ElectronicItemsSheet({ bloc }: { bloc: BasketBloc }) {
  const { state } = useBlocState(bloc);
  const firstName = useProvider(customerProvider)?.firstName ?? '';
  const { electronicItems = [], upsellType } = bloc;
  const isStashing = state?.isStashingItems ?? false;
  const total = totalOf(electronicItems);

  useBlocEffect(
    bloc,
    ({ stashComplete }) => {
      if (!stashComplete) return;
      rootNavigator.replace(checkoutRoutes.checkout, { basketPageUpsell: upsellType });
    },
    { replay: false },
  );

  return (
    <AutoSizeGroup>
      <PaddedElement>
        <AutoSizeLine
          label={fill(texts.hi, { firstName })}
          role="displayMedium"
          style={{ color: darkGrey }}
        />
        <AppText style={styles.explanation}>{texts.buyTheseNow}</AppText>
        <AppText style={styles.title}>{texts.electronicItems}</AppText>
        {electronicItems.map(({ formattedTotalPrice, id, name = '', quantity }) => (
          <View key={id} style={styles.item}>
            <AppText style={styles.name}>
              {quantity === undefined ? name : `${quantity} x ${name}`}
            </AppText>
            <AppText>{formattedTotalPrice}</AppText>
          </View>
        ))}
        <Separator />
        {total !== undefined && (
          <View style={styles.total}>
            <TotalRow label={strings.basket.totalToPay} amount={total} />
          </View>
        )}
        <ProceedButton
          eventName="stash_physical_items_before_checkout"
          eventProperties={() => ({ path: 'physical_item_stashing_sheet' })}
          isBusy={isStashing}
          onPressed={() => bloc.emitEvent(new BasketEventStashPhysicalItems())}
          style={styles.button}
        />
      </PaddedElement>
    </AutoSizeGroup>
  );
}

const styles = StyleSheet.create({
  explanation: { marginVertical: 24 },
  title: { marginBottom: 24, fontFamily: fonts.robotoBold },
  item: { flexDirection: 'row', gap: 16, marginBottom: 8 },
  name: { flex: 1, color: brandBlue, fontFamily: fonts.robotoBold },
  total: { marginTop: 8, marginBottom: 24 },
  button: { marginVertical: 16 },
});
