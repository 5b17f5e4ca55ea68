import { profileRoutes } from '../routes/profile_routes';
import { OnceOpened } from '../widgets/navigation/once_opened';

export const ProfilePage = () => <OnceOpened route={profileRoutes.content} />;
