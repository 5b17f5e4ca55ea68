import { profileRoutes } from '../routes/profile_routes';
import { LazyTabPage } from '../widgets/navigation/lazy_tab_page';

export const ProfilePage = () => <LazyTabPage route={profileRoutes.content} />;
