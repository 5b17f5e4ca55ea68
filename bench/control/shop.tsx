import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { StackScreenProps } from '@react-navigation/stack';
import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { demoCustomer } from '../../local_backend/shop/seed/customers';

// The least that can show the shop's wines: a list of them, and a screen with one wine's data.
interface Wine {
  urlString: string;
  name: string;
  header: string;
  region: string;
  country: string;
  winemakerName?: string;
  winemakerUrl?: string;
  listPrice: number;
  sorvinPrice: number;
  wouldBuyAgain: number;
  numberOfRatings: number;
}

type Screens = { List: undefined; Wine: { url: string } };

const headers = new Headers();

async function signIn(): Promise<void> {
  const { email, password } = demoCustomer;
  const body = new URLSearchParams({ customerEmail: email, password });
  const reply = await (await fetch('/login', { method: 'POST', body })).json();
  headers.set('authorization', `JWTBearer ${reply.responseData.token}`);
}

const get = async (path: string) => (await (await fetch(path, { headers })).json()).responseData;
const picture = (url: string, type: string) => ({
  uri: `/content/assortment/${url}/background?type=${type}`,
});
const money = (amount: number) => `£${amount.toFixed(2)}`;

function List({ navigation }: StackScreenProps<Screens, 'List'>) {
  const [wines, setWines] = useState<Wine[]>([]);
  useEffect(() => {
    void signIn()
      .then(() => get('/wines/assortment?page=0&assortmentName=frontPageBestSellers'))
      .then(({ products }) => setWines(products));
  }, []);
  return (
    <FlashList
      data={wines}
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

function WineScreen({ navigation, route }: StackScreenProps<Screens, 'Wine'>) {
  const { url } = route.params;
  const [wine, setWine] = useState<Wine>();
  const [points, setPoints] = useState<string[]>([]);
  useEffect(() => {
    void get(`/wines/${url}`).then(({ product }) => setWine(product));
    void fetch(`/content/assortment/${url}/whatWeThink?type=product`, { headers })
      .then((reply) => reply.text())
      .then((text) => setPoints(text.replaceAll('<li>', '').split('</li>')));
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
      <Text>{wine.winemakerName}</Text>
      <Text>{wine.header}</Text>
      <Text>{money(wine.listPrice)}</Text>
      <Text style={styles.price}>{money(wine.sorvinPrice)}</Text>
      <Text>{money(wine.listPrice - wine.sorvinPrice)}</Text>
      {points.map((point) => (
        <Text key={point}>{point}</Text>
      ))}
    </ScrollView>
  );
}

const Stack = createStackNavigator<Screens>();

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      <Stack.Screen name="List" component={List} />
      <Stack.Screen name="Wine" component={WineScreen} />
    </Stack.Navigator>
  </NavigationContainer>
));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, padding: 12 },
  cover: { width: 112, height: 84 },
  text: { flex: 1, gap: 4 },
  name: { fontSize: 16, fontWeight: '700' },
  price: { fontSize: 18, fontWeight: '700' },
  screen: { backgroundColor: 'white' },
  picture: { width: '100%', height: 295 },
  portrait: { width: 36, height: 36 },
});
