import { ScrollView } from 'react-native';
import type { ZoomAreaProps } from './zoom_area';

/** iPhones zoom by themselves, and turn to the next photo at the edge of this one. */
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
