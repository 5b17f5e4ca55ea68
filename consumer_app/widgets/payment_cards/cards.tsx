import { useState } from 'react';
import type { AbstractCard } from '../../model/abstract_card';
import { cardRoutes } from '../../routes/card_routes';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { checkoutTexts } from '../../strings/uk/checkout_texts';
import { useNavigator } from '../navigation/page_context';
import { RadioRow } from '../ui_library/fields/radio_row';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { BankCard } from './bank_card';
import { PickerFrame } from '../ui_library/fields/picker_frame';
import type { PickerBloc } from '../ui_library/fields/picker_frame';

/** Lists the customer's payment cards as choices, and opens the form for a new one. */
export function Cards({
  bloc,
  getCardId,
  getCards,
  path,
  onCardSelected,
  onReload,
}: {
  bloc: PickerBloc;
  /** Returns the id of the card that is selected when the list opens. */
  getCardId: () => number | undefined;
  getCards: () => readonly AbstractCard[] | undefined;
  /** The location of the list, for analytics. */
  path: string;
  onCardSelected: (id: number | undefined) => void;
  /** Reloads the cards. Called when the customer retries after a failure, or returns from the page for a new card. */
  onReload: () => void;
}) {
  const navigator = useNavigator();
  const [selectedId, setSelectedId] = useState<number>();

  const select = (id: number | undefined) => {
    HeapService.instance().track('change_payment_card', { properties: () => ({ path }) });
    onCardSelected(id);
    setSelectedId(id);
  };
  const addCard = async () => {
    const message = await navigator.push(cardRoutes.addCard, { keepOpenOnFailure: true });
    if (message !== undefined) showSnackBar(message);
    onReload();
  };

  return (
    <PickerFrame
      bloc={bloc}
      title={checkoutTexts.selectCard}
      getItems={getCards}
      onReload={onReload}
      firstRows={[
        <ActionListTile
          key="new"
          text={strings.shared.addNewCard}
          eventName="show_add_card_page"
          eventProperties={() => ({ path })}
          onTap={() => void addCard()}
        />,
      ]}
      renderRow={(card) => (
        <RadioRow
          labelWidget={<BankCard card={card} />}
          value={card.id}
          groupValue={selectedId ?? getCardId()}
          onChanged={select}
        />
      )}
    />
  );
}
