import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PublicProfileEventFollow } from '../../blocs/events/bloc_public_profile_event';
import { followedPeopleProvider } from '../../blocs/people/followed_people';
import type { ChangeBloc } from '../../blocs/pieces/change_bloc';
import type { PublicProfileBloc } from '../../blocs/public_profile_bloc';
import { brandBlue } from '../../shared/app_colors';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { reportTexts as texts } from '../../strings/uk/people_texts';
import { useSheetFrame } from '../sheet/sheet_frame';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { ShimmerParagraph } from '../shimmer/shimmer_skeletons';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ButtonPair } from '../ui_library/buttons/button_pair';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { ErrorText } from '../ui_library/messages/error_text';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { AppText } from '../ui_library/text/app_text';

/**
 * Thanks the customer for a report. Offers to unfollow the reported person, if the customer is known to follow them.
 */
export function ReportUserReportedSheet({
  urlString,
  reportBloc,
  profileBloc,
  onRetry,
}: {
  urlString: string;
  reportBloc: ChangeBloc;
  /** Loads whether the customer follows the person. */
  profileBloc: PublicProfileBloc;
  onRetry: () => void;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const frame = useSheetFrame();
  const { state: report } = useBlocState(reportBloc);
  useBlocEffect(reportBloc, ({ outcome }) => outcome === 'givenUp' && frame?.close(), {
    replay: true,
  });
  useBlocState(profileBloc);
  const isReported = report?.outcome === 'done';
  const hasFailed = report?.outcome !== undefined && !isReported;
  const { isLoading, value: profile } = profileBloc.publicProfile;
  return (
    <View style={styles.sheet}>
      <SheetModalAppBar title={texts.title} />
      {/* The error text has its own padding. */}
      <View style={!hasFailed && { paddingHorizontal }} aria-live="polite">
        {hasFailed ? (
          <ErrorText onTap={onRetry} />
        ) : isReported && !isLoading ? (
          <Thanks
            urlString={(profile !== 'private' && profile?.urlString) || urlString}
            profileBloc={profileBloc}
          />
        ) : (
          <View style={styles.skeleton}>
            <ShimmerParagraph />
          </View>
        )}
      </View>
    </View>
  );
}

function Thanks({ urlString, profileBloc }: { urlString: string; profileBloc: PublicProfileBloc }) {
  const frame = useSheetFrame();
  const followedPeople = useProvider(followedPeopleProvider);
  // Read only once, so that the offer to unfollow the person doesn't disappear while the sheet closes.
  const [isFollowed] = useState(() => followedPeople.toggleFor(urlString).shown);
  const text = isFollowed ? texts.thanks + texts.recommendation : texts.thanks;
  useVoiceOver(text);
  const unfollow = () => {
    profileBloc.emitEvent(new PublicProfileEventFollow(urlString, false, true));
    frame?.close();
  };
  return (
    <>
      <AppText>{text}</AppText>
      {isFollowed ? (
        <ButtonPair
          style={styles.buttons}
          buttons={[
            {
              label: texts.stay,
              type: ButtonType.secondary,
              color: brandBlue,
              eventName: 'report_user_reported_do_not_unfollow',
              onPressed: () => frame?.close(),
            },
            {
              label: texts.unfollow,
              type: ButtonType.primary,
              eventName: 'report_user_reported_unfollow',
              onPressed: unfollow,
            },
          ]}
        />
      ) : (
        <CustomButton
          type={ButtonType.primary}
          eventName="report_user_reported_dismiss"
          onPressed={() => frame?.close()}
          style={styles.buttons}
        >
          {texts.done}
        </CustomButton>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: 'white' },
  skeleton: { paddingBottom: 24 },
  buttons: { marginVertical: 24 },
});
