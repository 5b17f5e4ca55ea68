import type { RatingPrompt } from './rating_prompt';

export const ratingPrompt: RatingPrompt = {
  async isAvailable() {
    return false;
  },
  async request() {},
};
