import { ScrollView, View } from 'react-native';
import { LikeThis } from '../../model/product/like_this';
import { QuizType } from '../../model/wine_profile/quiz';
import { WineProfile } from '../../model/wine_profile/wine_profile';
import { WineStyle } from '../../model/wine_profile/wine_style';
import { quizRoutes } from '../../routes/quiz_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { ShimmerWineWheel } from '../wine_wheel/shimmer_wine_wheel';
import { WineStyleExampleShelf } from '../wine_wheel/wine_style_example_shelf';
import { WineWheel } from '../wine_wheel/wine_wheel';
import { WineWheelProfile } from '../wine_wheel/wine_wheel_profile';
import { WineWheelTile } from '../wine_wheel/wine_wheel_tile';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

const wineProfile = WineProfile.fromJson({
  RED: {
    RED_BIG: { CLASSIC: 2, MODERN: 2 },
    RED_FRUITY: { CLASSIC: 1, MODERN: 1 },
    RED_SMOOTH: { CLASSIC: 2, MODERN: 1 },
  },
  WHITE: {
    WHITE_CRISP: { CLASSIC: 0, MODERN: 0 },
    WHITE_FRUITY: { CLASSIC: 1, MODERN: 0 },
    WHITE_RICH: { CLASSIC: -1, MODERN: -1 },
  },
  SPARKLING: { SPARKLING: { CLASSIC: 2, MODERN: 2 } },
});

const openQuiz = (quizType: QuizType) =>
  void rootNavigator.push(quizRoutes.wineProfileQuiz, { quizType });

/** Gallery section: the quizzes of the Wine Cellaro sign-up, and variants of the wine wheel. */
export const TasteSection = () => (
  <GallerySection title="Taste">
    <DemoButton onPressed={() => openQuiz(QuizType.wineCellaroSignupProfile)}>
      Quiz of a new subscriber
    </DemoButton>
    <DemoButton onPressed={() => openQuiz(QuizType.wineCellaroSignupSettings)}>
      Quiz about the settings
    </DemoButton>
    <WineWheelProfile />
    <ScrollView horizontal>
      <WineWheelTile>
        <View style={{ flexDirection: 'row', gap: 40, paddingHorizontal: 24, paddingBottom: 35 }}>
          <WineWheel
            wineProfile={wineProfile}
            size={0.8}
            enableInteraction={false}
            wineStyle={WineStyle.SmoothRed}
            showHighlight
            likeThis={LikeThis.Like}
            score={0.9}
          />
          <WineWheel
            wineProfile={undefined}
            size={0.8}
            wineStyle={WineStyle.DessertFortified}
            showHighlight
            fillStyle
          />
          <WineWheel wineProfile={wineProfile} size={0.5} showExamples />
        </View>
      </WineWheelTile>
    </ScrollView>
    <WineStyleExampleShelf style={WineStyle.RichWhite} />
    <ShimmerWineWheel />
  </GallerySection>
);
