import { WineStyleService } from '../../services/wine_style_service';
import type { Address } from '../checkout/address';
import type { SignupChoice } from '../subscription/signup_choice';
import type { Subscription } from '../subscription/subscription';
import { SubscriptionFrequency } from '../subscription/subscription_frequency';
import type { SubscriptionPricePoint } from '../subscription/subscription_price_point';
import { AdventurePreference, ProfilePreference, StylePreference } from './preferences';
import { readSettings } from './chosen_settings';
import type { CategoryPreference, VariantPreference } from './preferences';
import { QuizKey } from './quiz';
import { ratedStyles, styleQuestions } from './style_questions';
import type { RatedStyle } from './style_questions';
import type { TasteQuiz } from './taste_quiz';
import type { WineStyle } from './wine_style';

const { high, low, medium, none } = ProfilePreference;

/** The suggested settings, by the number of bottles that the customer's household needs each week. */
const settingsByBottles: Readonly<
  Record<number, { bottlesPerWeek: ProfilePreference; quantity: number; frequency: number }>
> = {
  1: { bottlesPerWeek: low, quantity: 12, frequency: 3 },
  2: { bottlesPerWeek: low, quantity: 15, frequency: 2 },
  3: { bottlesPerWeek: medium, quantity: 12, frequency: 1 },
  4: { bottlesPerWeek: medium, quantity: 15, frequency: 1 },
  5: { bottlesPerWeek: medium, quantity: 18, frequency: 1 },
};

const gradeOfPricePoint: Readonly<Record<number, ProfilePreference>> = {
  5: low,
  6: medium,
  7: high,
  8: high,
};

const preferenceForPricePoint = (id: number) => gradeOfPricePoint[id] ?? none;

/** The customer's wine profile in the form that the quiz uses, with suggested settings for a subscription. */
export class FlatProfile {
  quiz: TasteQuiz | undefined;

  subStylePreference: VariantPreference | undefined;
  colourPreference: CategoryPreference | undefined;
  adventurous = true;
  bottlesPerWeek: ProfilePreference | undefined;
  expertLevel: ProfilePreference | undefined;
  spendEveryDay: ProfilePreference | undefined;
  spendSpecial: ProfilePreference | undefined;
  stylePreferences = new Map<WineStyle, StylePreference | undefined>();

  suggestedQuantity: number | undefined;
  /** The number of months between two cases. */
  suggestedFrequency: number | undefined;
  pricePointId: number | undefined;

  get suggestedFrequencyText(): string {
    return SubscriptionFrequency.getFrequencyText(this.suggestedFrequency, { lowercase: true });
  }

  /** Derives the customer's preferences from their answers in the quiz about their taste. */
  completeProfileQuiz(): void {
    this.expertLevel = this.quiz?.answerTo(QuizKey.expertLevel) ?? low;
    this.stylePreferences = new Map(ratedStyles.map((style) => [style, this.answerAbout(style)]));
  }

  /**
   * Derives the settings of a subscription from the quiz, unless the customer has chosen their own. If `subscription`
   * and `address` are given, corrects the settings to those allowed for that address.
   */
  buildSuggestedSettings({
    subscription,
    address,
  }: { subscription?: Subscription | undefined; address?: Address | undefined } = {}): void {
    const { quiz } = this;
    const settings = settingsByBottles[quiz?.answerTo(QuizKey.bottlesPerWeek) ?? 0];
    this.bottlesPerWeek = settings?.bottlesPerWeek ?? none;
    const chosen = readSettings(quiz?.answerTo(QuizKey.settingsQuizEnd));
    this.suggestedQuantity = chosen.quantity ?? settings?.quantity;
    this.suggestedFrequency = chosen.frequency ?? settings?.frequency;
    if (subscription && address) {
      this.suggestedQuantity = subscription.correctedQuantity(
        subscription.quantitiesForAddress(address),
        this.suggestedQuantity,
      );
      this.suggestedFrequency = subscription.correctedFrequency(
        subscription.frequenciesForAddress(address),
        this.suggestedFrequency,
      );
    }
    const usualSpend = quiz?.answerTo(QuizKey.usualSpend);
    if (usualSpend !== undefined) {
      this.pricePointId = chosen.pricePointId ?? usualSpend;
      this.spendEveryDay = preferenceForPricePoint(usualSpend);
    }
    const specialSpend = quiz?.answerTo(QuizKey.specialSpend);
    if (specialSpend !== undefined) this.spendSpecial = preferenceForPricePoint(specialSpend);
    const adventure = quiz?.answerTo(QuizKey.adventurous);
    this.adventurous = adventure !== undefined && adventure !== AdventurePreference.safe;
  }

  /**
   * Returns the chosen price point if `subscription` offers it. Otherwise selects the first price point on offer, and
   * returns that one.
   */
  getSuggestedPricePoint(subscription: Subscription): SubscriptionPricePoint | undefined {
    const { pricePoints = [] } = subscription;
    const pricePoint = pricePoints.find(({ id }) => id === this.pricePointId) ?? pricePoints[0];
    this.pricePointId = pricePoint?.id;
    return pricePoint;
  }

  /**
   * Returns the suggested settings. Replaces missing ones by the defaults of `subscription`. Returns `undefined` if a
   * default is missing, too.
   */
  suggestionFrom(subscription: Subscription): SignupChoice | undefined {
    const {
      suggestedFrequency: frequency = subscription.defaultFrequency(undefined),
      suggestedQuantity: quantity = subscription.defaultQuantity(undefined),
    } = this;
    const pricePoint = this.getSuggestedPricePoint(subscription);
    if (quantity === undefined || frequency === undefined || !pricePoint) return undefined;
    return { quantity, frequency, pricePoint };
  }

  /**
   * Returns the styles with this preference. If possible, starts with a red and a white one, so that even a short list
   * shows both.
   */
  wineStylesWithPreference(preference: StylePreference): WineStyle[] {
    const styles = [...this.stylePreferences.keys()].filter(
      (style) => this.stylePreferences.get(style) === preference,
    );
    const reds = styles.filter((style) => WineStyleService.redStyles.includes(style));
    const whites = styles.filter((style) => WineStyleService.whiteStyles.includes(style));
    return [
      ...new Set([...reds.slice(0, 1), ...whites.slice(0, 1), ...reds, ...whites, ...styles]),
    ];
  }

  private answerAbout(style: RatedStyle): StylePreference {
    const { kind, detail } = styleQuestions[style];
    const { hate, notSure } = StylePreference;
    if (this.quiz?.answerTo(kind) === hate) return hate;
    return this.quiz?.answerTo(detail) ?? notSure;
  }
}
