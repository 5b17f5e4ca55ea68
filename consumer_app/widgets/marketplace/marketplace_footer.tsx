import type { MarketplaceBloc } from '../../blocs/marketplace_bloc';
import type { Pitch } from '../../model/marketplace/pitch';
import type { Case } from '../../model/product/case';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { AbstractProductFooter } from '../detail_page/abstract_product_footer';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { ConfirmBid } from './confirm_bid';

/** The price of a deal, and the button to place a bid. */
export function MarketplaceFooter({
  bloc,
  pitch,
  product,
  hasBid,
  isBidding = false,
  disabled = false,
}: {
  bloc: MarketplaceBloc;
  pitch: Pitch;
  product: Case;
  hasBid: boolean;
  isBidding?: boolean;
  disabled?: boolean;
}) {
  const { id, onePerCustomer } = pitch;
  const canBidAgain = hasBid && onePerCustomer === false;
  return (
    <AbstractProductFooter
      product={product}
      path="marketplace_footer"
      button={
        <CustomButton
          type={ButtonType.primary}
          eventName="show_place_bid_bottom_sheet"
          eventProperties={() => ({ pitch: product.name, pitch_id: String(id) })}
          disabled={disabled || (hasBid && onePerCustomer === true)}
          isBusy={isBidding}
          onPressed={() =>
            void showVariableModalBottomSheet((close) => (
              <ConfirmBid bloc={bloc} pitch={pitch} close={close} />
            ))
          }
        >
          <AutoSizeText minFontSize={8} maxLines={2}>
            {canBidAgain ? texts.bidAgain : hasBid ? texts.bidReceived : texts.bid}
          </AutoSizeText>
        </CustomButton>
      }
    />
  );
}
