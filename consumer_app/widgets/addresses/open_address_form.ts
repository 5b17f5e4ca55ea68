import { addressRoutes } from '../../routes/address_routes';
import type { ChangeOutcome } from '../../services/http/changes';
import type { PageNavigator } from '../../shared/navigation/page_navigator';

/**
 * Opens the form for a new address. Returns `done` if an address was added, and `undefined` if none was. Returns `lost`
 * if there was no response: reload the list then, since the address may have been added. If the customer closes the
 * form while it is saving, waits for the outcome.
 */
export async function openAddressForm(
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
