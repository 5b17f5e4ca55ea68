import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { get, money, picture } from './back_end';
import type { Wine } from './back_end';
import type { Screens } from './screens';

/** A plain page of a wine, with the data in the upper part of the app's page. Benchmarks compare the two. */
export function WineScreen({ navigation, route }: StackScreenProps<Screens, 'Wine'>) {
  const { url } = route.params;
  const [wine, setWine] = useState<Wine>();
  const [taste, setTaste] = useState<object>();
  useEffect(() => {
    void get(`/wines/${url}`).then(({ product }) => setWine(product));
    void get('/taster/profile').then(({ profile }) => setTaste(profile));
  }, [url]);
  if (!wine) return null;
  return (
    <ScrollView style={styles.screen}>
      <Pressable role="button" onPress={() => navigation.goBack()}>
        <Text>Back</Text>
      </Pressable>
      <Image source={picture(url, 'product')} style={styles.picture} />
      <Text>{`${wine.wouldBuyAgain} of ${wine.numberOfRatings} would buy it again`}</Text>
      <Text role="heading" style={styles.name}>
        {wine.name}
      </Text>
      <Image source={picture(wine.winemakerUrl ?? '', 'winemaker')} style={styles.portrait} />
      <Pressable
        role="link"
        onPress={() => navigation.push('Maker', { url: wine.winemakerUrl ?? '' })}
      >
        <Text>{`By ${wine.winemakerName}`}</Text>
      </Pressable>
      <Text>{wine.header}</Text>
      <Text>{money(wine.listPrice)}</Text>
      <Text style={styles.price}>{money(wine.sorvinPrice)}</Text>
      <Text>{money(wine.listPrice - wine.sorvinPrice)}</Text>
      {taste && <Text>{`${Math.round(wine.recommendationScore * 100)}% match for you`}</Text>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  picture: { width: '100%', height: 295 },
  portrait: { width: 36, height: 36 },
  name: { fontSize: 16, fontWeight: '700' },
  price: { fontSize: 18, fontWeight: '700' },
});
