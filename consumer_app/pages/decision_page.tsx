import { useEffect } from 'react';
import { StatusBar, StyleSheet, View, useWindowDimensions } from 'react-native';
import { AuthenticationBloc } from '../blocs/auth_bloc';
import { DeviceBloc } from '../blocs/device_bloc';
import { AuthenticationEventCheckStatus } from '../blocs/events/bloc_auth_event';
import { DeviceEventFetch } from '../blocs/events/bloc_device_event';
import { pushMessages } from '../platform/push_messages';
import { openedLinks } from '../services/opened_links';
import {
  clearMessagesAtSignOut,
  openedMessages,
  receivedMessages,
} from '../services/incoming_push_messages';
import { brandBlue } from '../shared/app_colors';
import { useBlocEffect } from '../shared/bloc_hooks';

/** The first page after launch. Stays blank until the session determines which page opens. */
export function DecisionPage() {
  const screen = useWindowDimensions();
  const bloc = AuthenticationBloc.instance();

  useEffect(() => {
    // Start listening for links and notifications now, even if no customer is signed in.
    openedLinks();
    openedMessages();
    void pushMessages.completeSignOut();
    bloc.pages.resetInitialRoute();
    bloc.emitEvent(new AuthenticationEventCheckStatus());
  }, [bloc]);

  useBlocEffect(
    bloc,
    (state) => {
      DeviceBloc.instance().emitEvent(new DeviceEventFetch(screen));
      // From now on, a sign-out removes this customer's push messages. Don't wait for the tabs to open: if the session
      // has expired, the customer may be signed out before that.
      if (state.isAuthenticated) clearMessagesAtSignOut();
      // Without a customer, drop new messages: the next customer must not see those for the previous one.
      else receivedMessages();
      bloc.pages.checkForInitialPageRoute(state);
    },
    { replay: false },
  );

  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: brandBlue } });
