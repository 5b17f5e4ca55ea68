import type { Catalogue } from '../shop/catalogue.ts';
import { cutOut } from '../shop/pictures/bottle.ts';
import { caseScene } from '../shop/pictures/case_scene.ts';
import { homeAnimation } from '../shop/pictures/home_animation.ts';
import { landscape } from '../shop/pictures/landscape.ts';
import { makerPortrait } from '../shop/pictures/maker_portrait.ts';
import { paymentCard } from '../shop/pictures/payment_card.ts';
import { portrait } from '../shop/pictures/portrait.ts';
import { productScene } from '../shop/pictures/shelf_scene.ts';
import { fullNameOf } from '../shop/records/wall_post_record.ts';
import { toast } from '../shop/pictures/toast.ts';
import { signupScenes } from '../shop/pictures/signup_scenes.ts';
import { tourScenes } from '../shop/pictures/tour_scenes.ts';
import {
  bareJson,
  file,
  picture,
  refused,
  type BackendResponse,
} from '../server/backend_response.ts';
import { openRoute, route } from '../server/route.ts';

/** For each kind of subscription, the `urlString` of the item whose picture its card shows. */
const subscriptionPictures: Record<string, string | undefined> = {
  vellara: 'wine-fine',
  wine_cellaro: 'case-sorvin-only',
  svo: 'wine-reservable',
  case: '12-bottle-brasko',
};

/** Maps the paths of pictures that advertise a subscription to the `urlString` of the item in the picture. */
const offerPictures: Record<string, string | undefined> = {
  'subscriptions/landing-pages/vantrel/card.jpg': 'case-mixed',
  'subscriptions/landing-pages/vellara/card.jpg': 'wine-fine',
  'subscriptions/landing-pages/quillane/card.jpg': 'case-reds',
  'subscriptions/landing-pages/telmira/card.jpg': 'case-free-bottle',
  'subscriptions/landing-pages/fenward/card.jpg': 'fenward-club-case',
  'subscriptions/landing-pages/corlise/card.jpg': 'case-free-delivery',
  'order-confirmation/xmas-preorder.jpg': 'case-special-delivery',
  'order-confirmation/brasko-oc-2021.jpg': '12-bottle-brasko',
  'order-confirmation/galvero.jpg': 'case-whites',
};

export const imageRoutes = [
  ...['headline', 'mobileHeadline', 'background'].map((asset) =>
    openRoute('GET', `content/assortment/{url}/${asset}`, ({ params, shop }) =>
      sceneOf(shop.catalogue, params.url),
    ),
  ),
  openRoute('GET', 'content/assortment/{url}/mediumCutout', ({ params, shop }) => {
    const item = shop.catalogue.byUrl(params.url);
    if (!item || item.hasNoPicture) return noPicture();
    return picture(item.productType === 'case' ? caseScene(item) : cutOut(item));
  }),

  openRoute('GET', 'images/content-images/{path*}', ({ params, shop }) => {
    if (params.path === 'app/home/animation') return bareJson(homeAnimation);
    const scene = signupScenes[params.path] ?? tourScenes[params.path];
    if (scene) return picture(scene(shop.catalogue));
    const card = /^checkout\/cards\/([^/]+)\.png$/.exec(params.path)?.[1];
    if (card) return picture(paymentCard(card.replaceAll('_', ' ')));
    const subscription = /^my-subs\/cards\/([^/]+)\.jpg$/.exec(params.path)?.[1] ?? '';
    const item = subscriptionPictures[subscription] ?? offerPictures[params.path];
    return item ? sceneOf(shop.catalogue, item) : picture(landscape(params.path));
  }),

  // Simulates the thumbnails of the external video site.
  openRoute('GET', 'vi/{film}/0.jpg', ({ params }) => picture(landscape(params.film))),

  route('GET', 'customer/{url}/avatar', ({ params, shop }) => {
    const customer = shop.customers.find(({ details }) => details.urlString === params.url);
    if (customer?.photo) return file({ bytes: customer.photo, type: 'image/jpeg' });
    return customer ? picture(portrait(fullNameOf(customer.details))) : noPicture();
  }),
  route('GET', 'groups/{url}/image', ({ params }) => picture(toast(params.url))),
];

function sceneOf(catalogue: Catalogue, url: string): BackendResponse {
  const maker = catalogue.makerAt(url);
  if (maker) return picture(maker.pronoun ? makerPortrait(maker) : landscape(url));
  const item = catalogue.byUrl(url);
  if (!item || item.hasNoPicture) return noPicture();
  return picture(item.productType === 'case' ? caseScene(item) : productScene(item));
}

function noPicture(): BackendResponse {
  return refused(404, 'There is no such picture.');
}
