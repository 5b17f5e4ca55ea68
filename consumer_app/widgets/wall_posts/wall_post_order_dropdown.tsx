import { StyleSheet } from 'react-native';
import { WallPostEventFetch } from '../../blocs/events/bloc_wall_post_event';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { HeapService } from '../../services/heap_service';
import { brandBlue, textGrey } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { wallControlTexts as texts } from '../../strings/uk/wall_texts';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import type { WallControl } from './wall_control';

const itemFor = (value: WallPostOrder, text: string) => ({
  value,
  text,
  child: (
    <AutoSizeText role="headlineMedium" minFontSize={12} style={styles.item}>
      {text}
    </AutoSizeText>
  ),
});

export function WallPostOrderDropdown({
  bloc,
  wall,
  isBoxed,
}: WallControl & {
  /** Draws a box around the control. Set if there is no filter beside it. */
  isBoxed: boolean;
}) {
  useBlocState(bloc);
  const choose = (orderBy: WallPostOrder) => {
    HeapService.instance().track('change_wall_post_order', {
      properties: () => ({
        wall_url: wall.urlString,
        wall_type: wall.wallPostType,
        order_by: orderBy,
      }),
    });
    bloc.emitEvent(new WallPostEventFetch({ ...wall, restart: true, orderBy }));
  };
  return (
    <CustomDropdownButton
      value={bloc.wall.orderBy}
      items={[
        itemFor(WallPostOrder.activity, texts.newestReply),
        itemFor(WallPostOrder.newest, texts.newestPost),
      ]}
      onChanged={choose}
      label={texts.order}
      boxed={isBoxed}
      isExpanded={isBoxed}
      color={isBoxed ? textGrey : brandBlue}
    />
  );
}

const styles = StyleSheet.create({ item: { fontSize: 16, color: brandBlue } });
