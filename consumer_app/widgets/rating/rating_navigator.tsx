import { useRef } from 'react';
import type { ReactElement } from 'react';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { ProductDetailEventFetch } from '../../blocs/events/bloc_product_detail_event';
import { RatingEventFetchDislikeOptions } from '../../blocs/events/bloc_rating_event';
import { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import type { RatingBloc } from '../../blocs/rating_bloc';
import type { RatingState } from '../../blocs/states/bloc_rating_state';
import type { Product } from '../../model/product/product';
import type { DislikeRatingResponse } from '../../model/rating/dislike';
import type { Rating } from '../../model/rating/rating';
import { productRoutes } from '../../routes/product_routes';
import { HeapService } from '../../services/heap_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useProvider } from '../../shared/provider_container';
import { customerProvider } from '../../top_level_providers';
import { HeightAdaptingAnimatedSwitcher } from '../sheet/height_adapting_animated_switcher';
import type { Switcher } from '../sheet/height_adapting_animated_switcher';
import { LoadableView } from '../ui_library/page/loadable_view';
import { RatePageConf } from './rate_page_conf';
import { RatePageDislikeOptions } from './rate_page_dislike_options';
import { RatePageLikeSuggestions } from './rate_page_like_suggestions';
import { RatePageReview } from './rate_page_review';
import { RatePageSvoSignup, canOfferNextVintages } from './rate_page_svo_signup';
import { RatePageSvoSignupConf } from './rate_page_svo_signup_conf';
import { SheetPageSkeleton } from '../sheet/sheet_page';

enum RatingRoute {
  Review = 'RatingRoute.Review',
  LikeSuggestions = 'RatingRoute.LikeSuggestions',
  DislikeOptions = 'RatingRoute.DislikeOptions',
  SvoSignup = 'RatingRoute.SvoSignup',
  SvoSignupConf = 'RatingRoute.SvoSignupConf',
  Conf = 'RatingRoute.Conf',
}

interface RatingNavigatorProps {
  bloc: RatingBloc;
  product: Product;
  rating: Rating | undefined;
  wouldBuyAgain: boolean | undefined;
  close: () => void;
}

/** The steps of the rating sheet. The customer can't go back, because a saved review can't be undone. */
export function RatingNavigator({
  bloc,
  product,
  rating,
  wouldBuyAgain,
  close,
}: RatingNavigatorProps) {
  const customer = useProvider(customerProvider);
  const switcher = useRef<Pick<Switcher, 'push'>>(null);
  const currentRoute = useRef(RatingRoute.Review);
  const switchPage = (route: RatingRoute, page: ReactElement) => {
    currentRoute.current = route;
    switcher.current?.push(() => page);
  };
  const track = (eventName: string, more: EventProperties = {}) =>
    HeapService.instance().track(eventName, {
      properties: () => ({ ...more, product: product.name, product_url: product.urlString }),
    });

  const finish = (productUrl?: string) => {
    close();
    if (productUrl === undefined) return;
    const eventPath = 'rate_dislike_load_alternate';
    void rootNavigator.push(productRoutes.product, { productUrl, eventPath });
  };
  const showThanks = (isLiked: boolean, dislike?: DislikeRatingResponse) =>
    switchPage(
      RatingRoute.Conf,
      <RatePageConf
        product={product}
        wouldBuyAgain={isLiked}
        dislike={dislike}
        onFinish={finish}
      />,
    );
  const offerNextVintages = () => {
    track('display_svo_rating_signup', { event_path: 'rate_page_review' });
    const openStepAfterOffer = (signedUp: boolean) => {
      if (currentRoute.current !== RatingRoute.SvoSignup) return;
      if (!signedUp) showThanks(true);
      else {
        const page = <RatePageSvoSignupConf product={product} onDone={() => showThanks(true)} />;
        switchPage(RatingRoute.SvoSignupConf, page);
      }
    };
    const page = <RatePageSvoSignup product={product} onDone={openStepAfterOffer} />;
    switchPage(RatingRoute.SvoSignup, page);
  };
  const openStepAfterReview = (state: RatingState) => {
    if (!bloc.storedReview?.wouldBuyAgain) {
      track('would_not_buy_again');
      bloc.emitEvent(new RatingEventFetchDislikeOptions(product));
      const page = <RatePageDislikeOptions bloc={bloc} product={product} />;
      switchPage(RatingRoute.DislikeOptions, page);
      return;
    }
    track('would_buy_again');
    if (canOfferNextVintages(product, customer)) offerNextVintages();
    else if (state.suggestionsCompleted) showThanks(true);
    else {
      switchPage(
        RatingRoute.LikeSuggestions,
        <RatePageLikeSuggestions
          bloc={bloc}
          product={product}
          ratingState={state}
          onSkip={() => showThanks(true)}
        />,
      );
    }
  };
  // Opens the next step after the response for the current one. Ignores late responses for previous steps.
  useBlocEffect(
    bloc,
    (state) => {
      const { dislikeOptions, dislikeRatingResponse, ratingResponse, suggestionsCompleted } = state;
      if (currentRoute.current === RatingRoute.Review) {
        if (ratingResponse) openStepAfterReview(state);
      } else if (currentRoute.current === RatingRoute.LikeSuggestions) {
        if (suggestionsCompleted) showThanks(true);
      } else if (currentRoute.current === RatingRoute.DislikeOptions) {
        if (dislikeRatingResponse || dislikeOptions?.length === 0)
          showThanks(false, dislikeRatingResponse);
      }
    },
    { replay: false },
  );

  return (
    <HeightAdaptingAnimatedSwitcher
      ref={switcher}
      isForwardOnly
      builder={() => (
        <RatePageReview
          bloc={bloc}
          product={product}
          rating={rating}
          wouldBuyAgain={wouldBuyAgain}
          onCancel={close}
        />
      )}
    />
  );
}

/** Loads the product and the customer's previous rating before it shows the first step. */
export function LoadedRatingNavigator({
  productUrl,
  ...rest
}: Omit<RatingNavigatorProps, 'product' | 'rating'> & { productUrl: string }) {
  const load = () => new ProductDetailEventFetch(productUrl);
  const productBloc = useOwnedBloc(() => new ProductDetailBloc(), load);
  useBlocState(productBloc);
  return (
    <LoadableView
      data={productBloc.productDetailResponse}
      skeleton={<SheetPageSkeleton height={470} />}
      onRetry={() => productBloc.emitEvent(load())}
    >
      {({ customerRating, product }) => (
        <RatingNavigator {...rest} product={product!} rating={customerRating} />
      )}
    </LoadableView>
  );
}
