import type { Picture } from '.';

const tile = (source: Picture['source']): Picture => ({ source, width: 152, height: 152 });

/** Drawings for sign-up pages and offers after an order. Not in `pictures`, so that the launch doesn't load them. */
export const signupDrawings = {
  logo: { source: require('./wine_cellaro/wine_cellaro_logo.png'), width: 232, height: 60 },
  takeTheQuiz: tile(require('./wine_cellaro/take_the_quiz.png')),
  takeALook: tile(require('./wine_cellaro/cellaro_lamp_pour.png')),
  delivered: tile(require('./wine_cellaro/wine_delivered.png')),
  signature: { source: require('./subscriptions/orlo_signature.png'), width: 92, height: 53 },
} satisfies Record<string, Picture>;
