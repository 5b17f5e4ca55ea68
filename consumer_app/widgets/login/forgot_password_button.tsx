import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { coreRoutes } from '../../routes/core_routes';
import { strings } from '../../services/string_service';
import { useNavigator } from '../navigation/page_context';
import { TextLink } from '../ui_library/text/text_link';

export function ForgotPasswordButton() {
  const navigator = useNavigator();
  return (
    <View style={styles.end}>
      <TextLink
        text={strings.shared.forgottenPassword}
        style={styles.link}
        onTap={() => void navigator.push(coreRoutes.forgotPassword, {})}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  end: { alignSelf: 'flex-end' },
  link: { fontFamily: fonts.robotoBold },
});
