import { useMemo } from 'react';
import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { screen } from '../../platform/screen';
import { DeviceService } from '../../services/device_service';
import { DeviceType } from '../../shared/device_type';
import { AppPadding } from '../../shared/app_padding';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { ModalDialog } from './modal_dialog';
import { showDialog } from '../ui_library/messages/dialog';
import { ModalBottomSheet } from './modal_bottom_sheet';
import type { SheetStyle } from './modal_bottom_sheet';
import { SheetBody } from './sheet_body';
import { SheetFrameContext } from './sheet_frame';

export type SheetBuilder<R> = (close: (result?: R) => void) => ReactNode;

/**
 * Shows a sheet at the bottom of the screen. Returns the value passed to `close`, or `undefined` if the customer
 * dismissed the sheet.
 */
export const showVariableModalBottomSheet = <R = undefined,>(
  builder: SheetBuilder<R>,
  style: SheetStyle = {},
): Promise<R | undefined> =>
  rootNavigator.show<R>('sheet', (close) => (
    <ModalBottomSheet {...style} close={close}>
      {builder(close)}
    </ModalBottomSheet>
  ));

/** Shows a sheet on phones, and a dialog on tablets. */
export function showVariableModalBottomSheetOrDialog<R = undefined>(
  builder: SheetBuilder<R>,
): Promise<R | undefined> {
  if (DeviceService.instance().deviceType(screen.size()) === DeviceType.phone) {
    return showVariableModalBottomSheet(builder, {
      backgroundColor: 'transparent',
      showHandle: false,
    });
  }
  return showDialog<R>((close) => <DialogPanel close={close}>{builder(close)}</DialogPanel>);
}

function DialogPanel({ close, children }: { close: () => void; children: ReactNode }) {
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const maxHeight = window.height - top - bottom - 2 * AppPadding.pagePadding(window);
  const frame = useMemo(
    () => ({ isDialog: true, close: () => close(), maxHeight }),
    [close, maxHeight],
  );
  return (
    <SheetFrameContext value={frame}>
      <ModalDialog>
        <SheetBody maxHeight={maxHeight}>{children}</SheetBody>
      </ModalDialog>
    </SheetFrameContext>
  );
}
