import type { SavedChoice } from '../../../blocs/pieces/saved_choice';
import type { SharedChoices } from '../../../blocs/pieces/shared_choices';
import { useBlocPart } from '../../../shared/bloc_hooks';

/** What the customer has chosen for one item, whose record was loaded by `choices.read`. */
export function useChoice(choices: SharedChoices<never>, key: string): SavedChoice {
  const choice = choices.choiceFor(key);
  useBlocPart(choices, () => `${choice.shown} ${choice.isSaving}`);
  return choice;
}
