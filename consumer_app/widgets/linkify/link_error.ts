import { strings } from '../../services/string_service';
import { fill } from '../../strings_config';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

/** Tells that the device has nothing to open a link with. */
export const showLinkError = (url: string): Promise<unknown> =>
  showAlertDialog({
    title: strings.shared.couldNotOpenLink,
    content: fill(strings.shared.unableToOpenLink, { link: url }),
    buttons: [
      {
        label: strings.shared.ok,
        eventName: 'open_link_failure',
        eventProperties: () => ({ url }),
        color: 'black',
      },
    ],
  });
