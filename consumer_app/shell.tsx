import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { DeviceBloc } from './blocs/device_bloc';
import { DeviceEventFetch } from './blocs/events/bloc_device_event';
import { BottomNavigation } from './tabs/bottom_navigation';
import type { ShellArguments } from './shared/navigation/app_pages';
import { useProvider } from './shared/provider_container';
import { customerProvider } from './top_level_providers';
import { prepareForLostConnection } from './widgets/shell/session_dialogs';
import { useSessionReactions } from './widgets/shell/use_session_reactions';
import { useShellStartUp } from './widgets/shell/use_shell_start_up';
import { snackBarQueue } from './widgets/ui_library/messages/snack_bar_queue';

/** The main page for signed-in customers: the five tabs, and the dialogs on top of them. */
export function Shell(shellArguments: ShellArguments) {
  const { width, height } = useWindowDimensions();
  const isSignedIn = useProvider(customerProvider) !== undefined;
  useEffect(() => {
    DeviceBloc.instance().emitEvent(new DeviceEventFetch({ width, height }));
  }, [width, height]);

  useEffect(() => void prepareForLostConnection(), []);
  // Clear the snack bars at sign-out. The next customer must not read them, nor undo this customer's actions.
  useEffect(() => snackBarQueue.clear, []);
  useShellStartUp(shellArguments);
  useSessionReactions();
  // Unmount the tabs at sign-out, so that they send no requests without a customer.
  return isSignedIn ? <BottomNavigation /> : null;
}
