import { ScrollView } from 'react-native';
import type { ZoomAreaProps } from './zoom_area';

/** On iOS, the native scroll view zooms. At the photo's edge, it lets the same gesture scroll to the next photo. */
export const ZoomArea = ({ page, bounds, children }: ZoomAreaProps) => (
  <ScrollView
    minimumZoomScale={bounds?.minScale ?? 1}
    maximumZoomScale={bounds?.maxScale ?? 1}
    centerContent
    bouncesZoom
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={page}
  >
    {children}
  </ScrollView>
);
