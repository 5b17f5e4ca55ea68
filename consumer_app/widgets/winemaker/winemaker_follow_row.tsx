import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import {
  WinemakerDetailEventFetch,
  WinemakerDetailEventFollow,
} from '../../blocs/events/bloc_winemaker_detail_event';
import type { WinemakerDetailBloc } from '../../blocs/winemaker_detail_bloc';
import { followedMakersProvider } from '../../blocs/winemaker/followed_makers';
import type { Maker } from '../../model/product/maker';
import { FormatService } from '../../services/format_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { makerTexts as texts } from '../../strings/uk/maker_texts';
import { fill, fillCount } from '../../shared/fill';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { FollowButton } from '../ui_library/buttons/follow_button';
import { useSharedToggle } from '../ui_library/buttons/use_shared_toggle';
import { LoadableView } from '../ui_library/page/loadable_view';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';

interface WinemakerFollowRowProps {
  winemakerUrl: string;
  bloc: WinemakerDetailBloc;
}

/**
 * Shows a winemaker's numbers of followers and ratings, and a button to follow. Loads the winemaker, unless `bloc` has
 * loaded them or is loading them.
 */
export function WinemakerFollowRow({ winemakerUrl, bloc }: WinemakerFollowRowProps) {
  useBlocState(bloc);
  useEffect(() => {
    if (!bloc.maker.value && !bloc.maker.isLoading) {
      bloc.emitEvent(new WinemakerDetailEventFetch(winemakerUrl, false));
    }
  }, [bloc, winemakerUrl]);
  return (
    <LoadableView
      data={bloc.maker}
      skeleton={<CustomShimmer builder={() => <ShimmerContainer height={rowHeight} />} />}
      onRetry={() => bloc.emitEvent(new WinemakerDetailEventFetch(winemakerUrl, false))}
    >
      {(maker) => <FollowRow maker={maker} bloc={bloc} />}
    </LoadableView>
  );
}

function FollowRow({ maker, bloc }: { maker: Maker; bloc: WinemakerDetailBloc }) {
  const followedMakers = useProvider(followedMakersProvider);
  const { followers, iFollowThisMaker, urlString = '' } = maker;
  const toggle = useSharedToggle(followedMakers, urlString);
  const count = followedMakers.countFor(urlString, iFollowThisMaker, followers);
  const isFollowed = toggle.shown;
  const isStacked = useHasLargeText();
  const half = !isStacked && styles.half;
  const { familiarName, formattedRatings, name } = maker;
  const label = fill(isFollowed ? texts.following : texts.follow, { maker: familiarName });
  return (
    <View style={isStacked ? styles.stack : styles.halves}>
      <View style={[styles.counts, half]}>
        <AppText style={styles.count}>
          {fillCount(texts.followers, count, {
            count: FormatService.instance().formatNumber(count),
          })}
        </AppText>
        <AppText style={styles.count}>
          {fillCount(texts.ratings, maker.numberOfRatings, { count: formattedRatings })}
        </AppText>
      </View>
      <FollowButton
        toggle={toggle}
        label={label}
        eventName="change_winemaker_follow_status"
        eventProperties={() => ({
          follow_status: isFollowed ? 'unfollow' : 'follow',
          winemaker: name,
        })}
        onPressed={() => bloc.emitEvent(new WinemakerDetailEventFollow(maker, !isFollowed))}
        style={half}
      />
    </View>
  );
}

const rowHeight = 48;

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  stack: { gap: 8 },
  half: { flex: 1 },
  counts: { gap: 4 },
  count: { fontFamily: fonts.roboto, fontStyle: 'italic' },
});
