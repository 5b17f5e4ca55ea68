import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import { CheckoutEventUpdate } from '../../blocs/events/bloc_checkout_event';
import type { Instruction } from '../../model/checkout/instruction';
import { HeapService } from '../../services/heap_service';
import { deliveryTexts as texts } from '../../strings/uk/delivery_texts';
import { RadioGroup } from '../ui_library/fields/radio_group';
import { RadioRow } from '../ui_library/fields/radio_row';
import { PaddedElement } from '../ui_library/page/padded_element';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';

/** Sheet content: chooses where the driver may leave the order. */
export function DeliveryInstructions({ bloc }: { bloc: CheckoutBloc }) {
  const [selected, setSelected] = useState(bloc.selectedDeliveryInstruction);
  const select = (instruction: Instruction) => {
    HeapService.instance().track('checkout_change_delivery_instructions', {
      properties: () => ({ instruction_text: instruction.value }),
    });
    bloc.emitEvent(new CheckoutEventUpdate({ deliveryInstructionId: instruction.id }));
    setSelected(instruction);
  };
  return (
    <PaddedElement style={styles.sheet}>
      <AppText role="headlineMedium" isHeading style={styles.title}>
        {texts.selectSafePlace}
      </AppText>
      <RadioGroup label={texts.selectSafePlace}>
        {bloc.instructions?.map((instruction, index) => (
          <View key={instruction.id}>
            {index > 0 && <Separator />}
            <RadioRow
              label={instruction.value}
              value={instruction.id}
              groupValue={selected?.id}
              onChanged={() => select(instruction)}
            />
          </View>
        ))}
      </RadioGroup>
    </PaddedElement>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingVertical: 16 },
  title: { marginBottom: 16 },
});
