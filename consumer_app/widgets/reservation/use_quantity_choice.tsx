import { useState } from 'react';
import { isForCustomer } from '../../model/product/is_for_customer';
import type { Product } from '../../model/product/product';
import { quantitiesToReserve } from '../../model/subscription/reservable';
import { SubscriptionQuantity } from '../../model/subscription/subscription_quantity';
import { HeapService } from '../../services/heap_service';
import { useProvider } from '../../shared/provider_container';
import { reservationTexts as texts } from '../../strings/uk/reservation_texts';
import { customerProvider } from '../../top_level_providers';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';

/** Returns the number of bottles to reserve of each vintage, and the drop-down list that changes it. */
export function useQuantityChoice(product: Product) {
  const quantities = quantitiesToReserve(product);
  const [quantity = 0, setQuantity] = useState(quantities[0]);
  const canReserve = isForCustomer(product, useProvider(customerProvider));
  const choose = (chosen: number | undefined) => {
    if (chosen === undefined) return;
    const properties = () => ({ quantity: String(chosen) });
    HeapService.instance().track('svo_change_wine_quantity', { properties });
    setQuantity(chosen);
  };
  const field = (
    <CustomDropdownButton
      label={texts.quantity}
      items={SubscriptionQuantity.menuItems(
        quantities.map((each) => new SubscriptionQuantity({ quantity: each })),
      )}
      value={quantity}
      onChanged={choose}
      disabled={!canReserve}
    />
  );
  return { quantity, field };
}
