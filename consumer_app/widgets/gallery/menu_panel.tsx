import { StyleSheet, View } from 'react-native';
import { useSwitcher } from '../sheet/height_adapting_animated_switcher';
import { SheetScrollView } from '../sheet/sheet_body';
import { SheetModalAppBar } from '../sheet/sheet_modal_app_bar';
import { AppText } from '../ui_library/text/app_text';
import { Action, Lines, Panel } from './sheet_parts';

/** Gallery example: the first of three panels that replace each other inside one sheet. */
export function MenuPanel() {
  const switcher = useSwitcher();
  return (
    <View>
      <SheetModalAppBar title="Menu" backButton closeButton />
      <Panel>
        <Action label="Open the list" onPress={() => switcher?.push(() => <ListPanel />)} />
        <Action
          label="Replace with a question"
          onPress={() => switcher?.pushReplacement(() => <QuestionPanel />)}
        />
      </Panel>
    </View>
  );
}

const ListPanel = () => (
  <View style={styles.shrinking}>
    <SheetModalAppBar title="List" backButton elevated />
    <SheetScrollView>
      <Panel>
        <Lines count={40} />
      </Panel>
    </SheetScrollView>
  </View>
);

function QuestionPanel() {
  const switcher = useSwitcher();
  return (
    <View>
      <SheetModalAppBar title="Are you sure?" backButton />
      <Panel>
        <AppText>This took the place of the menu.</AppText>
        <Action label="Open the menu" onPress={() => switcher?.push(() => <MenuPanel />)} />
        <Action label="Done" onPress={() => switcher?.pop()} />
      </Panel>
    </View>
  );
}

const styles = StyleSheet.create({ shrinking: { flexShrink: 1 } });
