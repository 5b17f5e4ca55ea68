import { ScrollView } from 'react-native';
import type { ZoomAreaProps } from './zoom_area';

/** On iOS, the native scroll view zooms. At the photo's edge, it lets the same gesture scroll to the next photo. */
export const ZoomArea = ({ page, room, children }: ZoomAreaProps) => (
  <ScrollView
    minimumZoomScale={room?.smallest ?? 1}
    maximumZoomScale={room?.largest ?? 1}
    centerContent
    bouncesZoom
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={page}
  >
    {children}
  </ScrollView>
);
