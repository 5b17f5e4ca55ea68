import { View } from 'react-native';
import { Subscription } from '../../model/subscription/subscription';
import { SubscriptionDefinedSplitType } from '../../model/subscription/subscription_defined_split_type';
import { wineCellaroQuestions } from '../../strings/uk/signup_questions';
import { wineCellaroTexts } from '../../strings/uk/wine_cellaro_texts';
import { chooseCaseSplit, emptySplitOf } from '../case_split/case_split_sheet';
import { Faqs } from '../subscription_signup/faqs';
import { LampPoints, TickPoints } from '../subscription_signup/points';
import { VellaraHeader, WineCellaroHeader } from '../subscription_signup/subscription_header';
import { UpsellSignature } from '../subscription_signup/upsell_signature';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

const questions = wineCellaroQuestions.slice(0, 2);
const points = wineCellaroTexts.perks.slice(0, 1);

const reds = new Subscription({
  definedSplitTypes: ['Fruity Red', 'Smooth Red', 'Big Red'].map(
    (description, id) => new SubscriptionDefinedSplitType({ id, description }),
  ),
});
const openCaseSplit = () =>
  void chooseCaseSplit({ customerSubscription: emptySplitOf(reds), quantity: 6 });

/** Gallery section: components of the sign-up pages for subscriptions. */
export const SignupSection = () => (
  <GallerySection title="Joining a subscription">
    <WineCellaroHeader title="A title" subtitle="and what it is about" />
    <VellaraHeader subtitle="Nearly done" />
    <LampPoints points={points} />
    <TickPoints points={[...points, { text: 'A point without a title' }]} />
    <UpsellSignature />
    <UpsellSignature name="Somebody else" />
    <DemoButton onPressed={openCaseSplit}>Share out six bottles</DemoButton>
    <View>
      <Faqs
        title="On a ground of their own"
        questions={questions}
        variant="dark"
        showBottomSeparator
      />
      <Faqs questions={questions} />
    </View>
  </GallerySection>
);
