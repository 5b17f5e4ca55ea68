import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import { HeapService } from '../../services/heap_service';
import { waitForState } from '../../shared/wait_for_state';
import { FreeBottleEventFetch } from '../events/bloc_free_bottle_event';
import { FreeBottleBloc } from '../free_bottle_bloc';

/** Returns the free samples that the customer can choose now. Call it each time, as the offers change. */
export const findOpenOffers = (): FreeBottleResponse[] =>
  (FreeBottleBloc.instance().freeBottleReply?.filteredData ?? []).filter(
    ({ freeBottle, isOpen }) => isOpen && freeBottle?.chosenProduct,
  );

/** Loads the free samples into `FreeBottleBloc`, and ends when that has succeeded or failed. */
export async function* loadFreeBottles(isSilent: boolean): AsyncGenerator<object> {
  const bloc = FreeBottleBloc.instance();
  const offersLoaded = waitForState(bloc, ({ isFetching }) => !isFetching);
  // Set `skipIfRecent`: the basket page may have loaded the samples just before.
  bloc.emitEvent(new FreeBottleEventFetch({ skipIfRecent: true, isSilent }));
  await offersLoaded;
  for (const { freeBottle } of findOpenOffers()) {
    HeapService.instance().track('showing_promo', {
      properties: () => ({
        type: 'free_bottle',
        chosen_product: freeBottle?.chosenProduct?.name,
        chosen_product_url: freeBottle?.chosenProduct?.urlString,
        default_product: freeBottle?.defaultProduct?.name ?? 'none',
        default_product_url: freeBottle?.defaultProduct?.urlString,
      }),
    });
  }
  yield {};
}
