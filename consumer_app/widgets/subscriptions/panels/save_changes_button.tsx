import { useMemo } from 'react';
import type { EventProperties } from '../../../blocs/events/bloc_heap_event';
import type { ChangeOutcome } from '../../../services/http/changes';
import { subscriptionPanelTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { SaveButtonContent } from '../../ui_library/buttons/save_button_content';

/** Saves the changes in a panel or row, and leaves it open. Shows for a moment that they are saved. */
export function SaveChangesButton({
  isSaving,
  outcome,
  canSave,
  eventName,
  eventProperties,
  onPressed,
}: {
  isSaving: boolean;
  outcome: ChangeOutcome | undefined;
  canSave: boolean;
  eventName: string;
  eventProperties?: () => EventProperties;
  onPressed: () => void;
}) {
  const state = useMemo(() => ({ isSaving, isSaved: outcome === 'done' }), [isSaving, outcome]);
  return (
    <CustomButton
      type={ButtonType.primary}
      eventName={eventName}
      eventProperties={eventProperties}
      disabled={!canSave || isSaving}
      onPressed={onPressed}
    >
      <SaveButtonContent
        state={state}
        fetchingTest={(latest) => latest.isSaving}
        successTest={({ isSaved }) => isSaved}
        text={texts.save}
        successText={texts.saved}
        indicatorColor="white"
      />
    </CustomButton>
  );
}
