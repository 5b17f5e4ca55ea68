import { AuthService } from '../../services/auth_service';
import { autoDisposedProvider } from '../../shared/provider_container';
import { authServiceProvider } from '../../top_level_providers';

/** The order of posts that the customer has chosen, for all walls. */
export const wallOrderProvider = autoDisposedProvider((ref) => {
  const authService: AuthService = ref.watch(authServiceProvider);
  ref.subscribe((onChange) => authService.followCustomer(onChange));
  return authService.wallPostOrder;
});
