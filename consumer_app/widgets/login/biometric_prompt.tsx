import type { BiometricBloc } from '../../blocs/biometric_bloc';
import { BiometricEventForceUpdateEnabled } from '../../blocs/events/bloc_biometric_event';
import { BiometricService } from '../../services/biometric_service';
import { strings } from '../../services/string_service';
import { fill } from '../../shared/fill';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { ShimmerAlertDialog } from '../shimmer/shimmer_skeletons';
import { AlertDialog, DialogButton } from '../ui_library/messages/alert_dialog';

const { accept, decline, offerText, offerTitle } = strings.biometrics;

/** After a sign-in with the password, offers to use biometrics for further sign-ins. */
export function BiometricPrompt({
  bloc,
  password,
  close,
}: {
  bloc: BiometricBloc;
  password: string;
  close: (isUsed?: boolean) => void;
}) {
  const { state } = useBlocState(bloc);
  useBlocEffect(bloc, (next) => next.biometricEnabled && close(true), { replay: true });

  const isReady = state && !state.isFetching && state.biometricAuthPossible;
  if (!isReady || !state.biometricMethod) return <ShimmerAlertDialog />;

  const method = BiometricService.instance().biometricTitle(state.biometricMethod);
  const eventProperties = () => ({ method });
  return (
    <AlertDialog
      title={fill(offerTitle, { biometricMethod: method })}
      content={fill(offerText, { biometricMethod: method })}
      actions={
        <>
          <DialogButton
            label={decline}
            eventName="decline_biometric_checkout"
            eventProperties={eventProperties}
            onPressed={() => close(false)}
          />
          <DialogButton
            label={accept}
            eventName="accept_biometric_checkout"
            eventProperties={eventProperties}
            onPressed={() => bloc.emitEvent(new BiometricEventForceUpdateEnabled(password))}
          />
        </>
      }
    />
  );
}
