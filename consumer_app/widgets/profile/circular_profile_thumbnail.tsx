import { coreRoutes } from '../../routes/core_routes';
import { ImageService } from '../../services/image_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { profileTexts } from '../../strings/uk/profile_texts';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { CircularImage } from '../ui_library/rows/circular_image';

/** The customer's photo, which leads to their notifications. */
export const CircularProfileThumbnail = () => (
  <PressableSurface
    role="button"
    aria-label={profileTexts.notifications}
    onPress={() => void rootNavigator.push(coreRoutes.notAvailable, {})}
    style={{ marginRight: 16 }}
  >
    <CircularImage
      url={ImageService.instance().currentUserProfilePhoto()}
      diameter={48}
      margin={0}
    />
  </PressableSurface>
);
