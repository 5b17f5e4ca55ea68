import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { get, uncachedUrl } from './back_end';
import type { Club, Navigation } from './screens';

interface CustomerSubscription {
  id: number;
  subscriptionName: string;
  frequency: number;
  quantity: number;
  setPrice: number | null;
  subscriptionProductPricing?: {
    subscriptionProductMetadata: { bottleQuantity: number; frequencyPeriod: string };
  };
}

async function fetchClubs(): Promise<Club[]> {
  const { allAddresses, creditCards, customerSubscriptionList } =
    await get('/account/subscriptions');
  const [{ line1, city, region, postcode }] = allAddresses;
  const clubs = (customerSubscriptionList as CustomerSubscription[]).flatMap((subscription) => {
    const { frequency, quantity, subscriptionName, subscriptionProductPricing } = subscription;
    const cellaroTerms = { bottleQuantity: quantity, frequencyPeriod: `${frequency} months` };
    const terms =
      subscriptionProductPricing?.subscriptionProductMetadata ??
      (subscriptionName === 'WineCellaro' ? cellaroTerms : undefined);
    return terms ? { ...subscription, terms } : [];
  });
  return Promise.all(
    clubs.map(async ({ id, setPrice, subscriptionName, terms }) => {
      const { batchCase, batchMembership } = await get(`/v2/account/subscriptions/${id}/wines`);
      return {
        name: subscriptionName,
        bottles: terms.bottleQuantity,
        frequency: terms.frequencyPeriod,
        price: batchCase?.price ?? setPrice ?? 0,
        deliveryFrom: batchMembership?.deliveryDateStart,
        address: [line1, city, region, postcode].join(', '),
        cardDigits: creditCards[0].lastFourDigits,
      };
    }),
  );
}

/** A plain list of subscriptions. A benchmark measures how long it takes to open a subscription from this list. */
export function Subscriptions() {
  const navigation = useNavigation<Navigation>();
  const [clubs, setClubs] = useState<Club[]>([]);
  useEffect(() => void fetchClubs().then(setClubs), []);
  return (
    <ScrollView>
      {clubs.map((club) => (
        <View key={club.name} style={styles.row}>
          <Image
            source={{ uri: uncachedUrl('/images/content-images/my-subs/cards/case.jpg') }}
            style={styles.cover}
          />
          <Text>{new Date(club.deliveryFrom).toDateString()}</Text>
          <Pressable role="button" onPress={() => navigation.push('Club', club)}>
            <Text>{`View ${club.name}`}</Text>
          </Pressable>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, padding: 12 },
  cover: { width: 163, height: 108 },
});
