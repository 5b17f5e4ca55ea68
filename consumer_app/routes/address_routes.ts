import { pageRoute } from '../shared/navigation/page_route';

export const addressRoutes = {
  myAddresses: pageRoute(
    'addresses',
    async () => (await import('../pages/my_addresses_page')).MyAddressesPage,
  ),
  /** The form for a new address. `push` returns true if an address was added. */
  addAddress: pageRoute(
    'add_address',
    async () => (await import('../pages/add_address_page')).AddAddressPage,
  ),
};
