import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { Maker } from '../../model/product/maker';
import { ProductService } from '../../services/product_service';
import { strings } from '../../services/string_service';
import { useIsTablet } from '../../shared/theme_context';
import { fillCount } from '../../shared/fill';
import { MakerCover } from '../pictures/maker_cover';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { BottomRow, CardColumn } from './card_layout';
import { CardTitle } from './card_texts';
import { ItemCard } from './item_card';

const eventName = 'view_maker';

export function MakerCard({ maker, onTap }: { maker: Maker; onTap: () => void }) {
  const { name, urlString = '', country, formattedDescription } = maker;
  const isTablet = useIsTablet();
  const eventProperties = () => ({
    event_path: 'search_results',
    maker_name: name,
    maker_url: urlString,
  });
  const { wines, viewMaker } = strings.cards;

  return (
    <View style={{ marginBottom: 24 }}>
      <ItemCard
        cover={
          <MakerCover
            makerUrl={urlString}
            styles={ProductService.instance().wineStyleListFromString(maker.wineStyles)}
          />
        }
        actions={
          <CardColumn
            texts={
              <>
                <CardTitle minFontSize={11} maxLines={2}>
                  {name}
                </CardTitle>
                {country !== undefined && (
                  <AutoSizeText role="titleMedium" style={isTablet && { fontSize: 14 }}>
                    {country}
                  </AutoSizeText>
                )}
                {isTablet && formattedDescription !== '' && (
                  <AutoSizeText maxLines={2}>{formattedDescription}</AutoSizeText>
                )}
              </>
            }
            bottomRow={
              <BottomRow
                text={
                  <AutoSizeText role="headlineMedium" style={styles.count}>
                    {fillCount(wines, maker.activeWinesCount ?? 0, {
                      count: maker.formattedActiveWinesCount,
                    })}
                  </AutoSizeText>
                }
                control={
                  <CustomButton
                    type={ButtonType.primary}
                    size={ButtonSize.smallest}
                    eventName={eventName}
                    eventProperties={eventProperties}
                    onPressed={onTap}
                    style={styles.view}
                  >
                    {viewMaker}
                  </CustomButton>
                }
              />
            }
          />
        }
        label={name}
        onTap={onTap}
        padded
        eventName={eventName}
        eventProperties={eventProperties}
        hasCardShape
      />
    </View>
  );
}

const styles = StyleSheet.create({
  count: { fontFamily: fonts.montserrat },
  view: { minWidth: 64 },
});
