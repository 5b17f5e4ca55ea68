import { WallPostEventFetch } from '../../blocs/events/bloc_wall_post_event';
import { brandBlue } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { wallControlTexts, wallFilterTexts as texts } from '../../strings/uk/wall_texts';
import { BottomSheetPicker } from '../sheet/bottom_sheet_picker';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import type { WallControl } from './wall_control';

/** The filters for the posts of a wall. The back end defines their values. */
const filters = [
  { value: 'ALL', label: texts.everyone },
  { value: 'CUSTOMER', label: texts.postsByPeopleIFollow },
  { value: 'REVIEW', label: texts.reviewsByPeopleIFollow },
  { value: 'WINEMAKER', label: texts.postsAboutWinemakers },
  { value: 'GROUP', label: texts.postsAboutGroups },
  { value: 'OWN', label: texts.postsByMe },
  { value: 'FAVOURITES', label: texts.favourites },
];

export function WallPostFilterDropdown({ bloc, wall }: WallControl) {
  useBlocState(bloc);
  const { filter } = bloc.wall;
  const choose = () =>
    void showVariableModalBottomSheet((close) => (
      <BottomSheetPicker
        label={wallControlTexts.filter}
        items={filters}
        selectedValue={filter ?? 'ALL'}
        eventName="wallpost_filter_selected"
        onSelected={(chosen) => {
          close();
          bloc.emitEvent(new WallPostEventFetch({ ...wall, restart: true, filter: chosen }));
        }}
      />
    ));
  return (
    <CustomButton
      type={ButtonType.secondary}
      size={ButtonSize.small}
      color={brandBlue}
      applied={filter !== undefined}
      eventName="show_filter_wall_posts_bottom_sheet"
      onPressed={choose}
      style={{ alignSelf: 'flex-start' }}
    >
      {wallControlTexts.filter}
    </CustomButton>
  );
}
