import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';

/** Adds the horizontal padding of a page's content. */
export function PaddedElement({ style, ...rest }: ViewProps) {
  const paddingHorizontal = useHorizontalPagePadding();
  return <View {...rest} style={[style, { paddingHorizontal }]} />;
}
