import { useRef } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { View } from 'react-native';
import type { ScreenRect } from '../photos/screen_rect';
import { CoverImage } from '../pictures/cover_image';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

export const thumbnailSize = 100;

/**
 * A small photo, or the still of a film. `onTap` receives its position on the screen, from which the large photo can
 * zoom in.
 */
export function WallMediaThumbnail({
  url,
  label,
  onTap,
  children,
}: {
  url: string;
  label: string;
  onTap: (thumbnail: ScreenRect) => void;
  /** Shown on top of the picture. */
  children?: ReactNode;
}) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const open = () =>
    view.current?.measureInWindow((x, y, width, height) => onTap({ x, y, width, height }));
  return (
    <PressableSurface
      ref={view}
      role="button"
      aria-label={label}
      onPress={open}
      style={styles.thumbnail}
    >
      <CoverImage url={url} width={thumbnailSize} height={thumbnailSize} greyPlaceholder />
      {children}
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  thumbnail: { width: thumbnailSize, height: thumbnailSize, justifyContent: 'center' },
});
