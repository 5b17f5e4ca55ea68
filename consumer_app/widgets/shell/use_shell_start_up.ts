import { useEffect, useRef } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { AuthenticationEventUpdatePushToken } from '../../blocs/events/bloc_auth_event';
import {
  HeapEventAddUserProperties,
  HeapEventIdentifyUser,
} from '../../blocs/events/bloc_heap_event';
import { HeapBloc } from '../../blocs/heap_bloc';
import { chatChannel } from '../../platform/chat_channel';
import { crashReporter } from '../../platform/crash_reporter';
import { nativeChannel } from '../../platform/native_channel';
import { preferences } from '../../platform/preferences';
import { pushMessages } from '../../platform/push_messages';
import type { ShellArguments } from '../../shared/navigation/app_pages';
import { openedLinks } from '../../services/opened_links';
import { pendingKeys } from '../../services/auth/pending_keys';
import { AuthService } from '../../services/auth_service';
import { HeapService } from '../../services/heap_service';
import { selectTab } from '../../services/links/open_page';
import { NotificationService } from '../../services/notification_service';
import {
  clearMessagesAtSignOut,
  openedMessages,
  receivedMessages,
} from '../../services/incoming_push_messages';
import { reportError } from '../../shared/error_reporter';
import { showNotificationAlert } from './session_dialogs';

/**
 * Connects the signed-in session to push messages, links, analytics and the native code, while the shell is mounted.
 */
export function useShellStartUp(shellArguments: ShellArguments): void {
  const initialArguments = useRef(shellArguments);
  useEffect(() => {
    const cleanups = [listenToPushMessages(), listenToLinks(), handleNativeCalls()];
    identifyCustomer();
    openFirstTab(initialArguments.current);
    showUnseenOutcomes().catch(reportError);
    return () => cleanups.forEach((cleanUp) => cleanUp());
  }, []);
}

const printFailure = (error: unknown) => console.log('Push messages failed', error);

function listenToPushMessages(): () => void {
  clearMessagesAtSignOut();
  pushMessages.requestPermission().catch(printFailure);
  const cleanups = [
    registerDevice(),
    openedMessages().deliverTo(showNotificationAlert),
    receivedMessages().deliverTo(showNotificationAlert),
  ];
  return () => cleanups.forEach((cleanUp) => cleanUp());
}

/** Sends the push token of this device to the back end, and again whenever the token changes. */
function registerDevice(): () => void {
  let registeredToken: string | undefined;
  let isStopped = false;
  const register = async () => {
    const token = await pushMessages.token();
    if (token === undefined || token === registeredToken || isStopped) return;
    registeredToken = token;
    AuthenticationBloc.instance().emitEvent(new AuthenticationEventUpdatePushToken(token));
    // Allows push messages from the live chat: a wine advisor may reply after the chat was closed.
    await chatChannel.invoke('registerPushToken', [token]);
  };
  const registerInBackground = () => void register().catch(printFailure);
  const stopListening = pushMessages.onNewToken(registerInBackground);
  registerInBackground();
  return () => {
    isStopped = true;
    stopListening();
  };
}

const listenToLinks = () =>
  openedLinks().deliverTo((url, wasAppOpen) => {
    NotificationService.instance().handleAppLink(url, { openUnhandledInBrowser: true });
    HeapService.instance().track('handle_universal_link', {
      properties: () => ({ app_already_open: String(wasAppOpen), url }),
    });
  });

function handleNativeCalls(): () => void {
  return nativeChannel.setHandler((method, argument) => {
    if (method !== 'print') return false;
    console.log(argument);
    return true;
  });
}

function identifyCustomer(): void {
  const { customer } = AuthService.instance();
  const identity = String(customer?.id);
  const heapBloc = HeapBloc.instance();
  if (customer?.hashedId) {
    heapBloc.emitEvent(new HeapEventAddUserProperties({ tavir_id: customer.hashedId }));
  }
  heapBloc.emitEvent(new HeapEventIdentifyUser(identity));
  HeapService.instance().track('app_opened');
  crashReporter.setUserIdentifier(identity);
}

/**
 * Shows the outcomes of orders and sign-ups that the customer hasn't seen yet. There rarely are any, so the code for
 * that is loaded on demand.
 */
async function showUnseenOutcomes(): Promise<void> {
  const id = AuthService.instance().customer?.id;
  const keys = [pendingKeys.order(id), pendingKeys.signups(id)];
  const stored = await Promise.all(keys.map((key) => preferences.readText(key)));
  if (stored.some(Boolean)) await (await import('./show_missed_outcomes')).showMissedOutcomes();
}

function openFirstTab({ initialRoute, arguments: tabArguments }: ShellArguments): void {
  if (initialRoute !== undefined) selectTab(initialRoute, tabArguments);
}
