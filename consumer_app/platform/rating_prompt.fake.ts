import type { RatingPrompt } from './rating_prompt';

interface RatingPromptFake extends RatingPrompt {
  available: boolean;
  requests: number;
  reset(): void;
}

export const ratingPrompt: RatingPromptFake = {
  available: true,
  requests: 0,
  async isAvailable() {
    return ratingPrompt.available;
  },
  async request() {
    ratingPrompt.requests += 1;
  },
  reset() {
    ratingPrompt.available = true;
    ratingPrompt.requests = 0;
  },
};
