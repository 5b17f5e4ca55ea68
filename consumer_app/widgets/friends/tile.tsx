import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { argb } from '../../shared/app_colors';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { CircularImage } from '../ui_library/rows/circular_image';
import { AppText } from '../ui_library/text/app_text';
import { UrlOrEmailText } from './url_or_email_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';

const portraitSize = 40;
const gap = 8;
/** The width of a button beside the name, including the gap. */
const buttonSpace = 120;

/** A person in a list, with an optional button. */
export function Tile({
  title,
  subtitle,
  image,
  leading,
  trailing,
  onTap,
}: {
  title: string;
  /** An email address or a phone number. */
  subtitle?: string | undefined;
  /** The URL of the person's portrait. */
  image?: string | undefined;
  /** A view before the name, for people without a portrait. Don't set `image` as well. */
  leading?: ReactNode;
  trailing?: ReactNode;
  onTap?: (() => void) | undefined;
}) {
  // If the customer's text size is large, the name needs the whole width, so the button is below the name.
  const isStacked = useHasLargeText();
  const hasOwnLines = isStacked || !trailing;
  const portraitSpace = leading || image !== undefined ? portraitSize + gap : 0;
  const person = (
    <>
      {leading}
      {image !== undefined && <CircularImage url={image} diameter={portraitSize} margin={0} />}
      <View style={styles.texts}>
        <NarrowTextBounds margins={portraitSpace + (hasOwnLines ? 0 : buttonSpace)}>
          {title.includes('@') ? (
            <UrlOrEmailText
              address={title}
              role="headlineSmall"
              numberOfLines={hasOwnLines ? undefined : 2}
            />
          ) : (
            <AppText role="headlineSmall" numberOfLines={hasOwnLines ? undefined : 2}>
              {title}
            </AppText>
          )}
          {subtitle !== undefined && (
            <UrlOrEmailText
              address={subtitle}
              numberOfLines={hasOwnLines ? undefined : 1}
              style={styles.subtitle}
            />
          )}
        </NarrowTextBounds>
      </View>
    </>
  );
  return (
    <View style={[styles.tile, isStacked && styles.stacked]}>
      {onTap ? (
        <PressableSurface role="link" onPress={onTap} style={[styles.person, !isStacked && fill]}>
          {person}
        </PressableSurface>
      ) : (
        <View style={[styles.person, !isStacked && fill]}>{person}</View>
      )}
      {isStacked && trailing ? (
        // Align the button with the name.
        <View style={{ flexDirection: 'row', paddingLeft: portraitSpace }}>{trailing}</View>
      ) : (
        trailing
      )}
    </View>
  );
}

const fill = { flex: 1 };

const styles = StyleSheet.create({
  tile: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap },
  stacked: { flexDirection: 'column', alignItems: 'stretch', paddingBottom: 12 },
  person: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap },
  texts: { flex: 1, paddingVertical: 4 },
  subtitle: { color: argb(0xff606060) },
});
