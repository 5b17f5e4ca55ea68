import { addressRoutes } from '../../routes/address_routes';
import type { PageNavigator } from '../../shared/navigation/page_navigator';

/** Whether there is a new address, also when the customer left its page while it was being saved. */
export async function askForAddress(navigator: PageNavigator): Promise<boolean> {
  let saving: Promise<boolean> | undefined;
  const isAdded = await navigator.push(addressRoutes.addAddress, {
    onSaving(latest) {
      saving = latest;
    },
  });
  return isAdded ?? (await saving) ?? false;
}
