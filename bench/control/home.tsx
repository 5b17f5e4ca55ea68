import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { get, money, picture, signIn } from './back_end';
import type { Wine } from './back_end';
import { Promotions } from './promotions';
import type { Navigation } from './wine_screen';

/** The data that the app's first tab shows, bare. */
export function Home() {
  const [isSignedIn, setIsSignedIn] = useState(false);
  useEffect(() => void signIn().then(() => setIsSignedIn(true)), []);
  if (!isSignedIn) return null;
  return (
    <ScrollView>
      <Promotions />
      <Shelf title="Brand new wines" name="frontPageBrandNew" />
      <Shelf title="Best offers" name="frontPageBestOffers - LoggedIn" />
    </ScrollView>
  );
}

function Shelf({ title, name }: { title: string; name: string }) {
  const navigation = useNavigation<Navigation>();
  const [wines, setWines] = useState<Wine[]>([]);
  useEffect(() => {
    const shelf = `/wines/assortment?page=0&assortmentName=${encodeURIComponent(name)}`;
    void get(shelf).then(({ products }) => setWines(products));
  }, [name]);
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
