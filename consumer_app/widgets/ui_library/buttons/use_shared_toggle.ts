import { useState } from 'react';
import type { OptimisticValue } from '../../../blocs/pieces/optimistic_value';
import type { SharedToggles } from '../../../blocs/pieces/shared_toggles';
import { useBlocSelector } from '../../../shared/bloc_hooks';

/**
 * Returns the on/off toggle of one item, such as "Follow" for one person. In development, throws if `choices.read`
 * hasn't loaded this item.
 */
export function useSharedToggle(choices: SharedToggles<never>, key: string): OptimisticValue {
  // True if `choices.read` has loaded the toggle. Only checked at the first render: if another customer signs in while
  // this view is mounted, their toggles aren't loaded yet.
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
