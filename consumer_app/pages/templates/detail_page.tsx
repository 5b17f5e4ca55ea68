import { useCallback, useRef, useState } from 'react';
import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LayoutService } from '../../services/layout_service';
import { separatorGrey } from '../../shared/app_colors';
import { FadeInWidget } from '../../widgets/ui_library/motion/fade_in_widget';
import { useReducedMotion } from '../../widgets/ui_library/motion/motion';
import { GrowingHeader } from '../../widgets/ui_library/page/growing_header';
import { LazySections } from '../../widgets/ui_library/page/lazy_sections';
import { PageScrollView, usePageScroll } from '../../widgets/ui_library/page/page_scroll';
import { AnimatedFooter } from '../../widgets/detail_page/animated_footer';
import { HeaderOffset } from '../../widgets/detail_page/detail_header';
import { DetailPageHeader } from '../../widgets/detail_page/detail_page_header';
import { dockingDistance } from '../../widgets/detail_page/docking_distance';
import { FooterPlaceholder } from '../../widgets/detail_page/footer_placeholder';
import { RevealOnExpand } from '../../widgets/detail_page/reveal_on_expand';

export interface DetailPageProps {
  /** The page's title. The bar at the top shows it once the header has collapsed. */
  title?: string | undefined;
  /** The content of the expanded header, usually a `DetailHeader`. */
  header: ReactNode;
  actions?: ReactNode;
  /** The sections from top to bottom. Set a key for sections that can appear or disappear. */
  pageItems: readonly ReactElement[];
  /**
   * A view such as the button to buy a wine. Shown below the first section, or where `pageItems` contains a
   * `FooterPlaceholder`. Once the page is scrolled far enough, a copy of the footer stays at the bottom of the screen.
   */
  footer?: ReactNode;
  headerHeight?: number | undefined;
  /**
   * The number of sections to render at first, and how many screens ahead to render the others. Choose low values if
   * sections load their own data, such as a wall.
   */
  lazyRendering?: Pick<ComponentProps<typeof LazySections>, 'initialCount' | 'screensAhead'>;
}

const minHeaderHeight = 256;
const defaultLazyRendering = { initialCount: 4 };

/**
 * The layout of pages about one item, such as a wine, a person or a group. Has a collapsing header, sections, and an
 * optional footer.
 */
export function DetailPage(props: DetailPageProps) {
  const { title, header, actions, pageItems, footer } = props;
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [headerHeight] = useState(
    () => props.headerHeight ?? LayoutService.instance().headerHeight(window, minHeaderHeight),
  );
  const scroll = usePageScroll();
  const heights = useRef<{ first?: number; footer?: number }>({});
  const list = useRef<ScrollViewInstance>(null);
  const isMotionReduced = useReducedMotion();
  const scrollTo = useCallback(
    (y: number) => list.current?.scrollTo({ y, animated: !isMotionReduced }),
    [isMotionReduced],
  );

  const placeholderIndex = pageItems.findIndex(({ type }) => type === FooterPlaceholder);
  const footerIndex = placeholderIndex < 0 ? 1 : placeholderIndex;
  const hasInlineFooter = footer !== undefined && pageItems.length > 1;

  const sections = pageItems.map((item, index) => (
    <View
      key={item.key ?? index}
      onLayout={
        index === 0
          ? (event) => void (heights.current.first = event.nativeEvent.layout.height)
          : undefined
      }
    >
      {item}
    </View>
  ));
  if (hasInlineFooter) {
    sections.splice(
      footerIndex,
      0,
      <View
        key="footer"
        style={styles.footerSpace}
        onLayout={(event) => void (heights.current.footer = event.nativeEvent.layout.height)}
      >
        <View style={styles.footer}>{footer}</View>
      </View>,
    );
  }

  return (
    <View style={styles.page}>
      <FadeInWidget milliseconds={500} style={styles.body}>
        <DetailPageHeader
          offset={scroll.offset}
          title={title}
          actions={actions}
          expandedHeight={headerHeight}
        />
        <PageScrollView ref={list} {...scroll.props} keyboardShouldPersistTaps="handled">
          <GrowingHeader offset={scroll.offset} height={top + headerHeight}>
            <HeaderOffset value={scroll.offset}>{header}</HeaderOffset>
          </GrowingHeader>
          <RevealOnExpand offset={scroll.offset} scrollTo={scrollTo}>
            <LazySections offset={scroll.offset} {...(props.lazyRendering ?? defaultLazyRendering)}>
              {sections}
            </LazySections>
          </RevealOnExpand>
          <View style={{ height: hasInlineFooter ? 16 : bottom + 16 }} />
        </PageScrollView>
      </FadeInWidget>
      {hasInlineFooter && (
        <AnimatedFooter
          offset={scroll.offset}
          measureDistance={() => dockingDistance(headerHeight, heights.current)}
        >
          {footer}
        </AnimatedFooter>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  body: { flex: 1 },
  footerSpace: { paddingTop: 16 },
  footer: { paddingTop: 24, borderTopWidth: 1, borderTopColor: separatorGrey },
});
