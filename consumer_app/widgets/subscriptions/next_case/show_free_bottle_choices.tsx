import { nextCaseTexts as texts } from '../../../strings/uk/next_case_texts';
import { fill } from '../../../shared/fill';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import { LoadableView } from '../../ui_library/page/loadable_view';
import { WineItemType } from '../../wine_item/wine_item_props';
import { BottlePicker, BottlePickerSpinner } from './bottle_picker';
import { openSwaps, useBottleSwaps } from './use_bottle_swaps';
import type { BottleToSwap } from './use_bottle_swaps';

/** Opens a sheet in which the customer keeps the free bottle of a case, or swaps it. */
export function showFreeBottleChoices(bottle: Omit<BottleToSwap, 'free'>): void {
  const freeBottle = { ...bottle, free: true };
  openSwaps(freeBottle, () =>
    showVariableModalBottomSheet((close) => (
      <FreeBottleChoices bottle={freeBottle} close={() => close()} />
    )),
  );
}

function FreeBottleChoices({ bottle, close }: { bottle: BottleToSwap; close: () => void }) {
  const { hasFailed, options, refusal, reload, swapFor } = useBottleSwaps(bottle, close);
  const { customerSubscription, product } = bottle;
  const subscription = customerSubscription.friendlySubscriptionName;
  return (
    <LoadableView
      data={options}
      hasFailed={hasFailed}
      skeleton={<BottlePickerSpinner />}
      onRetry={reload}
    >
      {(bottles) => (
        <BottlePicker
          title={subscription ? fill(texts.stickOrSwap, { subscription }) : texts.stickOrSwapBottle}
          product={product}
          options={bottles}
          itemType={WineItemType.Swap}
          refusal={refusal}
          eventName="subscription_swap_bottle"
          onChosen={(chosen) => (chosen.id === product.id ? close() : swapFor(chosen))}
        />
      )}
    </LoadableView>
  );
}
