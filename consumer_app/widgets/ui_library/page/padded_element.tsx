import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { useHorizontalPagePadding } from '../../../shared/page_padding';

/** Stays as far away from both sides of the screen as the content of a page. */
export function PaddedElement({ style, ...rest }: ViewProps) {
  const paddingHorizontal = useHorizontalPagePadding();
  return <View {...rest} style={[style, { paddingHorizontal }]} />;
}
