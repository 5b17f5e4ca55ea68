import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CaseSplitStatus } from '../../model/subscription/case_split_status';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionDefinedSplitType } from '../../model/subscription/subscription_defined_split_type';
import { WineStyleService } from '../../services/wine_style_service';
import { alertRed, argb, disabledGrey, separatorGrey } from '../../shared/app_colors';
import { caseSplitTexts as texts } from '../../strings/uk/first_case_texts';
import { fill } from '../../shared/fill';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { SheetScrollView } from '../sheet/sheet_body';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';

interface SplitActions {
  customerSubscription: CustomerSubscription;
  onDecrement: (splitType: SubscriptionDefinedSplitType) => void;
  onIncrement: (splitType: SubscriptionDefinedSplitType) => void;
}

/**
 * Lets the customer choose how many bottles of each wine style are in a case. The status line with the number of
 * missing bottles never scrolls away.
 */
export function CaseSplitEditor({
  heading,
  status,
  button,
  ...actions
}: SplitActions & {
  /** Shown above the wine styles. Scrolls with them. */
  heading?: ReactNode;
  /**
   * The message about missing bottles, and whether the case is complete. If `undefined`, the editor hides the wine
   * styles, for example because the shop chooses the wines.
   */
  status: CaseSplitStatus | undefined;
  /**
   * The button below the wine styles. Always visible, unless the customer's text size is large. In this case, the
   * button scrolls with the wine styles, which need the space.
   */
  button: ReactNode;
}) {
  const isStacked = useHasLargeText();
  useVoiceOver(status?.message);
  return (
    <View style={styles.editor}>
      <SheetScrollView>
        {heading}
        {status && (
          <FadeInWidget milliseconds={300}>
            <NarrowTextBounds {...(!isStacked && { share: 0.5, margins: 16 })}>
              <View style={styles.kinds}>
                {actions.customerSubscription.definedSplitTypes?.map((splitType) => (
                  <View key={splitType.id} style={isStacked ? styles.wide : styles.kind}>
                    <SplitEditor {...actions} splitType={splitType} />
                  </View>
                ))}
              </View>
            </NarrowTextBounds>
          </FadeInWidget>
        )}
        {isStacked && <View style={styles.button}>{button}</View>}
      </SheetScrollView>
      {status && (
        <AppText
          role="titleSmall"
          aria-live="polite"
          style={[styles.status, { color: status.isComplete ? completeGreen : alertRed }]}
        >
          {status.message}
        </AppText>
      )}
      {!isStacked && <View style={styles.button}>{button}</View>}
    </View>
  );
}

function SplitEditor({
  splitType,
  customerSubscription,
  onDecrement,
  onIncrement,
}: SplitActions & { splitType: SubscriptionDefinedSplitType }) {
  const style = WineStyleService.instance().displayNameFromParam(splitType.description ?? '');
  const count = String(customerSubscription.quantityForSplitType(splitType));
  const values = { style, count };
  return (
    <>
      <AppText role="titleSmall" style={styles.name}>
        {style}
      </AppText>
      <View style={styles.box}>
        <Step
          icon="minus"
          label={fill(texts.fewer, values)}
          onPress={() => onDecrement(splitType)}
        />
        <AppText style={styles.count}>{count}</AppText>
        <Step icon="plus" label={fill(texts.more, values)} onPress={() => onIncrement(splitType)} />
      </View>
    </>
  );
}

const Step = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <PressableSurface role="button" aria-label={label} onPress={onPress} style={styles.step}>
    <AppIcon name={icon} />
  </PressableSurface>
);

/** The colour of the status line when the case is complete. Has enough contrast to be readable on grey. */
const completeGreen = argb(0xff2a7712);

const styles = StyleSheet.create({
  editor: { flexShrink: 1 },
  kinds: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 16,
    padding: 16,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: separatorGrey,
  },
  kind: { width: '48%', justifyContent: 'space-between', gap: 4 },
  wide: { width: '100%', gap: 4 },
  name: { textAlign: 'center' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 1,
    borderColor: disabledGrey,
    borderRadius: 3,
    backgroundColor: 'white',
  },
  step: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  count: { flexShrink: 1, textAlign: 'center' },
  button: { marginVertical: 16 },
  status: {
    padding: 16,
    paddingTop: 8,
    borderBottomLeftRadius: 3,
    borderBottomRightRadius: 3,
    backgroundColor: separatorGrey,
    textAlign: 'center',
  },
});
