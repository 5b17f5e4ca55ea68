import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import {
  MyProductsEventFetch,
  MyProductsEventFetchMore,
  MyProductsType,
} from '../../blocs/events/bloc_my_products_event';
import type { MyProductsBloc } from '../../blocs/my_products_bloc';
import type { RecommendedBloc } from '../../blocs/recommended_bloc';
import { DisplayType } from '../../services/device_service';
import { LayoutService } from '../../services/layout_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { ShelfController } from '../../shared/shelf_controller';
import { homeTexts as texts } from '../../strings/uk/home_texts';
import { useOnReviewSent } from '../rating/use_on_review_sent';
import { Shelf } from '../shelves/shelf';
import { TitledShelf } from '../shelves/titled_shelf';
import { ErrorText } from '../ui_library/messages/error_text';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, placeholder } from '../wine_item/wine_item_props';
import { UnratedWineItem } from './unrated_wine_item';
import { useDeferredShelf } from './use_deferred_shelf';

/** Lists wines that the customer has bought but not rated yet. Hidden if there are none. */
export function UnratedWinesShelf({
  bloc,
  below,
  isRefreshed,
}: {
  bloc: MyProductsBloc;
  /**
   * The bloc of the shelf below. If that shelf loads first, `useDeferredShelf` delays `UnratedWinesShelf`, to prevent a
   * layout shift.
   */
  below: RecommendedBloc;
  isRefreshed: boolean;
}) {
  useBlocState(bloc);
  useBlocState(below);
  const reload = (skippedId?: number) => {
    const options = { forceReload: true, removedId: skippedId };
    bloc.emitEvent(new MyProductsEventFetch(MyProductsType.ratable, options));
  };
  useOnReviewSent(reload);
  const window = useWindowDimensions();
  const layout = LayoutService.instance();
  // Create the controller only once: the list reloads after every rating, and has to keep its scroll position.
  const [controller] = useState(
    () => new ShelfController(layout.initialItemIndex(window, DisplayType.three)),
  );
  const { items = [], hasFailed } = bloc.products;
  const isEmpty = items.length === 0;
  const isShown = useDeferredShelf(
    !isEmpty || hasFailed,
    below.products !== undefined,
    isRefreshed,
  );
  if (!isShown) return null;
  if (isEmpty) return <ErrorText onTap={() => bloc.emitEvent(new MyProductsEventFetchMore())} />;

  const coverHeight = layout.coverHeight(window);
  const title = items.length > 1 ? texts.buyTheseAgain : texts.buyThisAgain;
  return (
    <TitledShelf title={title} showSeparator>
      <Shelf
        controller={controller}
        displayType={DisplayType.three}
        list={bloc.products}
        onLoad={() => bloc.emitEvent(new MyProductsEventFetchMore())}
        placeholder={
          <WineItem
            {...placeholder({
              itemType: WineItemType.Vote,
              coverHeight,
              forcePhoneLayout: true,
              showDescription: false,
              showPriceLabel: false,
            })}
          />
        }
        items={items.map((wine) => (
          <UnratedWineItem
            key={wine.urlString}
            wine={wine}
            coverHeight={coverHeight}
            onChanged={reload}
          />
        ))}
      />
    </TitledShelf>
  );
}
