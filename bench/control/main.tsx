import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { Pressable, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

// The least that an app with our navigators can be: what ours needs beyond it is our own doing.
const Root = createStackNavigator();
const Inner = createStackNavigator();
const Tabs = createBottomTabNavigator();
const names = ['One', 'Two', 'Three', 'Four', 'Five'];

function Empty() {
  return <View />;
}

function TabStack() {
  return (
    <Inner.Navigator screenOptions={{ headerShown: false }}>
      <Inner.Screen name="Empty" component={Empty} />
    </Inner.Navigator>
  );
}

function Shell() {
  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false, lazy: false }}
      tabBar={({ navigation }) => (
        <View style={{ flexDirection: 'row' }}>
          {names.map((name) => (
            <Pressable key={name} role="tab" onPress={() => navigation.navigate(name)}>
              <Text>{name}</Text>
            </Pressable>
          ))}
        </View>
      )}
    >
      {names.map((name) => (
        <Tabs.Screen key={name} name={name} component={TabStack} />
      ))}
    </Tabs.Navigator>
  );
}

registerRootComponent(() => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <SafeAreaProvider>
      <NavigationContainer>
        <Root.Navigator screenOptions={{ headerShown: false }}>
          <Root.Screen name="Shell" component={Shell} />
        </Root.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </GestureHandlerRootView>
));
