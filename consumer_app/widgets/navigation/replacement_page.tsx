import type { PageRoute } from '../../shared/navigation/page_route';
import { useNavigator } from './page_context';
import { PageLoader } from './page_loader';

/** Another page in the place of this one, so that one step back leaves both. */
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
