import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { Product } from '../../model/product/product';
import { brandBlue } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { strings } from '../../services/string_service';
import { useIsTablet } from '../../shared/theme_context';
import { reservationSheetTexts as texts } from '../../strings/uk/reservation_sheet_texts';
import { useSheetFrame } from '../sheet/sheet_frame';
import { SheetPage } from '../sheet/sheet_page';
import { useSignup } from '../subscription_signup/use_signup';
import type { Signup } from '../subscription_signup/use_signup';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ButtonPair } from '../ui_library/buttons/button_pair';
import type { PairedButton } from '../ui_library/buttons/button_pair';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { AppText } from '../ui_library/text/app_text';

export interface ReservationStepProps {
  bloc: SubscriptionBloc;
  product: Product;
  /** Called when the customer agrees to the offer or the terms on this page. */
  onConfirm: () => void;
}

/** A step of the reservation sheet that asks for the customer's consent. */
export function ReservationStep({
  bloc,
  product,
  onConfirm,
  title,
  path,
  confirm,
  children,
}: ReservationStepProps & {
  title: string;
  /** Identifies this step in analytics. */
  path: string;
  confirm: Pick<PairedButton, 'eventName' | 'eventProperties' | 'label'>;
  children: ReactNode;
}) {
  const { state } = useBlocState(bloc);
  const { checkAgain, isBusy: isJoining, status } = useSignup(bloc);
  const frame = useSheetFrame();
  const isBusy = isJoining || (state?.isFetching ?? true);
  const isOutcomeUnknown = status === 'unknown';
  // The response was lost, and the app is checking whether the reservation was made. The customer needn't wait for
  // that, and can close the sheet.
  const canLeave = status === 'lost';
  const eventProperties = propertiesOf(product, path);
  return (
    <ReservationPage
      title={title}
      buttons={
        <>
          <ReservationStatus status={status} />
          <ButtonPair
            buttons={[
              {
                label: canLeave ? strings.kit.close : texts.noThanks,
                type: ButtonType.secondary,
                color: brandBlue,
                eventName: 'dismiss_svo_signup_sheet',
                eventProperties,
                disabled: isBusy && !canLeave,
                onPressed: () => frame?.close(),
              },
              {
                eventProperties,
                ...confirm,
                ...(isOutcomeUnknown && { label: texts.checkAgain }),
                type: ButtonType.primary,
                isBusy,
                onPressed: isOutcomeUnknown ? checkAgain : onConfirm,
              },
            ]}
          />
        </>
      }
    >
      {children}
    </ReservationPage>
  );
}

export function ReservationPage(props: { title: string; buttons: ReactNode; children: ReactNode }) {
  const isTablet = useIsTablet();
  return <SheetPage {...props} titleStyle={isTablet && styles.largeTitle} />;
}

export const propertiesOf =
  ({ name, urlString }: Product, path: string) =>
  (): EventProperties => ({
    event_path: `svo_signup_sheet/${path}`,
    product: name,
    url: urlString,
  });

const statusTexts: Partial<Record<NonNullable<Signup['status']>, string>> = {
  lost: texts.lost,
  failed: texts.failed,
  unknown: texts.outcomeUnknown,
};

/** Explains the status of a reservation that has failed, or whose outcome is unknown. */
function ReservationStatus({ status }: Pick<Signup, 'status'>) {
  const text = status && statusTexts[status];
  useVoiceOver(text);
  return (
    <View aria-live="polite">
      {text !== undefined && <AppText style={styles.status}>{text}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({ largeTitle: { fontSize: 32 }, status: { paddingBottom: 8 } });
