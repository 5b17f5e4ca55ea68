import { StringService } from '../../../services/string_service';
import type { TextSpanLink } from '../../../services/string_service';
import { AppText } from './app_text';
import { InlineLink } from './inline_link';

const unbreakable = '\u00a0';

/** A sentence in which "#phone" and "#email" are replaced by links to customer support. */
export function SupportLinks({ text, path }: { text: string; path: string }) {
  const service = StringService.instance();
  const links: Readonly<Record<string, TextSpanLink>> = {
    '#phone': service.buildPhoneCustomerSupportTextSpan(path),
    '#email': service.buildEmailCustomerSupportTextSpan(path),
  };
  return (
    <AppText>
      {text.split(/(#phone|#email)/).map((part) => {
        const link = links[part];
        if (!link) return part;
        const words = link.text.replaceAll(' ', unbreakable);
        return <InlineLink key={part} words={words} onPress={link.action} />;
      })}
    </AppText>
  );
}
