import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { BasketBloc } from '../blocs/basket_bloc';
import {
  BasketEventCheckoutAfterStashing,
  BasketEventFetch,
  BasketEventUpsellFetchRules,
} from '../blocs/events/bloc_basket_event';
import { FreeBottleEventFetch } from '../blocs/events/bloc_free_bottle_event';
import { UpdateCartEventUndo } from '../blocs/events/bloc_update_cart_event';
import { freeBottleBlocProvider } from '../blocs/free_bottle_bloc';
import type { BasketState } from '../blocs/states/bloc_basket_state';
import type { CartItem } from '../model/checkout/cart_item';
import { basketPageTexts as texts } from '../strings/uk/basket_page_texts';
import { useBlocEffect, useBlocState } from '../shared/bloc_hooks';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { useProvider } from '../shared/provider_container';
import { fill } from '../shared/fill';
import { basketBlocProvider } from '../top_level_providers';
import { BasketSkeleton } from '../widgets/basket/basket_skeleton';
import { BasketView } from '../widgets/basket/basket_view';
import { useAppBarScroll } from '../widgets/ui_library/page/animated_app_bar';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { PaddedElement } from '../widgets/ui_library/page/padded_element';

/** The customer's basket, in its tab or, with `showAppBar`, as a page on top of others. */
export function BasketPage({ showAppBar = false }: { showAppBar?: boolean }) {
  const restartTimer = usePageAnalytics({
    pageName: 'basket',
    resetTimersOnInit: showAppBar,
    sharesTimer: true,
  });
  const bloc = useProvider(basketBlocProvider);
  const freeBottleBloc = useProvider(freeBottleBlocProvider);
  const scroll = useAppBarScroll();
  useEffect(() => {
    // In the basket tab, send no request if the basket was loaded recently: the home page loads it, too.
    bloc.emitEvent(new BasketEventFetch({ showFetching: true, skipIfRecent: !showAppBar }));
    bloc.emitEvent(new BasketEventUpsellFetchRules());
  }, [bloc, showAppBar]);
  useEffect(() => {
    freeBottleBloc.emitEvent(new FreeBottleEventFetch({ skipIfRecent: true }));
  }, [freeBottleBloc]);
  useReloadWhenOutdated(bloc);
  useBlocEffect(bloc, (state) => reactOnce(bloc, state), { replay: true });

  useBlocState(bloc);

  return (
    <ScrollPage title={texts.title} hasBar={showAppBar} scroll={scroll} isPadded={false}>
      <LoadableView
        data={bloc.cart}
        hasFailed={bloc.hasFailed}
        skeleton={
          <PaddedElement>
            <BasketSkeleton />
          </PaddedElement>
        }
        onRetry={() =>
          bloc.emitEvent(new BasketEventFetch({ showFetching: true, skipIfRecent: true }))
        }
      >
        {(cart) => (
          <BasketView
            bloc={bloc}
            cart={cart}
            scrollOffset={scroll.offset}
            onHelpClosed={restartTimer}
          />
        )}
      </LoadableView>
    </ScrollPage>
  );
}

/**
 * Reloads the basket after the customer has added a product on another page. Most other pages update only the number on
 * the basket tab's badge.
 */
function useReloadWhenOutdated(bloc: BasketBloc): void {
  const isFocused = useIsFocused();
  useBlocState(bloc);
  const [pageQuantity, badgeQuantity] = [bloc.cart?.totalQuantity, bloc.cartSummary?.totalQuantity];
  const isOutdated =
    pageQuantity !== undefined && badgeQuantity !== undefined && pageQuantity !== badgeQuantity;
  useEffect(() => {
    if (!isFocused || !isOutdated) return;
    bloc.emitEvent(new BasketEventFetch({ skipIfRecent: true }));
  }, [bloc, isFocused, isOutdated]);
}

const stashesSeen = new WeakSet<BasketState>();

/**
 * Handles a new state of the basket: for example, offers to undo a removal. Handles each state only once, even if two
 * basket pages are mounted, one in its tab and one on top of other pages.
 */
function reactOnce(bloc: BasketBloc, state: BasketState): void {
  const { refusedItem, stashComplete, undoCartItem } = state;
  state.refusedItem = state.undoCartItem = undefined;
  if (refusedItem) explainRefusal(refusedItem);
  if (undoCartItem && undoCartItem.freeBottleId === undefined) offerUndo(bloc, undoCartItem);
  if (stashComplete && !stashesSeen.has(state)) {
    stashesSeen.add(state);
    bloc.emitEvent(new BasketEventCheckoutAfterStashing());
  }
}

function offerUndo(bloc: BasketBloc, cartItem: CartItem): void {
  showSnackBar(fill(texts.removed, { product: cartItem.name ?? '' }), {
    replacesCurrent: true,
    action: { label: texts.undo, onPress: () => bloc.emitEvent(new UpdateCartEventUndo(cartItem)) },
  });
}

function explainRefusal({ quantity = 0, stock = Infinity, stockMessage }: CartItem): void {
  showSnackBar(stock <= quantity ? stockMessage : texts.invalidProduct);
}
