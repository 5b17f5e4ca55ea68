import { StyleSheet, Text, View, useWindowDimensions } from 'react-native';
import type { TextStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { followedPeopleProvider } from '../../blocs/people/followed_people';
import type { PublicProfile } from '../../model/public_profile';
import { FormatService } from '../../services/format_service';
import { ImageService } from '../../services/image_service';
import { argb, brandBlue } from '../../shared/app_colors';
import { useBlocSelector } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { useTheme } from '../../shared/theme_context';
import { publicProfileTexts as texts } from '../../strings/uk/people_texts';
import { fill, fillCount } from '../../shared/fill';
import { fonts } from '../../app_theme_data';
import { CircularImage } from '../ui_library/rows/circular_image';
import { Separator } from '../ui_library/rows/separator';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { NarrowTextBounds, useTextStyle } from '../ui_library/text/text_bounds';

const photoSize = 48;
const defaultHeight = 196;
/**
 * How much higher the header gets if the customer doubles the text size, in points. The header usually has three lines
 * of text.
 */
const growth = 72;

export const useProfileHeaderHeight = (): number =>
  defaultHeight + growth * Math.max(0, useWindowDimensions().fontScale - 1);

/** The name, photo, followers and posts of a customer. Shows a skeleton while loading. */
export function PublicProfileHeader({
  profile,
  isMe,
}: {
  profile: PublicProfile | undefined;
  isMe: boolean;
}) {
  const { top } = useSafeAreaInsets();
  const paddingHorizontal = useHorizontalPagePadding();
  const name = profile?.shownName ?? '';
  return (
    <View style={[styles.header, { paddingTop: top + 8, paddingHorizontal }]}>
      {profile ? (
        <CircularImage
          url={ImageService.instance().userProfilePhoto(profile.urlString ?? '')}
          diameter={photoSize}
          margin={0}
        />
      ) : (
        <View style={[styles.skeleton, styles.photo]} />
      )}
      <View style={styles.name}>
        {profile ? (
          <AutoSizeText role="headlineMedium" isTitle maxLines={2} style={styles.text}>
            {isMe ? fill(texts.me, { name }) : name}
          </AutoSizeText>
        ) : (
          <View style={[styles.skeleton, styles.line]} />
        )}
      </View>
      <Separator spacingMultiplier={0} color={argb(0x55ffffff)} />
      <PublicProfileBreakdown profile={profile} />
    </View>
  );
}

function PublicProfileBreakdown({ profile }: { profile: PublicProfile | undefined }) {
  const followedPeople = useProvider(followedPeopleProvider);
  const { followers, iFollowThisCustomer, urlString = '' } = profile ?? {};
  const count = () => followedPeople.countFor(urlString, iFollowThisCustomer, followers);
  const shownFollowers = useBlocSelector(followedPeople, () => profile && count());
  const columns: [string | undefined, string][] = [
    [
      shownFollowers === undefined
        ? undefined
        : FormatService.instance().formatNumber(shownFollowers),
      fillCount(texts.followers, shownFollowers),
    ],
    [profile?.formattedFollowingCount, texts.following],
    [profile?.formattedPostsCount, fillCount(texts.posts, profile?.posts)],
  ];
  const longest = columns.reduce(
    (most, [count = '']) => (count.length > most.length ? count : most),
    '',
  );
  return (
    <View style={styles.columns}>
      <NarrowTextBounds share={1 / 3} margins={8}>
        {columns.map(([count, label]) => (
          <View key={label} accessible={count !== undefined} style={styles.column}>
            {count === undefined ? (
              <View style={[styles.skeleton, styles.count]} />
            ) : (
              <Cell longest={longest} style={styles.bold}>
                {count}
              </Cell>
            )}
            <Cell longest={longestLabel}>{label}</Cell>
          </View>
        ))}
      </NarrowTextBounds>
    </View>
  );
}

const longestLabel = fillCount(texts.followers, 0);

/**
 * A count, or the label below it. Uses the font size at which the text `longest` fits, so that all columns look alike.
 */
function Cell({
  longest,
  style,
  children,
}: {
  longest: string;
  style?: TextStyle;
  children: string;
}) {
  const { text } = useTheme();
  const textStyle = useTextStyle([text.bodyMedium, styles.text, style], { children: longest });
  return <Text style={textStyle}>{children}</Text>;
}

const styles = StyleSheet.create({
  header: { ...StyleSheet.absoluteFill, alignItems: 'center', backgroundColor: brandBlue },
  skeleton: { borderRadius: 3, backgroundColor: argb(0x55ffffff) },
  photo: { width: photoSize, height: photoSize, borderRadius: photoSize / 2 },
  name: { flex: 1, alignItems: 'center', paddingVertical: 8 },
  line: { width: 160, height: 20 },
  columns: { alignSelf: 'stretch', flexDirection: 'row', paddingVertical: 8 },
  column: { flex: 1, alignItems: 'center', paddingHorizontal: 4 },
  count: { width: 40, height: 14, marginVertical: 5 },
  text: { color: 'white', textAlign: 'center' },
  bold: { fontFamily: fonts.robotoBold },
});
