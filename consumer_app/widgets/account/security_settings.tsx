import { useEffect } from 'react';
import { BiometricBloc } from '../../blocs/biometric_bloc';
import { BiometricEventCheckStatus } from '../../blocs/events/bloc_biometric_event';
import { strings } from '../../services/string_service';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { BiometricToggle } from './biometric_toggle';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { CustomListHeader } from '../ui_library/rows/custom_list_header';

/**
 * The settings for biometric sign-in. Hidden if the device has no biometrics set up, or if the customer signed in by
 * Facebook. Biometric sign-in needs a password, and they have entered none.
 */
export function SecuritySettings() {
  const bloc = useOwnedBloc(() => new BiometricBloc());
  useEffect(() => bloc.emitEvent(new BiometricEventCheckStatus()), [bloc]);
  const { state } = useBlocState(bloc);
  if (!state || state.isFetching) {
    return <CustomShimmer builder={() => <ShimmerContainer height={56} verticalMargin={8} />} />;
  }
  if (!state.biometricAuthPossible || !state.biometricMethod) return null;
  return (
    <>
      <CustomListHeader title={strings.biometrics.security} />
      <BiometricToggle bloc={bloc} />
    </>
  );
}
