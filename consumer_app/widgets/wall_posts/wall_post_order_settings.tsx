import { wallOrderProvider } from '../../blocs/wall/wall_order';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { AuthService } from '../../services/auth_service';
import { successGreen } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { wallControlTexts as texts } from '../../strings/uk/wall_texts';
import { CheckBoxRow } from '../ui_library/fields/check_box';
import { PaddedElement } from '../ui_library/page/padded_element';
import { Separator } from '../ui_library/rows/separator';

const { activity, newest } = WallPostOrder;

const choose = (order: WallPostOrder) => AuthService.instance().updateWallPostOrder(order);

/**
 * Lets the customer choose the order of wall posts. Exactly one of the two checkboxes is always ticked: unticking one
 * ticks the other.
 */
export function WallPostOrderSettings() {
  const isByActivity = useProvider(wallOrderProvider) !== newest;
  return (
    <PaddedElement>
      <CheckBoxRow
        label={texts.newestReply}
        isChecked={isByActivity}
        color={successGreen}
        onChanged={(isChecked) => choose(isChecked ? activity : newest)}
      />
      <Separator spacingMultiplier={0} />
      <CheckBoxRow
        label={texts.newestPost}
        isChecked={!isByActivity}
        color={successGreen}
        onChanged={(isChecked) => choose(isChecked ? newest : activity)}
      />
    </PaddedElement>
  );
}
