import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { get, money, picture, signIn } from './back_end';
import type { Wine } from './back_end';
import { Promotions } from './promotions';
import type { Navigation } from './screens';

/** A plain home tab for comparison. Loads the same data as the upper part of the app's home tab. */
export function Home() {
  const [isSignedIn, setIsSignedIn] = useState(false);
  useEffect(() => void signIn().then(() => setIsSignedIn(true)), []);
  if (!isSignedIn) return null;
  return (
    <ScrollView>
      <Promotions />
      <Shelf title="Would you buy these again?" fetch={fetchUnrated} />
      <Shelf title="Wines you'll love" fetch={fetchRecommended} />
      <Shelf title="Brand new wines" fetch={fetchNew} />
    </ScrollView>
  );
}

const fetchUnrated = async (): Promise<Wine[]> =>
  (await get('/customer/wines/ratings?firstResult=0&filter=RATABLE&search=')).ratings;

const fetchNew = async (): Promise<Wine[]> =>
  (await get('/wines/assortment?page=0&assortmentName=frontPageBrandNew')).products;

async function fetchRecommended(): Promise<Wine[]> {
  const { recommendations } = await get('/products/recommendations?preferenceLevel=LIKE&limit=10');
  const ids = recommendations.map(({ productId }: { productId: number }) => productId);
  return (await get(`/v1/products?productIds=${ids.join('&productIds=')}`)).products;
}

function Shelf({ title, fetch }: { title: string; fetch: () => Promise<Wine[]> }) {
  const navigation = useNavigation<Navigation>();
  const [wines, setWines] = useState<Wine[]>([]);
  useEffect(() => void fetch().then(setWines), [fetch]);
  return (
    <View style={styles.shelf}>
      <Text style={styles.title}>{title}</Text>
      <FlashList
        horizontal
        data={wines}
        keyExtractor={({ urlString }) => urlString}
        renderItem={({ item }) => (
          <Pressable
            role="link"
            onPress={() => navigation.push('Wine', { url: item.urlString })}
            style={styles.wine}
          >
            <Image source={picture(item.urlString, 'product')} style={styles.cover} />
            <Text numberOfLines={3}>{item.name}</Text>
            <Text style={styles.price}>{money(item.sorvinPrice)}</Text>
          </Pressable>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  shelf: { height: 220 },
  title: { fontSize: 18, fontWeight: '700' },
  wine: { width: 126, marginHorizontal: 8, gap: 8 },
  cover: { width: 126, height: 76 },
  price: { fontWeight: '700' },
});
