import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Maker } from '../../model/product/maker';
import { brandBlue } from '../../shared/app_colors';
import { makerTexts as texts } from '../../strings/uk/maker_texts';
import { fill } from '../../shared/fill';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { Linkify } from '../linkify/linkify_text';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { TextOverflowDetector } from '../ui_library/text/text_overflow_detector';

const firstLines = 12;

export const WinemakerStory = ({ maker }: { maker: Maker }) => (
  <SectionExpansionTile title={fill(texts.storyOf, { maker: maker.name })} padded>
    <Story text={maker.formattedStory} />
  </SectionExpansionTile>
);

function Story({ text }: { text: string }) {
  const [isLong, setIsLong] = useState(false);
  const [isWhole, setIsWhole] = useState(false);
  return (
    <>
      <TextOverflowDetector text={text} maxLines={firstLines} onResult={setIsLong}>
        <Linkify text={text} maxLines={isWhole ? undefined : firstLines} />
      </TextOverflowDetector>
      {isLong && (
        <CustomButton
          type={ButtonType.secondary}
          color={brandBlue}
          eventName="change_full_story_visibility"
          eventProperties={() => ({ new_visibility_status: isWhole ? 'hidden' : 'visible' })}
          onPressed={() => setIsWhole(!isWhole)}
          style={styles.button}
        >
          <AutoSizeText>{isWhole ? texts.hideFullStory : texts.readTheFullStory}</AutoSizeText>
        </CustomButton>
      )}
    </>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 16 } });
