/** Texts about pick-up stores, where customers collect their orders. */
export const clickAndCollectTexts = {
  title: 'Click and Collect',
  choose: 'Choose a Click and Collect location',
  count: 'Collect from one of #storeCount Click and Collect locations',
  explanation:
    "Find your nearest store below. We'll email you when they arrive and you'll have up to 10 days to collect them.",
  nearAddress: 'Near this address',
  none: 'No local pickup options available for the selected address, tap to reload',
  mapView: 'Map view',
  listView: 'List view',
  openingHours: 'Opening hours',
  noOpeningHours: 'No opening hours listed',
};
