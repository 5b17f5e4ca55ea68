import { useState } from 'react';
import type { OptimisticValue } from '../../../blocs/pieces/optimistic_value';
import type { SharedToggles } from '../../../blocs/pieces/shared_toggles';
import { useBlocSelector } from '../../../shared/bloc_hooks';

/**
 * Returns the on/off toggle of one item, such as "Follow" for one person. In development, throws if the toggle doesn't
 * exist yet: load the item with `toggles.read` first.
 */
export function useSharedToggle(toggles: SharedToggles<never>, key: string): OptimisticValue {
  // True if the toggle exists, or if the key is empty. Checked only once: if another customer signs in, their toggles
  // aren't loaded yet, but a mounted view must not throw.
  const [isLoaded] = useState(() => key === '' || toggles.hasToggleFor(key));
  if (!isLoaded && __DEV__) {
    const { name } = toggles.constructor;
    throw new Error(
      `The toggle of "${key}" has no value yet. Load its record by the \`read\` of ${name}.`,
    );
  }
  const toggle = toggles.toggleFor(key);
  useBlocSelector(toggles, () => `${toggle.shown} ${toggle.isSaving}`);
  return toggle;
}
