import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { deviceInfo } from '../../platform/device_info';
import { openContact } from '../../services/links/open_contact';
import { MetadataService } from '../../services/metadata_service';
import { strings } from '../../services/string_service';
import { textGrey } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';

const tapsToReport = 3;

/** Shows the app's version. Three taps open a bug report by email, for customers who can't sign in. */
export function VersionLabel() {
  const [version, setVersion] = useState('');
  const [isPreparingReport, setIsPreparingReport] = useState(false);
  const taps = useRef(0);

  useEffect(() => {
    deviceInfo.packageInfo().then(
      (info) => setVersion(info.version),
      () => {},
    );
  }, []);

  const reportBug = async () => {
    setIsPreparingReport(true);
    try {
      const title = strings.session.cannotLogInReport;
      const address = await MetadataService.instance().buildReportBugEmailUrl(true, { title });
      await openContact(`mailto:${address}`);
    } catch (error) {
      console.log('The bug report could not be prepared', error);
    } finally {
      setIsPreparingReport(false);
    }
  };

  const countTap = () => {
    taps.current++;
    if (taps.current < tapsToReport) return;
    taps.current = 0;
    void reportBug();
  };

  if (version === '') return null;
  return (
    <View style={styles.end}>
      {isPreparingReport ? (
        <FetchingIndicator />
      ) : (
        <Pressable tabIndex={-1} onPress={countTap} hitSlop={12}>
          <AppText style={styles.version}>{version}</AppText>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', marginBottom: 16 },
  version: { fontSize: 12.8, color: textGrey },
});
