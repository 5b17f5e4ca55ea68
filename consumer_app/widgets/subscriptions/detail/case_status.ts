import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { caseStatusTexts as texts } from '../../../strings/uk/subscription_texts';
import { fill } from '../../../shared/fill';
import type { IconName } from '../../icons/icon_shapes';

type Kind = 'stelvo' | 'wineCellaro' | 'vellara' | 'club';
type Stage = keyof typeof icons;

const icons = {
  locked: 'padlock',
  onItsWay: 'delivery',
  skipped: 'skipNext',
  postponed: 'update',
  visible: 'caseLive',
  pending: 'hourglass',
} as const satisfies Record<string, IconName>;

/**
 * Returns the status to show for the next case. Several can apply, and the first match counts. For example, a case that
 * can't be changed any more (locked) can also be in delivery.
 */
function stageOf(wines: SubscriptionWinesResponse | undefined): Stage | undefined {
  if (wines?.caseLocked) return 'locked';
  if (wines?.isOnItsWay) return 'onItsWay';
  if (wines?.caseSkipped) return 'skipped';
  if (wines?.casePostponed) return 'postponed';
  if (wines?.caseVisible) return 'visible';
  return wines?.casePending ? 'pending' : undefined;
}

function kindOf(subscription: CustomerSubscription | undefined): Kind {
  if (subscription?.isStelvo) return 'stelvo';
  if (subscription?.isWineCellaro) return 'wineCellaro';
  return subscription?.isUkVellara ? 'vellara' : 'club';
}

function descriptionOf(
  stage: Stage | undefined,
  subscription: CustomerSubscription | undefined,
): string | undefined {
  if (stage === undefined) return undefined;
  if (stage === 'locked') {
    const isClubCase = subscription?.subscriptionProductPricing?.caseProduct;
    return isClubCase ? texts.lockedClubCase : texts.locked;
  }
  const text = texts[stage];
  return fill(typeof text === 'string' ? text : text[kindOf(subscription)], {
    frequency: String(subscription?.frequency ?? ''),
    subscriptionName: subscription?.friendlySubscriptionName ?? '',
  });
}

/** Returns the icon, title and description for the status of the next case. */
export function caseStatus(
  subscription: CustomerSubscription | undefined,
  wines: SubscriptionWinesResponse | undefined,
) {
  const stage = stageOf(wines);
  const kind = kindOf(subscription);
  const title = stage === 'visible' && kind === 'stelvo' ? 'visibleStelvo' : (stage ?? kind);
  return {
    icon: stage && icons[stage],
    title: texts.titles[title],
    description: descriptionOf(stage, subscription),
  };
}
