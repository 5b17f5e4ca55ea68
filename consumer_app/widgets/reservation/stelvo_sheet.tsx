import { StyleSheet, View } from 'react-native';
import { SubscriptionService } from '../../services/subscription_service';
import { reservationTexts as texts } from '../../strings/uk/reservation_texts';
import { StaticComponent } from '../detail_page/static_component';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { AppText } from '../ui_library/text/app_text';
import { InlineLink } from '../ui_library/text/inline_link';

/** Explains Stelvo, the shop's name for reserving each new vintage of a wine. */
const StelvoSheet = () => (
  <StaticComponent>
    <View style={styles.text}>
      <AppText>
        {texts.explanation}
        <InlineLink
          words={texts.tapHere}
          onPress={() => SubscriptionService.instance().loadTerms()}
        />
        {texts.forQuestions}
      </AppText>
    </View>
  </StaticComponent>
);

export const openStelvoSheet = () => void showVariableModalBottomSheet(() => <StelvoSheet />);

const styles = StyleSheet.create({ text: { paddingBottom: 16 } });
