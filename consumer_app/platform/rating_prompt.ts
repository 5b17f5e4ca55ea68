import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The platform's own rating dialog; it decides by itself whether it really appears. */
export interface RatingPrompt {
  isAvailable(): Promise<boolean>;
  request(): Promise<void>;
}

export const ratingPrompt: RatingPrompt = {
  isAvailable: isAvailableAsync,
  request: requestReview,
};
