import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { get, money, picture } from './back_end';
import type { Wine } from './back_end';
import type { Screens } from './screens';

interface Maker {
  firstName: string;
  lastName: string;
  country: string;
  description: string;
  followers: number;
  activeProducts: (Wine & { wineStyle: string })[];
}

/** A plain page of a winemaker, with the data in the upper part of the app's page. Benchmarks compare the two. */
export function MakerScreen({ navigation, route }: StackScreenProps<Screens, 'Maker'>) {
  const { url } = route.params;
  const [maker, setMaker] = useState<Maker>();
  useEffect(() => {
    void get(`/winemaker/${url}?loadProducts=true`).then((response) => setMaker(response.maker));
  }, [url]);
  if (!maker) return null;
  const { activeProducts: wines, country, description, firstName, followers, lastName } = maker;
  const wineStyles = [...new Set(wines.map(({ wineStyle }) => wineStyle))];
  return (
    <ScrollView style={styles.screen}>
      <Pressable role="button" onPress={() => navigation.goBack()}>
        <Text>Back</Text>
      </Pressable>
      <Image source={picture(url, 'winemaker')} style={styles.picture} />
      <Text role="heading">{`${firstName} ${lastName}`}</Text>
      <Text>{description}</Text>
      <Text>{`${followers} followers`}</Text>
      <Text>{`${country} | ${wines.length} wines | ${wineStyles.length} styles`}</Text>
      {wineStyles.map((style) => (
        <Text key={style}>{style}</Text>
      ))}
      <Text>{`${firstName}'s wines`}</Text>
      {wines.slice(0, 3).map((wine) => (
        <View key={wine.urlString}>
          <Image source={picture(wine.urlString, 'product')} style={styles.cover} />
          <Text>{wine.name}</Text>
          <Text>{money(wine.sorvinPrice)}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  picture: { width: '100%', height: 295 },
  cover: { width: 163, height: 98 },
});
