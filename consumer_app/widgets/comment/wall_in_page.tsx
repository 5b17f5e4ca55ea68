import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Separator } from '../ui_library/rows/separator';
import { AddCommentSection } from './add_comment_section';
import { CommentsSection } from './comments_section';

/** The first posts of a wall. If `prompt` is set, a button to write a post is above them. */
export const WallInPage = (props: ComponentProps<typeof CommentsSection>) => (
  <View style={styles.wall}>
    {props.prompt !== undefined && (
      <AddCommentSection bloc={props.bloc} wall={props.wall} prompt={props.prompt} />
    )}
    <View>
      <Separator spacingMultiplier={0} />
      <CommentsSection {...props} />
    </View>
  </View>
);

const styles = StyleSheet.create({ wall: { gap: 16, paddingTop: 8 } });
