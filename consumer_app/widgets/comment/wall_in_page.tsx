import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Separator } from '../ui_library/rows/separator';
import { AddCommentSection } from './add_comment_section';
import { CommentsSection } from './comments_section';

/** The first posts of a wall, below the invitation to add one. */
export const WallInPage = ({
  prompt,
  ...wall
}: ComponentProps<typeof CommentsSection> & { prompt: string }) => (
  <View style={styles.wall}>
    <AddCommentSection bloc={wall.bloc} wall={wall.wall} prompt={prompt} />
    <View>
      <Separator spacingMultiplier={0} />
      <CommentsSection {...wall} />
    </View>
  </View>
);

const styles = StyleSheet.create({ wall: { gap: 8, paddingTop: 8 } });
