import { AccountBalance } from '../consumer_app/model/account/account_balance.ts';
import { SocialMediaResponse } from '../consumer_app/model/account/social_media_response.ts';
import { SorvinDetails } from '../consumer_app/model/account/sorvin_details.ts';
import { AppNotificationsListResponse } from '../consumer_app/model/app_notifications/app_notifications_list_response.ts';
import { AssortmentResponse } from '../consumer_app/model/assortment_response.ts';
import { Cart } from '../consumer_app/model/checkout/cart.ts';
import { CartSummary } from '../consumer_app/model/checkout/cart_summary.ts';
import { Checkout } from '../consumer_app/model/checkout/checkout.ts';
import { HoldLocationsResponse } from '../consumer_app/model/checkout/hold_locations_response.ts';
import { CommunicationPreferencesConfig } from '../consumer_app/model/communication_preferences/communication_preferences_config.ts';
import { CommunicationPreferencesResponse } from '../consumer_app/model/communication_preferences/communication_preferences_response.ts';
import { ContentResponse } from '../consumer_app/model/content/content_response.ts';
import { CountriesStatesResponse } from '../consumer_app/model/add_address/countries_states_response.ts';
import { Customer } from '../consumer_app/model/customer.ts';
import { FindFriendsResponse } from '../consumer_app/model/find_friends_response.ts';
import { FriendsResponse } from '../consumer_app/model/friends_response.ts';
import { AllFreeBottleResponse } from '../consumer_app/model/free_bottle/all_free_bottle_response.ts';
import { MarketplaceResponse } from '../consumer_app/model/marketplace/marketplace_response.ts';
import { MyAddressesResponse } from '../consumer_app/model/my_addresses_response.ts';
import { MyCardsResponse } from '../consumer_app/model/my_cards_response.ts';
import { MarketplaceBid } from '../consumer_app/model/orders/marketplace_bid.ts';
import { MyProductsPageResult } from '../consumer_app/model/my_product.ts';
import { Order } from '../consumer_app/model/orders/order.ts';
import { OrderDetail } from '../consumer_app/model/orders/order_detail.ts';
import { Case, CaseContent } from '../consumer_app/model/product/case.ts';
import { Maker } from '../consumer_app/model/product/maker.ts';
import {
  DislikeOptionsResponse,
  DislikeRatingResponse,
} from '../consumer_app/model/rating/dislike.ts';
import { PublicProfile } from '../consumer_app/model/public_profile.ts';
import { RatingResponse } from '../consumer_app/model/rating/rating_response.ts';
import { PromoResponse } from '../consumer_app/model/promos/promo_response.ts';
import { RecommendedProductsResponse } from '../consumer_app/model/product/recommended_products_response.ts';
import { ProductDetailResponse } from '../consumer_app/model/product/product_detail_response.ts';
import { ReportUserReason } from '../consumer_app/model/report_user/report_user_reason.ts';
import { Group } from '../consumer_app/model/groups/group.ts';
import { GroupPageResult, MyGroupsResponse } from '../consumer_app/model/groups/group_lists.ts';
import { GroupSortResponse } from '../consumer_app/model/groups/group_sort.ts';
import { BatchSwapProduct } from '../consumer_app/model/subscription/batch_swap_product.ts';
import { GetSubscriptionResponse } from '../consumer_app/model/subscription/get_subscription_response.ts';
import { Subscription } from '../consumer_app/model/subscription/subscription.ts';
import { SubscriptionProduct } from '../consumer_app/model/subscription/subscription_product.ts';
import { SubscriptionWinesResponse } from '../consumer_app/model/subscription/subscription_wines_response.ts';
import { SubscriptionsResponse } from '../consumer_app/model/subscription/subscriptions_response.ts';
import { LikersResponse } from '../consumer_app/model/wall_posts/likers_response.ts';
import { RepliesResponse } from '../consumer_app/model/wall_posts/replies_response.ts';
import { WallResponse } from '../consumer_app/model/wall_posts/wall_response.ts';
import { WinePlan, WinePlanSwapOptions } from '../consumer_app/model/wine_plan/wine_plan.ts';
import { WinePlanModel } from '../consumer_app/model/wine_plan/wine_plan_model.ts';
import { Profile } from '../consumer_app/model/wine_profile/profile.ts';
import { contentPages } from './shop/content/all_pages.ts';
import { landingPages } from './shop/content/landing_pages.ts';
import { Product } from '../consumer_app/model/product/product.ts';
import { AutocompleteResponse } from '../consumer_app/model/search/autocomplete_response.ts';
import { SearchPageResult } from '../consumer_app/model/search/search_page_result.ts';
import { assortments } from './shop/seed/assortments.ts';
import { seedDeals } from './shop/seed/deals.ts';
import { seedGroups } from './shop/seed/groups.ts';
import { seedItems } from './shop/seed/items.ts';
import { dislikeOutcomes } from './shop/seed/rating_outcomes.ts';
import { seedProducers } from './shop/seed/makers/all_makers.ts';
import { seedSubscriptions } from './shop/seed/subscriptions.ts';
import { seedTastes } from './shop/seed/tastes.ts';
import { offers } from './shop/subscriptions/offers.ts';
import { styleNames } from './shop/taste.ts';
import { schemaMismatches } from './testing/schema_mismatches.ts';
import type { ResponseModel } from './testing/schema_mismatches.ts';
import { signInClient } from './testing/sign_in_client.ts';

