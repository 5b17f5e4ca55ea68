import { useState } from 'react';
import type { OptimisticValue } from '../../../blocs/pieces/optimistic_value';
import type { SharedToggles } from '../../../blocs/pieces/shared_toggles';
import { useBlocSelector } from '../../../shared/bloc_hooks';

/** What the customer has chosen for one item, whose record was loaded by `choices.read`. */
export function useSharedToggle(choices: SharedToggles<never>, key: string): OptimisticValue {
  // As the view appears: it can still be there when the next customer's choices begin.
  const [isRead] = useState(() => key === '' || choices.hasToggleFor(key));
  if (!isRead && __DEV__) {
    const { name } = choices.constructor;
    throw new Error(
      `The switch of "${key}" would stay off. Load its record by the \`read\` of ${name}.`,
    );
  }
  const choice = choices.toggleFor(key);
  useBlocSelector(choices, () => `${choice.shown} ${choice.isSaving}`);
  return choice;
}
