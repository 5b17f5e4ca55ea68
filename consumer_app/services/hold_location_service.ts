import type { Caller } from '../blocs/bloc_event_state_base';
import { HoldLocation } from '../model/checkout/hold_location';
import { HoldLocationsResponse } from '../model/checkout/hold_locations_response';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { callBackEnd } from './http/back_end_call';

/** Loads the pick-up stores where customers can collect their orders, and sends the chosen store to the back end. */
export class HoldLocationService {
  private static readonly shared = new HoldLocationService();

  static instance(): HoldLocationService {
    return this.shared;
  }

  fetchHoldLocations(
    shippingAddressId: number | undefined,
    caller: Caller,
  ): Promise<HoldLocation[] | undefined> {
    return callBackEnd(caller, 'get', path`checkout/hold-locations`, {
      allowReauthCancel: 'resend',
      query: { shippingAddressId, holdLocationLimit: 50 },
      codes: { 404: () => [] },
      read: (data) => definedItems(HoldLocationsResponse.fromJson(data).holdLocations),
    });
  }

  /**
   * Saves a pick-up store as a delivery address. `recipientAddressId` is the address of the person who will collect the
   * order.
   */
  async setHoldLocation(
    holdLocation: HoldLocation,
    recipientAddressId: number | undefined,
    caller: Caller,
  ): Promise<HoldLocation | undefined> {
    const { id, companyName, line1, line2, city, region, postcode, carrier, country } =
      holdLocation;
    const stored = await callBackEnd(caller, 'post', path`checkout/set-hold-location`, {
      allowReauthCancel: 'resend',
      query: {
        ...(id !== undefined && { id }),
        name: companyName,
        street1: line1,
        street2: line2,
        city,
        region,
        postalCode: postcode,
        carrier,
        country,
        recipientAddressId,
      },
      logRequestParams: false,
      read: (data) => HoldLocation.fromJson(object(data).holdLocation),
    });
    if (stored) stored.companyName = companyName;
    return stored;
  }
}