const cases = seedItems.filter(({ productType }) => productType === 'case');
const subscriptions = seedSubscriptions['emma-harding'] ?? [];
const urls = (items: readonly { urlString: string }[]) => items.map(({ urlString }) => urlString);

const views = ['', 'Wines', 'Cases', 'Winemakers', 'Groups', 'Other Products'];

/** The requests to test, each with the app's model of its response. `*` in a path stands for each of the `values`. */
const requests: [path: string, model: ResponseModel, values?: string[]][] = [
  ['wines/*', ProductDetailResponse, urls(seedItems)],
  ['v1/cases/*.json', { product: Case, caseContents: [CaseContent] }, urls(cases)],
  ['winemaker/*?loadProducts=true', { maker: Maker }, urls(seedProducers)],
  ['wines/*/dislikeOptions', DislikeOptionsResponse, ['wine-liked', 'wine-film']],
  ['POST wines/*/review?rating=5.0', RatingResponse, ['wine-liked', 'wine-sold-out']],
  ['POST wines/*/dislike?type=PRICE', DislikeRatingResponse, Object.keys(dislikeOutcomes)],
  ['preorders', { preorders: [Case] }],
  ['wines/assortment?page=0&assortmentName=*', AssortmentResponse, Object.keys(assortments)],
  ['cart/details', { cart: Cart }],
  ['cart/summary', { cart: CartSummary }],
  ['customer/details', { customer: Customer }],
  ['customer/account/balance', AccountBalance],
  ['buddy/connect/status', SocialMediaResponse],
  ['account/sorvin/details', SorvinDetails],
  ['cart/checkoutdetails', Checkout],
  ['checkout/hold-locations?shippingAddressId=310551', HoldLocationsResponse],
  ['customer/addresses', MyAddressesResponse],
  ['customer/address/countriesandstates', CountriesStatesResponse],
  ['customer/activeCards', MyCardsResponse],
  ['v1/customer/orders/last', OrderDetail],
  ['customer/orders/recent', { orders: [Order] }],
  ['customer/marketplacebids', { marketplaceBids: [MarketplaceBid] }],
  ['customer/wines/ratings?firstResult=0&filter=*', MyProductsPageResult, ['', 'RATABLE', 'RATED']],
  ['products/recommendations?limit=10', RecommendedProductsResponse],
  ['account/subscriptions', SubscriptionsResponse],
  [
    'v2/account/subscriptions/*/wines',
    SubscriptionWinesResponse,
    subscriptions.map(({ id }) => String(id)),
  ],
  [
    'account/subscriptions/*/products/swap?free=false',
    { batchSwapProducts: [BatchSwapProduct] },
    subscriptions.map(({ id }) => String(id)),
  ],
  ['subscriptions/*/code', { subscription: Subscription }, offers.map(({ code }) => code)],
  ['customer/subscriptions?productId=20109', GetSubscriptionResponse],
  [
    'customer/subscriptions/products?productFamilyIds=51008&productFamilyIds=56015',
    { subscriptionProducts: [SubscriptionProduct] },
  ],
  [
    'buddy/customer/emma-harding/*?firstResult=0',
    FriendsResponse,
    ['newfollowing', 'newfollowers', 'winemakers'],
  ],
  [
    'POST buddy/findFriends/email?emailAddresses=*',
    FindFriendsResponse,
    ['margaret.pell@example.com, hannah.birch@example.com, barnaby.quill@post.test, a@b.example'],
  ],
  ['v1/customer/wineplan/model', WinePlanModel],
  ['v1/customer/wineplan/case', WinePlan],
  ['v1/customer/wineplan/case/products/20109/swap', WinePlanSwapOptions],
  ['taster/profile', { profile: Profile }],
  ['taster/*/profile', { profile: Profile }, Object.keys(seedTastes)],
  ['products/style/*', AssortmentResponse, Object.keys(styleNames)],
  ['settings/communicationpreference/get', CommunicationPreferencesResponse],
  ['settings/communicationpreference/config', { config: CommunicationPreferencesConfig }],
  ['customer/free-bottle-detail/all', AllFreeBottleResponse],
  ['promotion/*', PromoResponse, Object.keys(landingPages)],
  ['pitch/latest', MarketplaceResponse],
  ['pitch/*', MarketplaceResponse, Object.values(seedDeals).map(({ id }) => String(id))],
  ['content/assortment?contentPath=*', ContentResponse, Object.keys(contentPages)],
  ['POST pagedSearch?pageNum=0&pageSize=50&searchText&view=*', SearchPageResult, views],
  ['POST pagedSearch?pageNum=0&pageSize=10&searchText=*', SearchPageResult, ['malbek']],
  ['autocomplete?query=*', AutocompleteResponse, ['mal', 'ro', '']],
  ['newwall/customer/*?orderBy=ACTIVITY&filter', WallResponse, ['emma-harding', 'margaret-pell']],
  ['wall/*/replies', RepliesResponse, ['879900']],
  ['wall/*/likes', LikersResponse, ['879900']],
  [
    'customer/*/profile',
    { profile: PublicProfile },
    ['emma-harding', 'orlo-brightwell', 'customer-66002'],
  ],
  ['groups/*.json', { group: Group }, urls(seedGroups)],
  ['groups/list?page=*', GroupPageResult, ['1', '3']],
  ['groups/sortorders', GroupSortResponse],
  ['customer/groups/list', MyGroupsResponse],
  ['customer/report-customer-reasons', { data: [ReportUserReason] }],
  ['appnotifications/list', AppNotificationsListResponse],
  ['topRecommendation?searchText=malbec', { product: Product }],
];

test.each(requests)(
  'returns data that the app’s model can parse for %s',
  async (path, model, values = ['']) => {
    const { send } = await signInClient();
    await send('POST', '_control/basket');
    const mismatches: string[] = [];
    for (const value of values) {
      const request = path.replace('*', encodeURIComponent(value));
      const isPost = request.startsWith('POST ');
      const response = await (isPost ? send('POST', request.slice(5)) : send('GET', request));
      expect([request, response.metaData.responseCode]).toEqual([request, 200]);
      const data = response.responseData;
      // Some responses have no data, for example if there is no similar wine to recommend after a review.
      if (Object.keys(data).length > 0) mismatches.push(...schemaMismatches(data, model, request));
    }
    expect(mismatches).toEqual([]);
  },
);
