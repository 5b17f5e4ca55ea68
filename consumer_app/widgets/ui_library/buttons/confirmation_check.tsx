import { useState } from 'react';
import type { ReactNode } from 'react';
import { AppRegion } from '../../../app_config';
import { RegionService } from '../../../services/region_service';
import { CheckBoxRow } from '../fields/check_box';
import { AppText } from '../text/app_text';

export interface Agreement {
  text?: string | undefined;
  label?: string | undefined;
}

/**
 * In the USA, asks the customer to agree to the terms of a sign-up, if `label` is set. In all other cases, shows no
 * checkbox and calls `builder` with `checked: true`.
 */
export function ConfirmationCheck({
  text,
  label,
  builder,
}: Agreement & { builder: (confirmation: { checked: boolean }) => ReactNode }) {
  const [isTicked, setTicked] = useState(false);
  const needsAgreement = label !== undefined && RegionService.instance().region === AppRegion.usa;
  if (!needsAgreement) return builder({ checked: true });
  return (
    <>
      {text !== undefined && <AppText>{text}</AppText>}
      <CheckBoxRow label={label} isChecked={isTicked} onChanged={setTicked} />
      {builder({ checked: isTicked })}
    </>
  );
}
