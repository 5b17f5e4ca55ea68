import { useMemo } from 'react';
import { Text } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { NotificationService } from '../../services/notification_service';
import { argb } from '../../shared/app_colors';
import { pressByKey } from '../ui_library/buttons/press_by_key';
import { AppText } from '../ui_library/text/app_text';
import { LinkType, linkify } from './linkify';

const webAddresses = [LinkType.url];

/** Opens a link in the app when it is one of ours, and else outside. */
const openLink = (url: string) => void NotificationService.instance().handleHttpLink(url);

/** A text in which links can be tapped. */
export function Linkify({
  text,
  linkTypes = webAddresses,
  onOpen = openLink,
  humanize = true,
  style,
  maxLines,
}: {
  text: string;
  linkTypes?: LinkType[];
  onOpen?: (url: string) => void;
  /** Shows web addresses without their scheme. */
  humanize?: boolean;
  style?: StyleProp<TextStyle>;
  maxLines?: number;
}) {
  const elements = useMemo(
    () => linkify(text, { humanize, linkTypes }),
    [text, humanize, linkTypes],
  );
  return (
    <AppText style={style} numberOfLines={maxLines}>
      {elements.map(({ text: words, url }, index) => {
        if (url === undefined) return words;
        const open = () => onOpen(url);
        return (
          <Text
            key={index}
            accessibilityRole="link"
            onPress={open}
            {...pressByKey('link', open)}
            style={link}
          >
            {words}
          </Text>
        );
      })}
    </AppText>
  );
}

const link: TextStyle = { color: argb(0xff448aff), textDecorationLine: 'underline' };
