import type { StackScreenProps } from '@react-navigation/stack';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { money } from './back_end';
import type { Screens } from './screens';

/** A plain page of a subscription, with the main data of the app's page. Benchmarks compare the two. */
export function ClubScreen({ navigation, route }: StackScreenProps<Screens, 'Club'>) {
  const { address, bottles, cardDigits, deliveryFrom, frequency, name, price } = route.params;
  const settings = {
    Address: address,
    Card: `Ending ${cardDigits}`,
    Bottles: bottles,
    Frequency: `Every ${frequency}`,
  };
  return (
    <ScrollView style={styles.screen}>
      <Pressable role="button" onPress={() => navigation.goBack()}>
        <Text>Back</Text>
      </Pressable>
      <Text>{new Date(deliveryFrom).toDateString()}</Text>
      <Text role="heading" style={styles.name}>
        {name}
      </Text>
      <Text role="heading">The next case is almost ready</Text>
      <Text>Tell us when you want to change something.</Text>
      <Text style={styles.price}>{money(price)}</Text>
      <Pressable role="button">
        <Text>What is in it</Text>
      </Pressable>
      <Text role="heading">Settings</Text>
      {Object.entries(settings).map(([label, value]) => (
        <View key={label} style={styles.row}>
          <Text>{label}</Text>
          <Text style={styles.value}>{value}</Text>
          <Pressable role="button">
            <Text>Edit</Text>
          </Pressable>
        </View>
      ))}
      <Pressable role="button">
        <Text>Cancel</Text>
      </Pressable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  name: { fontSize: 22, fontWeight: '700' },
  price: { fontSize: 18, fontWeight: '700' },
  row: { flexDirection: 'row', gap: 16 },
  value: { flex: 1 },
});
