import { linkedRoutes } from '../../routes/linked_routes';
import { AuthService } from '../../services/auth_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';

/** Shows a page of the retailer's website as one of the app's own, which analytics know by this name. */
export const openWebsitePage = (pageName: string, path: string, title?: string) =>
  rootNavigator.push(linkedRoutes.web, {
    address: AuthService.instance().websiteUrl(path),
    pageName,
    ...(title !== undefined && { title }),
  });
