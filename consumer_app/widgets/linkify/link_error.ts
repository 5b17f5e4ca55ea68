import { strings } from '../../services/string_service';
import { tryDecode } from '../../shared/link';
import { fill } from '../../shared/fill';
import { unreachableContactTexts } from '../../strings/uk/contact_texts';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

/**
 * Shows the error that the device can't open a link. Contains the URL, phone number or email address, so that the
 * customer can use it on another device.
 */
export function showLinkError(url: string): Promise<unknown> {
  const { title, text } = messageAbout(url);
  return showAlertDialog({
    title,
    content: text,
    buttons: [
      {
        label: strings.shared.ok,
        eventName: 'open_link_failure',
        eventProperties: () => ({ url }),
        color: 'black',
      },
    ],
  });
}

function messageAbout(url: string) {
  const [, scheme = '', contact = ''] = /^(tel|mailto):([^?]*)/i.exec(url) ?? [];
  if (contact === '') {
    const text = fill(strings.shared.unableToOpenLink, { link: url });
    return { title: strings.shared.couldNotOpenLink, text };
  }
  const { phoneDialled, phoneShown } = strings.support;
  const { title, text } =
    unreachableContactTexts[scheme.toLowerCase() as keyof typeof unreachableContactTexts];
  return {
    title,
    text: fill(text, { contact: contact === phoneDialled ? phoneShown : tryDecode(contact) }),
  };
}
