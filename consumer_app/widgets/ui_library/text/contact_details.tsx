import { View } from 'react-native';
import { StringService, strings } from '../../../services/string_service';
import { AppText } from './app_text';
import { TextLink } from './text_link';

/** Links to call or email customer support. */
export function ContactDetails() {
  const service = StringService.instance();
  const phone = service.buildPhoneCustomerSupportTextSpan('rate_page_conf');
  const email = service.buildEmailCustomerSupportTextSpan('rate_page_conf');
  return (
    <View style={{ alignItems: 'flex-start' }}>
      <AppText>{strings.kit.callUs}</AppText>
      <TextLink text={phone.text} onTap={phone.action} />
      <View style={{ height: 8 }} />
      <AppText>{strings.kit.emailUs}</AppText>
      <TextLink text={email.text} onTap={email.action} />
    </View>
  );
}
