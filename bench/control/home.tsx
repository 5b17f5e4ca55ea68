import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { get, money, picture, signIn } from './back_end';
import { Promotions } from './promotions';
import type { Wine } from './back_end';
import type { Navigation } from './wine_screen';

/** The data that the app's first tab shows, bare. */
export function Home() {
  const navigation = useNavigation<Navigation>();
  const [isSignedIn, setIsSignedIn] = useState(false);
  const [wines, setWines] = useState<Wine[]>([]);
  useEffect(() => {
    void signIn()
      .then(() => {
        setIsSignedIn(true);
        return get('/wines/assortment?page=0&assortmentName=frontPageBestSellers');
      })
      .then(({ products }) => setWines(products));
  }, []);
  return (
    <FlashList
      data={wines}
      ListHeaderComponent={isSignedIn ? <Promotions /> : null}
      keyExtractor={({ urlString }) => urlString}
      renderItem={({ item }) => (
        <Pressable
          role="link"
          onPress={() => navigation.push('Wine', { url: item.urlString })}
          style={styles.row}
        >
          <Image source={picture(item.urlString, 'product')} style={styles.cover} />
          <View style={styles.text}>
            <Text style={styles.name}>{item.name}</Text>
            <Text>{`${item.region}, ${item.country}`}</Text>
            <Text style={styles.price}>{money(item.sorvinPrice)}</Text>
            <Text>{money(item.listPrice)}</Text>
          </View>
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, padding: 12 },
  cover: { width: 112, height: 84 },
  text: { flex: 1, gap: 4 },
  name: { fontSize: 16, fontWeight: '700' },
  price: { fontSize: 18, fontWeight: '700' },
});
