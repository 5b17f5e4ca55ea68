import { StyleSheet, View } from 'react-native';
import {
  SocialMediaEventCheckStatuses,
  SocialMediaEventDisconnectAccount,
  SocialMediaEventLinkAccount,
} from '../../blocs/events/bloc_social_media_event';
import { SocialMediaBloc } from '../../blocs/social_media_bloc';
import type { SocialMediaState } from '../../blocs/states/bloc_social_media_state';
import { strings } from '../../services/string_service';
import { brandBlue } from '../../shared/app_colors';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { linkedAccountTexts as texts } from '../../strings/uk/account_texts';
import { AppIcon } from '../icons/app_icon';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import { ErrorText } from '../ui_library/messages/error_text';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AutoSizeText } from '../ui_library/text/auto_size_text';

/** Links or unlinks the customer's Facebook account. Only for devices that support this (`hasFacebookLogin`). */
export function SocialMediaButton() {
  const bloc = useOwnedBloc(
    () => new SocialMediaBloc(),
    () => new SocialMediaEventCheckStatuses(),
  );
  const { state } = useBlocState(bloc);
  useBlocEffect(bloc, showOutcome, { replay: false });
  if (state?.hasNetworkFailure) {
    return <ErrorText onTap={() => bloc.emitEvent(new SocialMediaEventCheckStatuses())} />;
  }

  const isLinked = state?.facebookAuthenticated ?? false;
  const toggle = () =>
    bloc.emitEvent(
      isLinked ? new SocialMediaEventDisconnectAccount() : new SocialMediaEventLinkAccount(),
    );
  return (
    <PaddedElement style={styles.container}>
      <CustomShimmer
        isLoaded={state !== undefined && !state.isFetching}
        builder={(isLoaded) =>
          isLoaded ? (
            <CustomButton
              type={ButtonType.primary}
              color={brandBlue}
              eventName="toggle_social_media_connection"
              eventProperties={() => ({
                new_connection_status: isLinked ? 'disconnected' : 'connected',
                social_type: 'Facebook',
              })}
              onPressed={toggle}
            >
              <View style={styles.label}>
                <AutoSizeText style={styles.words}>
                  {isLinked ? texts.unlink : texts.link}
                </AutoSizeText>
                <AppIcon name="facebook" />
              </View>
            </CustomButton>
          ) : (
            <ShimmerContainer height={50} />
          )
        }
      />
    </PaddedElement>
  );
}

function showOutcome(state: SocialMediaState): void {
  if (state.socialMediaConnectionSucceeded) showSnackBar(texts.linked);
  if (state.socialMediaDisconnectionSucceeded) showSnackBar(texts.unlinked);
  if (state.socialMediaConnectionFailed) showFailure(texts.linkingFailed);
  if (state.socialMediaDisconnectionFailed) showFailure(texts.unlinkingFailed);
}

const showFailure = (content: string): void =>
  void showAlertDialog({
    content,
    buttons: [{ label: strings.shared.ok, eventName: 'social_media_connection_failed' }],
  });

const styles = StyleSheet.create({
  container: { marginTop: 16 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flexShrink: 1 },
});
