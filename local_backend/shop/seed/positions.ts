interface Position {
  latitude: number;
  longitude: number;
}

const at = (latitude: number, longitude: number): Position => ({ latitude, longitude });

/** Positions of some postcode areas. Leeds (LS) is missing on purpose, to test an address that can't be located. */
const positions: Readonly<Record<string, Position | undefined>> = {
  BA1: at(51.389, -2.367),
  BA2: at(51.372, -2.358),
  BS1: at(51.453, -2.594),
  CF10: at(51.479, -3.176),
  DH1: at(54.777, -1.575),
  EH1: at(55.952, -3.189),
  EX1: at(50.725, -3.527),
  G12: at(55.879, -4.29),
  IP18: at(52.327, 1.679),
  IV26: at(57.897, -5.16),
  NE1: at(54.973, -1.613),
  NE30: at(55.018, -1.431),
  NE46: at(54.971, -2.101),
  NR3: at(52.639, 1.297),
  NR25: at(52.906, 1.087),
  TS13: at(54.558, -0.79),
  YO21: at(54.486, -0.621),
};

/** Returns the latitude and longitude of the postcode area in an address. `undefined` if `positions` lacks the area. */
export function positionOf(address: string): Position | undefined {
  const [, area = ''] = /\b([A-Z]{1,2}\d{1,2}) ?\d[A-Z]{2}\b/.exec(address) ?? [];
  return positions[area];
}
