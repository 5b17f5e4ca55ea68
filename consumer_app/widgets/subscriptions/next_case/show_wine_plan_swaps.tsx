import { useState } from 'react';
import {
  WinePlanEventGetSwapBottles,
  WinePlanEventSwapBottle,
} from '../../../blocs/events/bloc_wine_plan_event';
import type { WinePlanBloc } from '../../../blocs/wine_plan_bloc';
import type { Product } from '../../../model/product/product';
import { useBlocEffect, useBlocState } from '../../../shared/bloc_hooks';
import { winePlanCaseTexts as texts } from '../../../strings/uk/next_case_texts';
import { fill } from '../../../shared/fill';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import { LoadableView } from '../../ui_library/page/loadable_view';
import { WineItemType } from '../../wine_item/wine_item_props';
import { BottlePicker, BottlePickerSpinner } from './bottle_picker';

interface SwapProps {
  bloc: WinePlanBloc;
  product: Product;
}

const fetchOptions = ({ bloc, product }: SwapProps) =>
  bloc.emitEvent(new WinePlanEventGetSwapBottles(product.id ?? 0));

/** Lets the customer swap a wine in the next case of their wine plan, the older kind of subscription. */
export function showWinePlanSwaps(swap: SwapProps): void {
  // Start to load the replacements before the sheet opens, or it could first show those for the previous wine.
  fetchOptions(swap);
  void showVariableModalBottomSheet((close) => <NextCasePicker {...swap} close={() => close()} />);
}

function NextCasePicker({ bloc, close, product }: SwapProps & { close: () => void }) {
  useBlocState(bloc);
  const [isBusy, setIsBusy] = useState(false);
  useBlocEffect(
    bloc,
    ({ isPostingSwapBottle, swap, swapped }) => {
      // The swap of another wine may still be in flight: ignore its states.
      if (swap?.oldProductId !== product.id) return;
      setIsBusy(isPostingSwapBottle || swapped);
      if (swapped) close();
    },
    { replay: false },
  );
  return (
    <LoadableView
      data={isBusy ? undefined : bloc.swapOptions.value?.productList}
      hasFailed={bloc.swapOptions.hasFailed}
      skeleton={<BottlePickerSpinner />}
      onRetry={() => fetchOptions({ bloc, product })}
    >
      {(wines) => (
        <BottlePicker
          title={fill(texts.swapFor, { bottle: product.name ?? '' })}
          product={product}
          options={wines}
          itemType={WineItemType.Pick}
          eventName="next_case_swap_bottle"
          canSkip
          onChosen={({ id = 0 }) =>
            id === product.id
              ? close()
              : bloc.emitEvent(new WinePlanEventSwapBottle(product.id ?? 0, id))
          }
        />
      )}
    </LoadableView>
  );
}
