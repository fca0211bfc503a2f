import { memo } from 'react';
import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { LiveComment } from '../CommentLog';

const colors = ['#FFD0D0', '#7DDFFF', '#FED875', '#D4EEBB'];

/** Above each comment. */
export const COMMENT_GAP = 5;

interface Props {
  comment: LiveComment;
  index: number;
  isHidden: boolean;
}

export const CommentRow = memo(function CommentRow({ comment, index, isHidden }: Props) {
  return (
    <View style={[styles.row, isHidden && styles.hidden]}>
      <Text numberOfLines={5} style={styles.text}>
        <Text style={[styles.nick, { color: colors[index % colors.length] }]}>{comment.nick}</Text>
        {'  '}
        {comment.text}
      </Text>
    </View>
  );
});

const styles = Theme.createStyle({
  row: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: COMMENT_GAP,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.45),
  },
  hidden: { opacity: 0 },
  text: { fontSize: 13, lineHeight: 18, color: Theme.color_background },
  nick: { fontWeight: '600' },
});
