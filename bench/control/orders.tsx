import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { get, money } from './back_end';
import type { Navigation } from './screens';

interface PastOrder {
  id: number;
  targetDeliveryDate: number;
  totalPrice: number;
}

/** A page with two links: to the order history, and to the profile of another customer. */
export function Account() {
  const navigation = useNavigation<Navigation>();
  return (
    <>
      <Pressable role="button" onPress={() => navigation.push('Orders')}>
        <Text>Order history</Text>
      </Pressable>
      <Pressable role="link" onPress={() => navigation.push('Person', { url: 'margaret-pell' })}>
        <Text>Margaret Pell</Text>
      </Pressable>
    </>
  );
}

/** A plain order history, with the same data as the app's. Benchmarks compare the two. */
export function Orders() {
  const navigation = useNavigation<Navigation>();
  const [orders, setOrders] = useState<PastOrder[]>([]);
  useEffect(
    () => void get('/customer/orders/recent').then((response) => setOrders(response.orders)),
    [],
  );
  return (
    <View style={styles.screen}>
      <Pressable role="button" onPress={() => navigation.goBack()}>
        <Text>Back</Text>
      </Pressable>
      <FlashList
        data={orders}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <Pressable role="button" style={styles.order}>
            <Text style={styles.title}>{`Order #${item.id}`}</Text>
            <Text>
              {`${new Date(item.targetDeliveryDate).toDateString()} | ${money(item.totalPrice)}`}
            </Text>
          </Pressable>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  order: { minHeight: 65, padding: 12, gap: 4 },
  title: { fontSize: 15, fontWeight: '700' },
});
