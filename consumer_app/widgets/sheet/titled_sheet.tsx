import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { TextRole } from '../../app_theme_data';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AppText } from '../ui_library/text/app_text';

export const TitledSheet = ({
  title,
  role = 'displaySmall',
  children,
}: {
  title: string;
  role?: TextRole;
  children: ReactNode;
}) => (
  <PaddedElement style={styles.sheet}>
    <AppText role={role} isHeading>
      {title}
    </AppText>
    {children}
  </PaddedElement>
);

const styles = StyleSheet.create({ sheet: { gap: 16, paddingBottom: 24 } });
