import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The platform's own rating dialog. The system decides whether `request` really shows it. */
export interface RatingPrompt {
  isAvailable(): Promise<boolean>;
  request(): Promise<void>;
}

export const ratingPrompt: RatingPrompt = {
  isAvailable: isAvailableAsync,
  request: requestReview,
};
