import { StyleSheet, View } from 'react-native';
import { MarketplaceEventBid } from '../../blocs/events/bloc_marketplace_event';
import type { MarketplaceBloc } from '../../blocs/marketplace_bloc';
import type { Pitch } from '../../model/marketplace/pitch';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { fill } from '../../shared/fill';
import { StaticComponent } from '../detail_page/static_component';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';

export function ConfirmBid({
  bloc,
  pitch,
  close,
}: {
  bloc: MarketplaceBloc;
  pitch: Pitch;
  close: () => void;
}) {
  const { formattedSalePrice = '', name = '' } = pitch.mobileCaseProduct ?? {};
  return (
    <StaticComponent>
      <View style={styles.content}>
        <AppText role="headlineMedium" isTitle>
          {fill(texts.aboutToBid, { productName: name })}
        </AppText>
        <AppText>{fill(texts.pleaseConfirm, { bid: formattedSalePrice })}</AppText>
        <CustomButton
          type={ButtonType.primary}
          spendsMoney
          eventName="confirm_bid"
          eventProperties={() => ({ pitch: name, pitch_id: String(pitch.id) })}
          onPressed={() => {
            bloc.emitEvent(new MarketplaceEventBid(pitch));
            close();
          }}
        >
          {texts.confirmBid}
        </CustomButton>
      </View>
    </StaticComponent>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, paddingVertical: 16 } });
