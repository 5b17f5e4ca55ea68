import { useMemo } from 'react';
import type { Ref } from 'react';
import type { StyleProp, TextInstance, TextStyle } from 'react-native';
import { NotificationService } from '../../services/notification_service';
import { argb } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { useNavigator } from '../navigation/page_context';
import { withBreaks } from '../ui_library/text/address_breaks';
import { InlineLink } from '../ui_library/text/inline_link';
import { LinkType, linkify } from './linkify';
import type { LinkifyElement } from './linkify';

const webLinkTypes = [LinkType.url, LinkType.ahref];

/** A text with links that can be tapped. */
export function Linkify({
  text,
  linkTypes = webLinkTypes,
  onOpen,
  humanize = true,
  style,
  maxLines,
}: {
  text: string;
  linkTypes?: readonly LinkType[];
  /**
   * Set to handle taps on links. By default, a link opens its page in the app. If the app has no such page, the link
   * opens in the browser or the email app.
   */
  onOpen?: (url: string) => void;
  /** Shows URLs without "https://". */
  humanize?: boolean;
  style?: StyleProp<TextStyle>;
  maxLines?: number;
}) {
  const elements = useMemo(
    () => linkify(text, { humanize, linkTypes }),
    [text, humanize, linkTypes],
  );
  return <LinkedText elements={elements} onOpen={onOpen} style={style} maxLines={maxLines} />;
}

/** Like `Linkify`, for a text that was already split into text and links. */
export function LinkedText({
  ref,
  elements,
  onOpen,
  style,
  maxLines,
}: {
  ref?: Ref<TextInstance>;
  elements: readonly LinkifyElement[];
  onOpen?: ((url: string) => void) | undefined;
  style?: StyleProp<TextStyle>;
  maxLines?: number | undefined;
}) {
  const navigator = useNavigator();
  const open =
    onOpen ??
    ((url: string) => void NotificationService.instance().handleHttpLink(url, { navigator }));
  return (
    <AppText ref={ref} style={style} numberOfLines={maxLines}>
      {elements.map(({ text: words, url }, index) => {
        if (url === undefined) return words;
        const follow = () => open(url);
        return (
          <InlineLink key={index} words={withBreaks(words)} color={linkColor} onPress={follow} />
        );
      })}
    </AppText>
  );
}

const linkColor = argb(0xff448aff);
