import { memo, useCallback } from 'react';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { Group } from '../../model/groups/group';
import { Case } from '../../model/product/case';
import { Maker } from '../../model/product/maker';
import { SearchType } from '../../model/search/search_type';
import type { ResultItem } from '../../model/search/search_result';
import { linkedRoutes } from '../../routes/linked_routes';
import { productRoutes } from '../../routes/product_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { GroupCard } from '../groups/group_card';
import { CaseCard } from '../product_cards/case_card';
import { MakerCard } from '../product_cards/maker_card';
import { CardForSale } from '../product_cards/card_for_sale';
import { ProductCardType } from '../product_cards/product_card_type';
import { ConfirmationType } from '../ui_library/buttons/button_enums';

export interface ResultContext {
  readonly searchType: SearchType | undefined;
  /** True if the cards show how well each wine suits the customer. */
  readonly isRecommended: boolean;
  /** The analytics properties that all results share. */
  readonly properties: () => EventProperties;
  /** Called when the customer comes back from the page of a wine or a case. */
  readonly onReturn: () => void;
}

const path = 'search_results';
const card = { path, inList: true, confirmationType: ConfirmationType.snackBar };

/** Shows a search result on the card for its type. A tap opens the result on top of the tabs. */
export const ResultCard = memo(function ResultCard({
  item,
  context,
}: {
  item: ResultItem;
  context: ResultContext;
}) {
  const { isRecommended, onReturn, properties, searchType } = context;
  const isOther = searchType === SearchType.Other;
  const { urlString = '', name } = item;
  const eventProperties = useCallback(() => {
    const isCase = item instanceof Case;
    const view = isCase ? 'cases' : isOther ? 'other_products' : 'wines';
    return { [isCase ? 'case' : 'product']: name, product_url: urlString, view, ...properties() };
  }, [isOther, item, name, properties, urlString]);

  if (item instanceof Group) return <GroupCard group={item} path={path} inList />;
  if (item instanceof Maker) {
    const openMaker = () => rootNavigator.push(linkedRoutes.winemaker, { winemakerUrl: urlString });
    return <MakerCard maker={item} onTap={() => void openMaker()} />;
  }
  if (item instanceof Case) {
    const openCase = () =>
      rootNavigator.push(productRoutes.productCase, {
        caseUrl: urlString,
        eventPath: path,
        eventProperties,
      });
    return (
      <CaseCard
        {...card}
        product={item}
        onTap={() => void openCase().then(onReturn)}
        showOutOfStock
        eventName="view_case_detail_page"
        eventProperties={eventProperties}
      />
    );
  }
  const openProduct = () => {
    const page = { productUrl: urlString, eventPath: path, eventProperties };
    return isOther
      ? rootNavigator.push(productRoutes.otherProduct, { ...page, isBeer: false })
      : rootNavigator.push(productRoutes.product, page).then(onReturn);
  };
  const wineType = isRecommended ? ProductCardType.SearchResultRecommended : ProductCardType.Order;
  return (
    <CardForSale
      {...card}
      product={item}
      type={isOther ? ProductCardType.Other : wineType}
      onTap={() => void openProduct()}
      showOutOfStock
      eventName={isOther ? 'view_other_product_detail_page' : 'view_product_detail_page'}
      eventProperties={eventProperties}
    />
  );
});
