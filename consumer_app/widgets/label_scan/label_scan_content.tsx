import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { LabelScanEventFetchRules } from '../../blocs/events/bloc_label_scan_event';
import { labelScanBlocProvider } from '../../blocs/label_scan_bloc';
import { Camera } from '../../platform/camera';
import type { CameraHandle } from '../../platform/camera';
import { useProvider } from '../../shared/provider_container';
import { labelScanTexts } from '../../strings/uk/label_scan_texts';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';
import { HiddenTitle } from '../ui_library/text/hidden_title';
import { useScreenReader } from '../ui_library/use_screen_reader';
import { ScanFrame } from './scan_frame';
import { useCamera } from './use_camera';
import { useLabelScan } from './use_label_scan';

/** The camera page of the scan tab, which finds a wine by a photo of its label. */
export function LabelScanContent() {
  const bloc = useProvider(labelScanBlocProvider);
  useEffect(() => bloc.emitEvent(new LabelScanEventFetchRules()), [bloc]);
  const cameraRef = useRef<CameraHandle>(null);
  const { step, scan } = useLabelScan(bloc, cameraRef);
  const hasScreenReader = useScreenReader();
  const showsSpinner = step === 'searching' && !hasScreenReader;
  const camera = useCamera(bloc, showsSpinner);
  const isFocused = useIsFocused();

  const renderBody = () => {
    if (showsSpinner) return <FetchingIndicator />;
    if (camera.hasFailed)
      return <AppText style={styles.message}>{labelScanTexts.noAccess}</AppText>;
    const isReady = camera.isReady && step === 'ready';
    return <ScanFrame isReady={isReady} onScan={() => void scan(camera.isReady)} />;
  };
  return (
    <View style={[styles.page, showsSpinner && styles.waiting]}>
      {isFocused && <StatusBar barStyle={showsSpinner ? 'dark-content' : 'light-content'} />}
      <HiddenTitle>{labelScanTexts.title}</HiddenTitle>
      {camera.isOn && (
        <Camera
          ref={cameraRef}
          preset={bloc.rules.resolutionPreset}
          onReady={camera.onReady}
          onFailed={camera.onFailed}
        />
      )}
      {renderBody()}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: 'black' },
  waiting: { backgroundColor: 'white' },
  message: { marginHorizontal: 24, color: 'white', textAlign: 'center' },
});
