import { useEffect, useState } from 'react';
import type { NetworkState } from '../../blocs/states/network_state';
import type { Choice } from '../../model/choice';
import type { LinkedSubscription } from '../../model/subscription/linked_subscription';
import { HeapService } from '../../services/heap_service';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import type { StateSource } from '../../shared/bloc_hooks';
import { transferTexts as texts } from '../../strings/uk/transfer_texts';
import { fill } from '../../shared/fill';
import { TitledSheet } from '../sheet/titled_sheet';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ChoiceField, Refusal } from '../subscriptions/panels/choice_field';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { showSnackBar } from '../ui_library/messages/snack_bar_queue';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';

interface Transfer<S, T> {
  /** The kind of item that the customer removes. */
  kind: 'card' | 'address';
  subscriptions: readonly (LinkedSubscription | undefined)[] | undefined;
  /** The customer's other cards or addresses. The chosen one replaces the removed one in their subscriptions. */
  items: readonly Choice<T>[];
  onTransfer: (id: T) => void;
  bloc: StateSource<S>;
  /** True if this card or address was removed. The removal of another one can end while the sheet is open. */
  isRemoved: (state: S) => boolean;
  /** The name of the page in analytics. */
  path: string;
}

type State = Pick<NetworkState, 'isFetching'> & { refusal: string | undefined };

/**
 * Before a card or an address is removed, asks the customer which other one should replace it in their subscriptions.
 */
export async function showTransferSheet<S extends State, T>(transfer: Transfer<S, T>) {
  await showVariableModalBottomSheet((close) => (
    <TransferSubscriptionSheet {...transfer} close={() => close()} />
  ));
  const { state } = transfer.bloc;
  if (!state.latest?.isFetching) return;
  // The customer closed the sheet before the response: if the back end refuses the change, show the reason in a snack
  // bar.
  const stop = state.subscribe(() => {
    if (state.latest?.isFetching) return;
    stop();
    const refusal = state.latest?.refusal;
    if (refusal !== undefined) showSnackBar(refusal);
  });
}

function TransferSubscriptionSheet<S extends State, T>({
  kind,
  subscriptions = [],
  items,
  onTransfer,
  bloc,
  isRemoved,
  path,
  close,
}: Transfer<S, T> & { close: () => void }) {
  const { state } = useBlocState(bloc);
  const [chosen, setChosen] = useState(items[0]?.value);
  const title = fill(texts.title, { item: kind });
  useEffect(() => {
    const properties = () => ({ title });
    HeapService.instance().track('view_transfer_subscription_sheet', { properties });
  }, [title]);
  useBlocEffect(bloc, (next) => isRemoved(next) && close(), { replay: false });

  const isTransferring = state !== undefined && (state.isFetching || isRemoved(state));
  return (
    <TitledSheet title={title} role="headlineMedium">
      {subscriptions.map((each) => (
        <AppText key={each?.id} role="titleSmall">
          {each?.description}
        </AppText>
      ))}
      <AppText>{fill(texts.message, { item: kind })}</AppText>
      <ChoiceField label={texts.labels[kind]} items={items} value={chosen} onChanged={setChosen} />
      <Refusal>{state?.refusal}</Refusal>
      <Separator />
      <CustomButton
        type={ButtonType.primary}
        eventName="transfer_subscription"
        eventProperties={() => ({ path })}
        disabled={chosen === undefined}
        isBusy={isTransferring}
        onPressed={() => chosen !== undefined && onTransfer(chosen)}
      >
        {texts.confirm}
      </CustomButton>
    </TitledSheet>
  );
}
