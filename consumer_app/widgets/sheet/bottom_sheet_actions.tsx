import { Fragment } from 'react';
import { AppIcon } from '../icons/app_icon';
import { useDoubleTapGuard } from '../navigation/double_tap_guard';
import { PaddedElement } from '../ui_library/page/padded_element';
import { CustomListTile } from '../ui_library/rows/custom_list_tile';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { useSheetFrame } from './sheet_frame';

export interface BottomSheetAction {
  readonly title: string;
  /** The colour of the title. Defaults to black. */
  readonly color?: string;
  readonly onTap: () => void;
  /** Set to close the sheet after `onTap` was called. */
  readonly closeAfterTap?: boolean;
}

/** A menu that fills a sheet, or one page of a sheet. */
export function BottomSheetActions({
  actions,
  eventName,
  trackedAs = 'action',
}: {
  actions: readonly BottomSheetAction[];
  eventName: string;
  /** The name of the analytics property that contains the title of the tapped menu item. */
  trackedAs?: string;
}) {
  useDoubleTapGuard();
  const frame = useSheetFrame();
  return (
    <PaddedElement>
      {actions.map(({ closeAfterTap = false, color = 'black', onTap, title }, index) => (
        <Fragment key={index}>
          {index > 0 && <Separator spacingMultiplier={0} />}
          <CustomListTile
            eventName={eventName}
            eventProperties={() => ({ [trackedAs]: title })}
            title={
              <AppText role="headlineMedium" style={{ color }}>
                {title}
              </AppText>
            }
            trailing={<AppIcon name="arrowRight" size={16} />}
            onTap={() => {
              onTap();
              if (closeAfterTap) frame?.close();
            }}
          />
        </Fragment>
      ))}
    </PaddedElement>
  );
}
