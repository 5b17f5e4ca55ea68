import { productionConfig } from '../app_config';
import type { AppConfig } from '../app_config';
import type { StringsConfig } from '../strings/strings_config';
import { HeapService } from './heap_service';
import { openContact } from './links/open_contact';

/** The texts of the region that this build serves. `testConfig` has the same texts as `productionConfig`. */
export const strings: StringsConfig = productionConfig.strings;

/** A link inside a text. A tap on it calls `action`. */
export interface TextSpanLink {
  readonly text: string;
  readonly action: () => void;
}

/** The region's texts, and links for contacting customer support. */
export class StringService {
  private static shared: StringService | undefined;

  private constructor(private readonly readConfig: () => AppConfig) {}

  static create(readConfig: () => AppConfig): StringService {
    return (this.shared = new StringService(readConfig));
  }

  static instance(): StringService {
    if (!this.shared) throw new Error('StringService has not been created yet');
    return this.shared;
  }

  get strings(): StringsConfig {
    return this.readConfig().strings;
  }

  /** `path` names the page for analytics. */
  buildPhoneCustomerSupportTextSpan(path: string): TextSpanLink {
    const { phoneShown, phoneDialled } = this.strings.support;
    return this.buildLink(phoneShown, `tel:${phoneDialled}`, {
      method: 'phone',
      number: phoneShown,
      path,
    });
  }

  buildEmailCustomerSupportTextSpan(path: string): TextSpanLink {
    const { email } = this.strings.support;
    return this.buildLink(email, `mailto:${email}`, { method: 'email', address: email, path });
  }

  private buildLink(text: string, url: string, properties: Record<string, string>): TextSpanLink {
    const action = () => {
      HeapService.instance().track('contact_customer_support', { properties: () => properties });
      void openContact(url);
    };
    return { text, action };
  }
}
