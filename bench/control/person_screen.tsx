import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { get, picture } from './back_end';
import type { Wine } from './back_end';
import type { Screens } from './screens';

interface Person {
  name: string;
  followers: number;
  following: number;
  posts: number;
  iFollowThisCustomer: boolean;
  favouriteWines: Wine[] | null;
}

const kinds = ['Reds', 'Whites', 'Other'];

/** A plain profile of a customer, with the data in the upper part of the app's page. Benchmarks compare the two. */
export function PersonScreen({ navigation, route }: StackScreenProps<Screens, 'Person'>) {
  const { url } = route.params;
  const [person, setPerson] = useState<Person>();
  useEffect(() => {
    void get(`/customer/${url}/profile`).then(({ profile }) => setPerson(profile));
  }, [url]);
  if (!person) return null;
  const { favouriteWines, followers, following, iFollowThisCustomer, name, posts } = person;
  const [wine] = favouriteWines ?? [];
  return (
    <ScrollView role="main" style={styles.screen}>
      <Pressable role="button" onPress={() => navigation.goBack()}>
        <Text>Back</Text>
      </Pressable>
      <Text role="heading">{name}</Text>
      {[followers, following, posts].map((count, index) => (
        <Text key={index}>{count.toLocaleString('en-GB')}</Text>
      ))}
      <Text>{iFollowThisCustomer ? 'Following' : 'Follow'}</Text>
      <Taste url={url} />
      {wine && (
        <View>
          <Image source={picture(wine.urlString, 'product')} style={styles.cover} />
          <Text>{wine.name}</Text>
        </View>
      )}
    </ScrollView>
  );
}

function Taste({ url }: { url: string }) {
  const [taste, setTaste] = useState<object>();
  useEffect(() => {
    void get(`/taster/${url}/profile`).then(({ profile }) => setTaste(profile));
  }, [url]);
  return taste && kinds.map((kind) => <Text key={kind}>{kind}</Text>);
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  cover: { width: 342, height: 192 },
});
