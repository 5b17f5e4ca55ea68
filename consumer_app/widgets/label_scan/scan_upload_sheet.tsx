import { useState } from 'react';
import { Image } from 'react-native';
import { LabelScanEventUploadFailedScan } from '../../blocs/events/bloc_label_scan_event';
import { labelScanBlocProvider } from '../../blocs/label_scan_bloc';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { labelScanTexts as texts } from '../../strings/uk/label_scan_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { SaveButtonContent } from '../ui_library/buttons/save_button_content';
import { Separator } from '../ui_library/rows/separator';
import { ScanSheet, ScanSheetText } from './scan_sheet';

/**
 * Asks the customer to send the photo of an unknown label, to help improve the label scanner. Shown after two scans in
 * a row without a result, if the editors have turned this on.
 */
export function ScanUploadSheet({ close }: { close: () => void }) {
  const bloc = useProvider(labelScanBlocProvider);
  const { state } = useBlocState(bloc);
  // The path of the photo. Copied, because the bloc clears the path while the sheet is still closing.
  const [uri] = useState(bloc.photoFile);
  const isSendingOrSent = state?.isUploadingFailedScan || state?.uploadedFailedScan;
  const button = {
    eventProperties: () => bloc.rules.buildEventProperties(),
    disabled: isSendingOrSent ?? false,
    // Don't grey out the disabled buttons: one of them shows the progress and the success of the upload.
    showDisabled: false,
    onDisablePressed: () => {},
  };
  return (
    <ScanSheet title={texts.stillNoJoy}>
      <ScanSheetText text={texts.sendUsPhoto} />
      <Image
        source={{ uri }}
        resizeMode="contain"
        accessible
        aria-label={texts.yourPhoto}
        style={{ width: '100%', height: 200 }}
      />
      <CustomButton
        {...button}
        type={ButtonType.primary}
        eventName="label_scan_send_photo"
        onPressed={() => bloc.emitEvent(new LabelScanEventUploadFailedScan())}
      >
        <SaveButtonContent
          state={state}
          fetchingTest={({ isUploadingFailedScan }) => isUploadingFailedScan}
          successTest={({ uploadedFailedScan }) => uploadedFailedScan}
          afterSuccess={close}
          text={texts.send}
          successText={texts.sent}
          indicatorColor="white"
        />
      </CustomButton>
      <Separator spacingMultiplier={0} />
      <CustomButton
        {...button}
        type={ButtonType.secondary}
        eventName="label_scan_skip_send_photo"
        onPressed={close}
      >
        {texts.dontSend}
      </CustomButton>
    </ScanSheet>
  );
}
