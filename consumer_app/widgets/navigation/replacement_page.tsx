import type { PageRoute } from '../../shared/navigation/page_route';
import { useNavigator } from './page_context';
import { PageLoader } from './page_loader';

/**
 * Renders another page instead of this one. Both share one entry in the stack, so "back" doesn't return to the replaced
 * page.
 */
export function ReplacementPage<P extends object>({
  route,
  props,
}: {
  route: PageRoute<P>;
  props: P;
}) {
  const navigator = useNavigator();
  return (
    <PageLoader
      route={route as unknown as PageRoute<object>}
      props={props}
      close={() => void navigator.pop()}
    />
  );
}
