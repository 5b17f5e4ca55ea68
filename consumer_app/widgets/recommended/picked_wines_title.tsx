import { useRef } from 'react';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { fillCount } from '../../shared/fill';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { AppText } from '../ui_library/text/app_text';

/** Shows the number of bottles in the basket, and detects when they fill the case. */
export function PickedWinesTitle({
  basketBloc,
  onCaseFull,
}: {
  basketBloc: BasketBloc;
  /** Called each time the case becomes full. If the case is already full, called when this component is mounted. */
  onCaseFull: () => void;
}) {
  useBlocState(basketBloc);
  const wasIncomplete = useRef(true);
  useBlocEffect(
    basketBloc,
    () => {
      const missingBottles = basketBloc.cart?.missingBottles;
      if (missingBottles === undefined) return;
      const hasJustFilled = missingBottles === 0 && wasIncomplete.current;
      wasIncomplete.current = missingBottles > 0;
      if (hasJustFilled) onCaseFull();
    },
    { replay: true },
  );

  const total = basketBloc.cart?.totalNumberOfBottles ?? 0;
  const text = fillCount(texts.picked, total);
  useVoiceOver(text);
  return (
    <AppText role="headlineMedium" isHeading aria-live="polite">
      {text}
    </AppText>
  );
}
