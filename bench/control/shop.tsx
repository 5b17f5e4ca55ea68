import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { Pressable, Text, View } from 'react-native';
import { ClubScreen } from './club_screen';
import { Home } from './home';
import { MakerScreen } from './maker_screen';
import { Account, Orders } from './orders';
import { PersonScreen } from './person_screen';
import { Subscriptions } from './subscriptions';
import { WineScreen } from './wine_screen';
import type { Screens } from './screens';

// The minimal app with which benchmarks compare ours. It has the same navigators, but plain pages.
const Root = createStackNavigator<Screens>();
const Tabs = createBottomTabNavigator();
const Inner = createStackNavigator();
const tabs = { One: Home, Two: View, Three: View, Four: Subscriptions, Five: Account };

const Shell = () => (
  <Tabs.Navigator
    screenOptions={{ headerShown: false }}
    tabBar={({ navigation }) => (
      <View style={{ flexDirection: 'row' }}>
        {Object.keys(tabs).map((name) => (
          <Pressable key={name} role="tab" onPress={() => navigation.navigate(name)}>
            <Text>{name}</Text>
          </Pressable>
        ))}
      </View>
    )}
  >
    {Object.entries(tabs).map(([name, page]) => (
      <Tabs.Screen key={name} name={name}>
        {() => (
          <Inner.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
            <Inner.Screen name="Page" component={page} />
          </Inner.Navigator>
        )}
      </Tabs.Screen>
    ))}
  </Tabs.Navigator>
);

registerRootComponent(() => (
  <NavigationContainer>
    <Root.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      <Root.Screen name="Shell" component={Shell} />
      <Root.Screen name="Wine" component={WineScreen} />
      <Root.Screen name="Maker" component={MakerScreen} />
      <Root.Screen name="Person" component={PersonScreen} />
      <Root.Screen name="Club" component={ClubScreen} />
      <Root.Screen name="Orders" component={Orders} />
    </Root.Navigator>
  </NavigationContainer>
));
