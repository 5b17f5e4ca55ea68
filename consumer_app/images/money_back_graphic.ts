import type { Picture } from '.';

export const moneyBackGraphic: Picture = {
  source: require('./money_back_graphic_pound.png'),
  width: 120,
  height: 120,
};
