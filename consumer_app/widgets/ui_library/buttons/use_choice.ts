import { useState } from 'react';
import type { SavedChoice } from '../../../blocs/pieces/saved_choice';
import type { SharedChoices } from '../../../blocs/pieces/shared_choices';
import { useBlocPart } from '../../../shared/bloc_hooks';

/** What the customer has chosen for one item, whose record was loaded by `choices.read`. */
export function useChoice(choices: SharedChoices<never>, key: string): SavedChoice {
  // As the view appears: it can still be there when the next customer's choices begin.
  const [isRead] = useState(() => key === '' || choices.hasChoiceFor(key));
  if (!isRead && __DEV__) {
    const { name } = choices.constructor;
    throw new Error(
      `The switch of "${key}" would stay off. Load its record by the \`read\` of ${name}.`,
    );
  }
  const choice = choices.choiceFor(key);
  useBlocPart(choices, () => `${choice.shown} ${choice.isSaving}`);
  return choice;
}
