import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pictures } from '../../images';
import { categoryPictures } from '../../images/search_pictures';
import { AbstractCard } from '../../model/abstract_card';
import { separatorGrey } from '../../shared/app_colors';
import { HoldLocationTag } from '../addresses/hold_location_tag';
import { BankCard } from '../payment_cards/bank_card';
import { AppText } from '../ui_library/text/app_text';
import { CustomBanner } from '../ui_library/messages/custom_banner';
import { ActionRow } from '../ui_library/rows/action_row';
import { BulletPoint, SorvinPaymentBullet } from '../ui_library/rows/bullet_point';
import { CustomListHeader } from '../ui_library/rows/custom_list_header';
import { ActionListTile, CustomListTile } from '../ui_library/rows/custom_list_tile';
import { NumberedListTile } from '../ui_library/rows/numbered_list_tile';
import { SnappingRow } from '../ui_library/page/snapping_row';
import { RadioGroup } from '../ui_library/fields/radio_group';
import { RadioRow } from '../ui_library/fields/radio_row';
import { Separator } from '../ui_library/rows/separator';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { Chip } from '../ui_library/tags/chip';
import { TavirGridTile } from '../ui_library/rows/tavir_grid_tile';
import { TrailingIconListTile } from '../ui_library/rows/trailing_icon_list_tile';
import { demoEvent } from './demo_button';
import { GallerySection } from './gallery_section';

const card = AbstractCard.fromJson({
  description: 'Visa:************:4417',
  expiryDate: Date.UTC(2099, 8, 30),
});

export function RowsSection() {
  const [place, setPlace] = useState('porch');
  return (
    <GallerySection title="Rows">
      <CustomListHeader title="A section of a list" />
      <CustomListTile title="A plain tile" eventName={demoEvent} />
      <NumberedListTile number={1} text="The first of several steps" />
      <NumberedListTile number={12} text="A small one" circleSize={28} numberFontSize={14} />
      <BulletPoint text="One point of a list" />
      <BulletPoint text="One that is numbered" bullet={<SorvinPaymentBullet number={3} />} />
      <Separator />
      <ActionListTile text="Opens something" largeText onTap={() => {}} eventName={demoEvent} />
      <ActionListTile text="Opens something else" onTap={() => {}} eventName={demoEvent} />
      <TrailingIconListTile
        title="Track my wine"
        image="trackMyWineIcon"
        smallTitle
        onTap={() => showSnackBar('On its way')}
        eventName={demoEvent}
      />
      <TrailingIconListTile
        title="My groups"
        image="images/profile/groups.png"
        onTap={() => {}}
        eventName={demoEvent}
      />
      <Separator thickness={4} rounded spacingMultiplier={2} />
      <RadioGroup label="Safe place">
        <RadioRow label="Porch" value="porch" groupValue={place} onChanged={setPlace} />
        <RadioRow label="Garage" value="garage" groupValue={place} onChanged={setPlace} />
      </RadioGroup>
      <View style={styles.tiles}>
        {tiles.map((tile) => (
          <View key={tile.title} style={styles.tile}>
            <TavirGridTile
              title={tile.title}
              picture={tile.picture}
              onTap={() => showSnackBar(tile.title)}
              backgroundColor="white"
              textColor={tile.isBright ? 'black' : 'white'}
              fit={tile.isBright ? 'contain' : 'cover'}
              bordered={tile.isBright}
            />
          </View>
        ))}
      </View>
      <ActionRow title="Payment card" onChange={() => showSnackBar('Choose another one')} />
      <BankCard card={card} />
      <HoldLocationTag text="ParcelNook" />
      <View style={styles.chip}>
        <Chip label="Default" />
      </View>
      <CustomBanner message="SAVE £20" textStyle={{ color: 'white', fontSize: 14 }}>
        <View style={styles.offer}>
          <AppText>An offer</AppText>
        </View>
      </CustomBanner>
      <SnappingRow itemWidth={200} inset={0}>
        {['One', 'Two', 'Three', 'Four'].map((label) => (
          <View key={label} style={styles.offer}>
            <AppText>{label}</AppText>
          </View>
        ))}
      </SnappingRow>
    </GallerySection>
  );
}

const tiles = [
  { title: 'Sparkling', picture: categoryPictures.Sparkling, isBright: false },
  { title: 'Groups', picture: pictures['images/profile/groups.png'], isBright: true },
];

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start' },
  tiles: { flexDirection: 'row', gap: 16 },
  tile: { flex: 1 },
  offer: {
    height: 120,
    marginRight: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: separatorGrey,
  },
});
