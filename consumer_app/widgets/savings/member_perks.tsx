import { StyleSheet, View } from 'react-native';
import { savingsTexts as texts } from '../../strings/uk/savings_texts';
import { TickPoint } from '../detail_page/tick_point';
import { BulletPoint, SorvinPaymentBullet } from '../ui_library/rows/bullet_point';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';

/** The reasons to save more each month, and the benefits of members. */
export const MemberPerks = () => (
  <View style={styles.column}>
    <AppText>{texts.saveMore}</AppText>
    {texts.reasons.map((reason, index) => (
      <BulletPoint key={reason} text={reason} bullet={<SorvinPaymentBullet number={index + 1} />} />
    ))}
    <Separator />
    <AppText role="displaySmall" isHeading>
      {texts.perksTitle}
    </AppText>
    <AppText>{texts.reminder}</AppText>
    {texts.perks.map((perk) => (
      <TickPoint key={perk} text={perk} />
    ))}
  </View>
);

const styles = StyleSheet.create({ column: { gap: 16, marginTop: 24 } });
