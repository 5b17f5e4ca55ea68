import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EventProperties } from '../../../blocs/events/bloc_heap_event';
import { darkGrey } from '../../../shared/app_colors';
import { AssetPicture } from '../../icons/asset_picture';
import type { AssetName } from '../../icons/asset_picture';
import { AppText } from '../text/app_text';
import { CustomListTile } from './custom_list_tile';
import { ElasticPanel } from '../motion/elastic_panel';
import { trackedTap } from '../buttons/tracked_tap';

/** A tile with a picture at its end. The whole tile shrinks while pressed. */
export function TrailingIconListTile({
  title,
  image,
  trailing,
  onTap,
  smallTitle = false,
  eventName,
  eventProperties,
}: {
  title: string;
  image?: AssetName;
  /** Shown if there is no `image`. */
  trailing?: ReactNode;
  onTap: () => void;
  smallTitle?: boolean;
  eventName: string;
  eventProperties?: () => EventProperties;
}) {
  const event = { eventName, eventProperties };
  const picture = image !== undefined && (
    <View style={styles.picture}>
      <AssetPicture name={image} height={40} />
    </View>
  );
  return (
    <ElasticPanel onTap={trackedTap(event, onTap)}>
      <CustomListTile
        {...event}
        title={
          <AppText
            role={smallTitle ? 'labelLarge' : 'headlineMedium'}
            style={smallTitle && { color: darkGrey }}
          >
            {title}
          </AppText>
        }
        trailing={picture || trailing}
        trailingWidth={56}
      />
    </ElasticPanel>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'flex-end' } });
