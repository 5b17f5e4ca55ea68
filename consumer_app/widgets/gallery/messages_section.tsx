import { useState } from 'react';
import { alertRed } from '../../shared/app_colors';
import { showNotificationAlert } from '../shell/push_alert';
import { ShimmerAlertDialog } from '../shimmer/shimmer_skeletons';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import { AppText } from '../ui_library/text/app_text';
import { showDialog } from '../ui_library/messages/dialog';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

const notification = {
  payload: JSON.stringify({
    message: 'Marisol’s new Garnacha has just arrived.',
    alertType: '5',
    urlString: 'marisol-vega-garnacha-2023',
  }),
};

export function MessagesSection() {
  const [answer, setAnswer] = useState<string>();
  const ask = async () => {
    const removes = await showAlertDialog<boolean>({
      title: 'Remove address?',
      content: 'This will permanently remove 12 Orchard Lane from your addresses.',
      buttons: [
        { label: 'Cancel', result: false },
        { label: 'Remove', result: true, color: alertRed },
      ],
    });
    setAnswer(String(removes));
  };
  const insist = () =>
    void showAlertDialog({
      title: 'Whoops!',
      content: Array.from({ length: 40 }, (_, line) => `Line ${line + 1}`).join('\n'),
      buttons: [{ label: 'Ok' }],
      dismissible: false,
    });
  return (
    <GallerySection title="Messages">
      <DemoButton onPressed={() => void ask()}>Dialog</DemoButton>
      {answer !== undefined && <AppText>Answer: {answer}</AppText>}
      <DemoButton onPressed={insist}>Dialog that must be answered</DemoButton>
      <DemoButton onPressed={() => void showDialog(() => <ShimmerAlertDialog />)}>
        Dialog that loads
      </DemoButton>
      <DemoButton onPressed={() => showNotificationAlert(notification)}>Notification</DemoButton>
      <DemoButton onPressed={() => showSnackBar('Copied!')}>Snack bar</DemoButton>
      <DemoButton
        onPressed={() =>
          showSnackBar('Aldavero Reserva removed from your basket', {
            action: { label: 'UNDO', onPress: () => showSnackBar('It is back') },
            replacesCurrent: true,
          })
        }
      >
        Snack bar with an action
      </DemoButton>
      <DemoButton
        onPressed={() =>
          showSnackBar('Could not update password at this time', { color: alertRed })
        }
      >
        Red snack bar
      </DemoButton>
    </GallerySection>
  );
}
