import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import {
  CheckoutEventSetGiftOrder,
  CheckoutEventToggleSignatureRequired,
  CheckoutEventUpdate,
} from '../../blocs/events/bloc_checkout_event';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { deliveryTexts as texts } from '../../strings/uk/delivery_texts';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { CheckBoxRow } from '../ui_library/fields/check_box';
import { ActionListTile } from '../ui_library/rows/custom_list_tile';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { TextLink } from '../ui_library/text/text_link';
import { DeliveryInstructions } from './delivery_instructions';
import { DriverNote, GiftMessageSheet } from './delivery_notes';

/** The options for a gift message, a signature on delivery, and a safe place where the driver may leave the order. */
export function DeliveryOptions({ bloc }: { bloc: CheckoutBloc }) {
  return (
    <View>
      <Separator />
      <GiftOrder bloc={bloc} />
      {bloc.homeDeliveryAddress && <SignatureOptions bloc={bloc} />}
    </View>
  );
}

/** Tracks a tap on a row in analytics, unless the tap was on its checkbox. */
function trackRowTap(isOnBox: boolean, name: string, properties: EventProperties): void {
  if (!isOnBox) HeapService.instance().track(name, { properties: () => properties });
}

function GiftOrder({ bloc }: { bloc: CheckoutBloc }) {
  const { giftMessage, isGiftOrder } = bloc;
  const editGiftMessage = async () => {
    const message = await showVariableModalBottomSheet<string>((close) => (
      <GiftMessageSheet text={giftMessage} close={close} />
    ));
    if (message !== undefined) bloc.emitEvent(new CheckoutEventSetGiftOrder(true, message));
  };
  const change = (isGift: boolean, isOnBox: boolean) => {
    trackRowTap(isOnBox, 'set_gift_order', { is_gift_order: String(isGift) });
    if (isGift) void editGiftMessage();
    else bloc.emitEvent(new CheckoutEventSetGiftOrder(false));
  };
  return (
    <>
      <CheckBoxRow label={texts.isGift} isChecked={isGiftOrder} onChanged={change} />
      {isGiftOrder && giftMessage && (
        <Note
          title={texts.giftMessage}
          text={giftMessage}
          onChange={() => void editGiftMessage()}
        />
      )}
    </>
  );
}

function SignatureOptions({ bloc }: { bloc: CheckoutBloc }) {
  const { isGiftOrder, selectedDeliveryInstruction, signatureRequired } = bloc;
  const change = (isRequired: boolean, isOnBox: boolean) => {
    trackRowTap(isOnBox, 'toggle_signature_required', { signature_required: String(isRequired) });
    bloc.emitEvent(new CheckoutEventToggleSignatureRequired(isRequired));
  };
  return (
    <>
      {isGiftOrder && (
        <View style={styles.texts}>
          <AppText style={styles.bold}>{texts.signForGifts}</AppText>
          {selectedDeliveryInstruction && <AppText>{texts.safePlaceForGifts}</AppText>}
        </View>
      )}
      <CheckBoxRow label={texts.wantsToSign} isChecked={signatureRequired} onChanged={change} />
      {signatureRequired && !isGiftOrder && (
        <View style={styles.texts}>
          <AppText style={styles.bold}>{texts.willSign}</AppText>
          <AppText>{texts.comesBack}</AppText>
        </View>
      )}
      {!signatureRequired && selectedDeliveryInstruction && <SafePlace bloc={bloc} />}
    </>
  );
}

function SafePlace({ bloc }: { bloc: CheckoutBloc }) {
  const note = bloc.homeDeliveryAddress?.deliveryInstructionText;
  const editNote = async () => {
    const deliveryInstructionText = await showVariableModalBottomSheet<string>((close) => (
      <DriverNote text={note} close={close} />
    ));
    if (deliveryInstructionText === undefined) return;
    bloc.emitEvent(new CheckoutEventUpdate({ deliveryInstructionText }));
  };
  return (
    <>
      <ActionListTile
        text={bloc.selectedDeliveryInstruction?.value}
        eventName="show_leave_in_safe_place_bottom_sheet"
        onTap={() => void showVariableModalBottomSheet(() => <DeliveryInstructions bloc={bloc} />)}
      />
      <Separator spacingMultiplier={0} />
      {note ? (
        <Note title={texts.driverNotes} text={note} onChange={() => void editNote()} />
      ) : (
        <ActionListTile
          text={texts.leaveNote}
          eventName="show_driver_notes_bottom_sheet"
          onTap={() => void editNote()}
        />
      )}
    </>
  );
}

const Note = ({ title, text, onChange }: { title: string; text: string; onChange: () => void }) => (
  <View style={styles.texts}>
    <View style={styles.noteTitle}>
      <AppText style={styles.bold}>{title}</AppText>
      <TextLink
        text={strings.kit.change}
        label={`${strings.kit.change}: ${title}`}
        style={styles.bold}
        onTap={onChange}
      />
    </View>
    <AppText>{text}</AppText>
  </View>
);

const styles = StyleSheet.create({
  texts: { gap: 16, paddingVertical: 16 },
  noteTitle: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  bold: { fontFamily: fonts.robotoBold },
});
