import { linkedRoutes } from '../../routes/linked_routes';
import { AuthService } from '../../services/auth_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';

/** Opens a page of the website inside the app. `pageName` is its name in analytics. */
export const openWebsitePage = (pageName: string, path: string, title?: string) =>
  rootNavigator.push(linkedRoutes.web, {
    url: AuthService.instance().websiteUrl(path),
    pageName,
    ...(title !== undefined && { title }),
  });
