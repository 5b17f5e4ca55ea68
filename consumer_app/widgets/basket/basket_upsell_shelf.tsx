import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AssortmentBloc } from '../../blocs/assortment_bloc';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { RecommendedBloc } from '../../blocs/recommended_bloc';
import { AssortmentType } from '../../model/product/assortment_type';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { RecommendedWines } from '../recommended/recommended_wines';
import { AssortmentShelf } from '../shelves/assortment_shelf';
import { Separator } from '../ui_library/rows/separator';

/**
 * The shelf that the shop's editors have chosen for the basket: one of their assortments, or wines recommended to the
 * customer.
 */
export function BasketUpsellShelf({
  basketBloc,
  bloc,
}: {
  basketBloc: BasketBloc;
  bloc: AssortmentBloc;
}) {
  const recommendedBloc = useOwnedBloc(() => new RecommendedBloc());
  const { upsellAssortmentType, upsellTitle = '', upsellType } = basketBloc;
  const eventProperties = useCallback(() => ({ basket_page_upsell: upsellType }), [upsellType]);
  if (!upsellAssortmentType) return null;
  return (
    <>
      {!!basketBloc.cart?.presentItems.length && (
        <View style={styles.line}>
          <Separator />
        </View>
      )}
      {upsellAssortmentType === AssortmentType.Recommendations ? (
        <RecommendedWines bloc={recommendedBloc} basketBloc={basketBloc} />
      ) : (
        <AssortmentShelf
          assortmentType={upsellAssortmentType}
          title={upsellTitle}
          bloc={bloc}
          basketBloc={basketBloc}
          eventPath={`basket_page_upsell/${upsellType}`}
          eventProperties={eventProperties}
          reserveTagSpace
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ line: { margin: 24 } });
