import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { HoldLocation } from '../../model/checkout/hold_location';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { clickAndCollectTexts as texts } from '../../strings/uk/click_and_collect_texts';
import { RadioGroup } from '../ui_library/fields/radio_group';
import { RadioRow } from '../ui_library/fields/radio_row';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { TextLink } from '../ui_library/text/text_link';

/** Lists pick-up stores to choose from. */
export const StoreList = ({
  stores,
  selected,
  onSelected,
}: {
  stores: readonly HoldLocation[];
  selected: HoldLocation | undefined;
  onSelected: (store: HoldLocation) => void;
}) => {
  const select = (store: HoldLocation) => {
    HeapService.instance().track('select_hold_location_list_item', {
      properties: () => ({ hold_location: store.formattedFullAddress }),
    });
    onSelected(store);
  };
  return (
    <RadioGroup label={strings.shared.selectALocation}>
      {stores.map((store, index) => (
        <View key={store.remoteId ?? index}>
          <View style={styles.store}>
            <RadioRow
              labelWidget={<BranchAddress store={store} />}
              value={store}
              groupValue={selected}
              onChanged={select}
            />
            <OpeningHours store={store} />
          </View>
          <Separator spacingMultiplier={0} />
        </View>
      ))}
    </RadioGroup>
  );
};

function BranchAddress({ store }: { store: HoldLocation }) {
  const { cityAndRegion, companyName, formattedLine1, formattedLine2, postcode } = store;
  return [companyName, formattedLine1, formattedLine2, postcode, cityAndRegion]
    .filter(Boolean)
    .map((line, index) => <AppText key={index}>{line}</AppText>);
}

function OpeningHours({ store }: { store: HoldLocation }) {
  const [isShown, setIsShown] = useState(false);
  const { companyName = '', formattedHoursOfOperation, hoursOfOperation } = store;
  return (
    <View style={styles.hours}>
      <TextLink
        text={texts.openingHours}
        label={`${texts.openingHours}, ${companyName}`}
        style={{ fontFamily: fonts.robotoBold }}
        onTap={() => setIsShown(!isShown)}
      />
      {isShown && (
        <AppText>{hoursOfOperation ? formattedHoursOfOperation : texts.noOpeningHours}</AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  store: { gap: 8, paddingVertical: 16 },
  hours: { alignItems: 'flex-start', gap: 8 },
});
