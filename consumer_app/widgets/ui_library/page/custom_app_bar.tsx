import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageContext, useNavigator } from '../../navigation/page_context';
import { argb, iconGrey, titleGrey } from '../../../shared/app_colors';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { strings } from '../../../services/string_service';
import { AppIcon } from '../../icons/app_icon';
import type { IconName } from '../../icons/icon_shapes';
import { AutoSizeText } from '../text/auto_size_text';
import { ButtonSize, ButtonType } from '../buttons/button_enums';
import { CustomButton } from '../buttons/custom_button';
import { BarIcon } from './bar_icon';

const toolbarHeight = 56;

function useIsFirstPage(): boolean {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  return !navigation || navigation.getState().routes[0]?.key === route?.key;
}

/** Closes its page. Can also be used outside an app bar. */
export function BackButton({ color }: { color?: string }) {
  const navigator = useNavigator();
  const page = useContext(PageContext)?.page;
  // Ignores the second tap of a double tap. The first one has already closed this page, so the second one would close
  // the page below.
  const leave = () => {
    if (!page || navigator.topPage() === page) navigator.pop();
  };
  return (
    <BarIcon label={strings.kit.back} onTap={leave}>
      <AppIcon name="back" {...(color !== undefined && { color })} />
    </BarIcon>
  );
}

/** Replaces the back button on pages that return a result. */
export const CloseButton = ({ onTap }: { onTap: () => void }) => (
  <BarIcon label={strings.kit.close} onTap={onTap}>
    <AppIcon name="cross" size={35} color={iconGrey} />
  </BarIcon>
);

interface CustomAppBarProps {
  /** A string becomes the page's title. Any other view is rendered unchanged. */
  title?: ReactNode;
  /** Set to "search" if `children` is a search bar. This adjusts the padding around it. */
  page?: string;
  /** Content that fills the whole bar, behind its buttons. */
  children?: ReactNode;
  actionIcon?: IconName;
  action?: () => void;
  eventActionName?: string;
  actionLabel?: string;
  /** Renders custom buttons instead of the `action`. */
  actionBuilder?: () => ReactNode;
  hideBackButton?: boolean;
  /** A view that replaces the back button. */
  leading?: ReactNode;
  backgroundColour?: string;
  iconColour?: string;
  elevated?: boolean;
  height?: number;
}

export function CustomAppBar({
  title,
  page,
  children,
  actionIcon,
  action,
  eventActionName = '',
  actionLabel,
  actionBuilder,
  hideBackButton = false,
  leading,
  backgroundColour = argb(0xffffffff),
  iconColour = argb(0xff000000),
  elevated = true,
  height = toolbarHeight,
}: CustomAppBarProps) {
  const { top } = useSafeAreaInsets();
  const hasBackButton = !useIsFirstPage() && !hideBackButton;
  const pagePadding = useHorizontalPagePadding();
  const flexibleSpace =
    page === 'search'
      ? { paddingHorizontal: pagePadding, paddingTop: top + 24, paddingBottom: 16 }
      : { paddingHorizontal: 32, paddingTop: 56, paddingBottom: 32 };

  const actionButton = action && actionIcon && (
    <CustomButton
      type={ButtonType.icon}
      size={ButtonSize.medium}
      eventName={eventActionName}
      onPressed={action}
      color={iconColour}
      accessibilityLabel={actionLabel}
    >
      <AppIcon name={actionIcon} />
    </CustomButton>
  );

  return (
    <View
      style={[
        styles.bar,
        { minHeight: top + height, paddingTop: top, backgroundColor: backgroundColour },
        elevated && styles.elevated,
      ]}
    >
      <StatusBar barStyle="dark-content" />
      {children !== undefined && (
        <View style={[StyleSheet.absoluteFill, flexibleSpace]}>{children}</View>
      )}
      <View style={styles.toolbar}>
        <View style={styles.side}>
          <View style={styles.buttons}>
            {leading ?? (hasBackButton && <BackButton color={iconColour} />)}
          </View>
        </View>
        <View style={styles.middle}>
          {typeof title === 'string' ? (
            <AutoSizeText role="headlineSmall" isTitle maxLines={2} style={styles.title}>
              {title}
            </AutoSizeText>
          ) : (
            title
          )}
        </View>
        <View style={[styles.side, styles.end]}>
          <View style={[styles.buttons, styles.end]}>
            {actionBuilder ? actionBuilder() : actionButton}
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', zIndex: 1 },
  elevated: { boxShadow: `0px 1px 3px ${argb(0x3d000000)}` },
  toolbar: {
    minHeight: toolbarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  // Centres the title: both sides are equally wide, unless the buttons on one side need more space.
  side: { flexGrow: 1, flexShrink: 0, flexDirection: 'row' },
  buttons: { minWidth: 56, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  middle: { flexShrink: 1, pointerEvents: 'none' },
  title: { fontSize: 18, color: titleGrey, textAlign: 'center' },
});
