import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { customerProvider } from '../../top_level_providers';
import { KeyboardAvoidingPage } from '../ui_library/page/keyboard_avoiding_page';
import { BottomBar } from '../ui_library/page/bottom_bar';
import { CloseButton } from '../ui_library/page/custom_app_bar';
import { HiddenTitle } from '../ui_library/text/hidden_title';
import { SendButton } from './send_button';
import type { SendButtonProps } from './send_button';
import { WallPoster } from './wall_poster';
import { WritingField } from './writing_field';

/** The layout of the pages for new and edited posts: the customer's name, a text field and the "send" button. */
export function ComposerFrame({
  title,
  hint,
  text,
  onChangeText,
  media,
  onClose,
  ...button
}: {
  title: string;
  hint: string;
  text: string;
  onChangeText: (text: string) => void;
  /** Buttons that add photos or a film. */
  media?: ReactNode;
  onClose: () => void;
} & SendButtonProps) {
  const customer = useProvider(customerProvider);
  const paddingHorizontal = useHorizontalPagePadding();
  const { top } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingPage>
      <HiddenTitle>{title}</HiddenTitle>
      <View style={[styles.header, { paddingHorizontal, paddingTop: top + 16 }]}>
        <View style={styles.poster}>
          <WallPoster poster={{ posterUrl: customer?.urlString, posterName: customer?.fullName }} />
        </View>
        <CloseButton onTap={onClose} />
      </View>
      <WritingField
        autoFocus
        placeholder={hint}
        value={text}
        onChangeText={onChangeText}
        style={[styles.field, { paddingHorizontal }]}
      />
      <BottomBar>
        <View style={styles.row}>
          <View style={styles.media}>{media}</View>
          <SendButton {...button} />
        </View>
      </BottomBar>
    </KeyboardAvoidingPage>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  poster: { flex: 1 },
  field: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  media: { flex: 1 },
});
