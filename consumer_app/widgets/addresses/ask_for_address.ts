import { addressRoutes } from '../../routes/address_routes';
import type { ChangeOutcome } from '../../services/http/changes';
import type { PageNavigator } from '../../shared/navigation/page_navigator';

/**
 * What came of a new address, also when the customer left its page while it was being saved. Nothing when there is
 * none. A lost one may be there: load the addresses again.
 */
export async function askForAddress(
  navigator: PageNavigator,
): Promise<'done' | 'lost' | undefined> {
  let saving: Promise<ChangeOutcome> | undefined;
  const isAdded = await navigator.push(addressRoutes.addAddress, {
    onSaving(latest) {
      saving = latest;
    },
  });
  const outcome = isAdded ? 'done' : await saving;
  return outcome === 'done' || outcome === 'lost' ? outcome : undefined;
}
