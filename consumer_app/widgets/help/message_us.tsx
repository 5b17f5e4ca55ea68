import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppRegion } from '../../app_config';
import { LivePersonEventFetch } from '../../blocs/events/bloc_liveperson_event';
import { LivePersonBloc } from '../../blocs/liveperson_bloc';
import { contactPictures } from '../../images/contact_pictures';
import { LiveChatService } from '../../services/live_chat_service';
import { RegionService } from '../../services/region_service';
import { strings } from '../../services/string_service';
import { argb } from '../../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { createDoubleTapFilter } from '../../shared/double_taps';
import { liveChatTexts as texts } from '../../strings/uk/contact_texts';
import { Drawing } from '../pictures/drawing';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer } from '../shimmer/shimmer_shapes';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import { AppText } from '../ui_library/text/app_text';
import { SupportLinks } from '../ui_library/text/support_links';

/** Opens the live chat. Hidden while the chat is unavailable. `path` is the page's name in analytics. */
export function MessageUs({ path }: { path: string }) {
  const bloc = useOwnedBloc(
    () => new LivePersonBloc(),
    () => new LivePersonEventFetch(),
  );
  const { state } = useBlocState(bloc);
  const [isFirstTap] = useState(createDoubleTapFilter);
  if (!state) {
    // Show no skeleton outside the UK: the chat is rarely available there, so the skeleton would usually disappear
    // again.
    if (RegionService.instance().region !== AppRegion.uk) return null;
    return <CustomShimmer builder={() => <ShimmerContainer height={styles.button.minHeight} />} />;
  }
  if (!state.isLoaded) return null;
  const event = {
    eventName: 'open_liveperson_conversation',
    eventProperties: () => ({ route: path }),
  };
  const open = trackedTap(event, () => void openChat(path));
  return (
    <PressableSurface role="button" onPress={() => isFirstTap() && open()} style={styles.button}>
      <View style={styles.side} />
      <AppText role="labelLarge" style={styles.words}>
        {texts.messageUs}
      </AppText>
      <View style={[styles.side, styles.picture]}>
        <Drawing picture={contactPictures.message} />
      </View>
    </PressableSurface>
  );
}

async function openChat(path: string): Promise<void> {
  if (await LiveChatService.instance().openConversation()) return;
  await showAlertDialog({
    title: texts.noChat,
    content: <SupportLinks text={texts.otherWays} path={path} />,
    buttons: [{ label: strings.shared.ok }],
  });
}

const styles = StyleSheet.create({
  button: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    backgroundColor: argb(0x260f70e8),
  },
  // The views on both sides of the text have equal widths, which centres the text.
  side: { flex: 1 },
  picture: { minWidth: contactPictures.message.width, alignItems: 'flex-end' },
  words: { flexShrink: 1, textAlign: 'center' },
});
