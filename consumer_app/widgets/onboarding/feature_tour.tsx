import { useState } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from '../../services/string_service';
import { successGreen } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { ShelfController, useCurrentPage } from '../../shared/shelf_controller';
import { ShelfOnboarding } from '../shelves/shelf_onboarding';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { useDoubleTapGuard } from '../navigation/double_tap_guard';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { Announcement } from '../ui_library/messages/announcement';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { TourBackground, paper } from './tour_background';
import { tourBlue } from './tour_pages';

interface FeatureTourProps {
  pages: readonly { title: string; view: ReactElement }[];
  /** The label of the first page's main button. */
  startText: string;
  skipText: string;
  /** The label of the last page's main button. */
  endText: string;
  onFinish: () => void;
}

/** An introduction with several pages to swipe. The first page also has a button to skip the others. */
export function FeatureTour({ pages, startText, skipText, endText, onFinish }: FeatureTourProps) {
  const [controller] = useState(() => new ShelfController());
  const page = useCurrentPage(controller, pages.length);
  const paddingHorizontal = useHorizontalPagePadding();
  const isStacked = useHasLargeText();
  const window = useWindowDimensions();
  const isWide = window.width > window.height;
  const { bottom, top } = useSafeAreaInsets();
  const isFirst = page === 0;
  const isLast = page === pages.length - 1;

  useDoubleTapGuard(isLast);
  const goToNextPage = () => (isLast ? onFinish() : controller.animateToPage(page + 1));
  const mainText = isFirst ? startText : strings.shared.next;
  return (
    <View style={styles.tour}>
      <View style={[styles.pictures, isWide && styles.leftHalf]}>
        <TourBackground page={page} isBehindTexts={!isWide} />
      </View>
      <View style={[styles.pages, isWide && styles.rightHalf, { paddingTop: top + barHeight }]}>
        <ShelfOnboarding
          items={pages.map(({ view }) => view)}
          controller={controller}
          hideDots={isFirst}
        />
      </View>
      {/* Announce the title of the new page: screen readers stay on the button that the customer has pressed. */}
      <Announcement text={isFirst ? '' : pages[page]!.title} />
      <View
        style={[
          styles.buttons,
          isStacked && styles.stack,
          isWide && styles.rightHalf,
          { paddingHorizontal, marginBottom: bottom },
        ]}
      >
        {isFirst && (
          <View style={!isStacked && styles.skip}>
            <CustomButton
              type={ButtonType.secondary}
              size={ButtonSize.smallMedium}
              color={tourBlue}
              eventName="skip_welcome_screen"
              onPressed={onFinish}
            >
              {skipText}
            </CustomButton>
          </View>
        )}
        <View style={!isStacked && styles.main}>
          <CustomButton
            type={ButtonType.primary}
            size={ButtonSize.smallMedium}
            color={successGreen}
            eventName="next_welcome_screen"
            eventProperties={() => ({ currentPage: String(page) })}
            onPressed={goToNextPage}
          >
            {isLast ? endText : mainText}
          </CustomButton>
        </View>
      </View>
    </View>
  );
}

const barHeight = 56;

const styles = StyleSheet.create({
  tour: { flex: 1, backgroundColor: paper },
  pictures: { ...StyleSheet.absoluteFill },
  pages: { flex: 1 },
  leftHalf: { right: '50%' },
  rightHalf: { marginLeft: '50%' },
  buttons: { minHeight: 112, flexDirection: 'row', alignItems: 'center' },
  stack: {
    flexDirection: 'column',
    alignItems: 'stretch',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 16,
  },
  // The two buttons share the width of their row: 18/41 for "skip", 3/41 for the gap and 20/41 for the main button.
  skip: { flex: 18, marginRight: `${300 / 41}%` },
  main: { flex: 20 },
});
