import { useState } from 'react';
import type { OptimisticValue } from '../../../blocs/pieces/optimistic_value';
import type { SharedToggles } from '../../../blocs/pieces/shared_toggles';
import { useBlocSelector } from '../../../shared/bloc_hooks';

/**
 * Returns the toggle for one item, such as whether the customer follows a person. The item's record must have been
 * loaded with `choices.read`.
 */
export function useSharedToggle(choices: SharedToggles<never>, key: string): OptimisticValue {
  // False if the toggle's value was never loaded. Only checked at the first render: later, another customer can sign in
  // while this view is still mounted, and their toggles aren't loaded yet.
  const [isRead] = useState(() => key === '' || choices.hasToggleFor(key));
  if (!isRead && __DEV__) {
    const { name } = choices.constructor;
    throw new Error(
      `The toggle of "${key}" has no value yet. Load its record by the \`read\` of ${name}.`,
    );
  }
  const choice = choices.toggleFor(key);
  useBlocSelector(choices, () => `${choice.shown} ${choice.isSaving}`);
  return choice;
}
