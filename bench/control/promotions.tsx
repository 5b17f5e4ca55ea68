import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { get, picture, uncachedUrl } from './back_end';

type Promotion = Partial<Record<string, string>>;

/**
 * Loads a page that the shop's editors have written. Returns an object with its texts: each key is the name of a text,
 * such as `title`.
 */
async function fetchTexts(contentPath: string): Promise<Promotion> {
  const content = await get(`/content/assortment?contentPath=${encodeURIComponent(contentPath)}`);
  return Object.fromEntries(
    content.objects.map(({ name, labelText }: Promotion) => [name, labelText]),
  );
}

/**
 * Returns promotions for the next cases of subscriptions to Wine Cellaro and Vellara. Leaves out cases that the shop
 * hasn't assembled yet.
 */
async function fetchNextCases(): Promise<Promotion[]> {
  const { customerSubscriptionList } = await get('/account/subscriptions');
  const clubs = (customerSubscriptionList as { id: number; subscriptionName: string }[]).filter(
    ({ subscriptionName }) => /cellaro|vellara/i.test(subscriptionName),
  );
  const found = await Promise.all(
    clubs.map(async ({ id, subscriptionName }) => {
      const { batchCase } = await get(`/v2/account/subscriptions/${id}/wines`);
      return batchCase ? { title: subscriptionName, actionText: 'View case', imageUrl } : [];
    }),
  );
  return found.flat();
}

const imageUrl = '/images/content-images/app/vellara/vellara-phone.jpg';

/** Returns the promotions in the app's order: the next cases of subscriptions, the free sample, then all others. */
async function fetchPromotions(): Promise<Promotion[]> {
  const [cases, { data }, paths] = await Promise.all([
    fetchNextCases(),
    get('/customer/free-bottle-detail/all'),
    fetchTexts('app-web-promos-v2.html'),
  ]);
  const { name, urlString } = data[0].freeBottle.chosenProduct;
  const promotions = Object.values(paths).map((path = '') => fetchTexts(path));
  return [
    ...cases,
    { title: name, actionText: 'Add to basket', imageUrl: picture(urlString, 'product').uri },
    ...(await Promise.all(promotions)),
  ];
}

/** Shows the promotions that the app has above its shelves. */
export function Promotions() {
  const [promotions, setPromotions] = useState<Promotion[]>([]);
  const [banner, setBanner] = useState<Promotion>();
  useEffect(() => {
    void fetchPromotions().then(setPromotions);
    void fetchTexts('app-home-web-banner.html').then(setBanner);
  }, []);
  return (
    <View style={styles.promotions}>
      <ScrollView horizontal style={styles.row}>
        {promotions.map((promotion) => (
          <Card key={promotion['title']} promotion={promotion} />
        ))}
      </ScrollView>
      {banner && <Card promotion={banner} />}
    </View>
  );
}

const Card = ({ promotion }: { promotion: Promotion }) => {
  const { actionText, description, imageUrl, title } = promotion;
  return (
    <View style={styles.card}>
      {imageUrl && (
        <Image source={{ uri: uncachedUrl(imageUrl) }} style={StyleSheet.absoluteFill} />
      )}
      <Text style={styles.title}>{title}</Text>
      <Text>{description}</Text>
      {actionText && (
        <Pressable role="button">
          <Text>{actionText}</Text>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  promotions: { minHeight: 550 },
  row: { height: 350, flexGrow: 0 },
  card: { width: 390, padding: 16, gap: 16 },
  title: { fontSize: 30, fontWeight: '700' },
});
