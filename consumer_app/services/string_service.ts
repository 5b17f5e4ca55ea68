import { productionConfig } from '../app_config';
import type { AppConfig } from '../app_config';
import type { StringsConfig } from '../strings/strings_config';
import { HeapService } from './heap_service';
import { openContact } from './links/open_contact';

/** The texts of the region that this build serves; every configuration carries the same ones. */
export const strings: StringsConfig = productionConfig.strings;

/** A piece of running text that reacts to a tap. */
export interface TextSpanLink {
  readonly text: string;
  readonly action: () => void;
}

/** The region's texts, and the links to the people behind the app. */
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

  /** The path names the screen for analytics. */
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

  private buildLink(
    text: string,
    address: string,
    properties: Record<string, string>,
  ): TextSpanLink {
    const action = () => {
      HeapService.instance().track('contact_customer_support', { properties: () => properties });
      void openContact(address);
    };
    return { text, action };
  }
}
