import { StyleSheet, View } from 'react-native';
import { pictures } from '../../../images';
import type { PicturePath } from '../../../images';
import { useIsTablet } from '../../../shared/theme_context';
import { AssetPicture } from '../../icons/asset_picture';
import { trackedTap } from '../buttons/tracked_tap';
import { AppText } from '../text/app_text';
import { useHasLargeText, useTextBounds } from '../text/text_bounds';
import { CustomListTile } from './custom_list_tile';
import { Separator } from './separator';
import { TavirGridTile } from './tavir_grid_tile';

export interface Entry {
  readonly title: string;
  readonly image: PicturePath;
  readonly eventName: string;
  readonly open: () => void;
}

/** Links to other pages, each with its picture: tiles on phones, rows on tablets. */
export const EntryTiles = ({ entries }: { entries: readonly Entry[] }) =>
  useIsTablet() ? <Rows entries={entries} /> : <Tiles entries={entries} />;

const Rows = ({ entries }: { entries: readonly Entry[] }) =>
  entries.map(({ eventName, image, open, title }, index) => (
    <View key={title}>
      {index > 0 && <Separator />}
      <CustomListTile
        title={<AppText role="headlineMedium">{title}</AppText>}
        trailing={<AssetPicture name={image} height={40} />}
        eventName={eventName}
        onTap={open}
      />
    </View>
  ));

function Tiles({ entries }: { entries: readonly Entry[] }) {
  const isStacked = useHasLargeText();
  const { width } = useTextBounds();
  // On the smallest phones, tiles side by side are so narrow that their titles wrap. The picture must then be smaller.
  const isSmall = !isStacked && width < 300;
  return (
    <View style={[styles.tiles, isStacked && styles.column]}>
      {entries.map(({ eventName, image, open, title }) => (
        <View key={title} style={styles.tile}>
          <TavirGridTile
            title={title}
            picture={pictures[image]}
            backgroundColor="white"
            textColor="black"
            bordered
            fit="contain"
            pictureStyle={[styles.picture, isSmall && styles.low]}
            onTap={trackedTap({ eventName }, open)}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 16 },
  column: { flexDirection: 'column' },
  tile: { flex: 1 },
  // Places the picture at the bottom right of the tile, below the title.
  picture: { top: 'auto', left: 'auto', right: 8, bottom: 0, width: '65%', height: '65%' },
  low: { height: '42%' },
});
