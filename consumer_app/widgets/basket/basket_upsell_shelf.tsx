import { useCallback } from 'react';
import type { AssortmentBloc } from '../../blocs/assortment_bloc';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { AssortmentType } from '../../model/product/assortment_type';
import { AssortmentShelf } from '../shelves/assortment_shelf';

/** The products that the editors have chosen for the end of the basket. */
export function BasketUpsellShelf({
  basketBloc,
  bloc,
}: {
  basketBloc: BasketBloc;
  bloc: AssortmentBloc;
}) {
  const { upsellAssortmentType, upsellTitle = '', upsellType } = basketBloc;
  const eventProperties = useCallback(() => ({ basket_page_upsell: upsellType }), [upsellType]);
  if (!upsellAssortmentType) return null;
  // The wines that should suit the customer come with the recommendations.
  if (upsellAssortmentType === AssortmentType.Recommendations) return null;
  return (
    <AssortmentShelf
      assortmentType={upsellAssortmentType}
      title={upsellTitle}
      bloc={bloc}
      basketBloc={basketBloc}
      eventPath={`basket_page_upsell/${upsellType}`}
      eventProperties={eventProperties}
      reserveTagSpace
    />
  );
}
