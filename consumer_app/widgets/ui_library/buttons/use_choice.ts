import type { SavedChoice } from '../../../blocs/pieces/saved_choice';
import type { SharedChoices } from '../../../blocs/pieces/shared_choices';
import { useBlocPart } from '../../../shared/bloc_hooks';

/** What the customer has chosen for one item. `value` is what the record at hand says of it. */
export function useChoice(choices: SharedChoices, key: string, value?: boolean): SavedChoice {
  const choice = choices.choiceFor(key, value);
  useBlocPart(choices, () => `${choice.shown} ${choice.isSaving}`);
  return choice;
}
