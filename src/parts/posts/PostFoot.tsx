import { Text, View, type ColorValue } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { NewsPost } from '@/framework/api/records/post';
import { getTimeAgo } from '@/utils/date/getTimeAgo';
import { confirmDelete, sharePost, toggleLike } from './postActions';
import type { VideoControls } from './VideoControls';

interface Props {
  post: NewsPost;
  videoControls: VideoControls;
  /** For refused posts. */
  onEdit?: () => unknown;
}

interface ToolProps {
  name: string;
  glyph: string;
  color: ColorValue;
  onPress: () => unknown;
}

const slop = { top: 12, bottom: 12, left: 8, right: 8 };

const Tool = ({ name, glyph, color, onPress }: ToolProps) => (
  <PressArea hitSlop={slop} onPress={onPress} style={styles.tool}>
    <ZIcon type={glyph} size={14} color={color} marginRight={4} />
    <Text style={[styles.word, { color }]}>{name}</Text>
  </PressArea>
);

/** The age of a post, and its actions. */
export const PostFoot = ({ post, videoControls, onEdit }: Props) => {
  const isLiked = post.is_good === 1;
  const remove = (): void => {
    videoControls.stopPlayingVideo();
    confirmDelete(post);
  };
  return (
    <View style={styles.foot}>
      <Text style={styles.word}>{getTimeAgo(post.created_ts, post.created_at)}</Text>
      {post.is_sender === 1 && (
        <Tool name="删除" glyph={GLYPHS.remove} color={Theme.color_secondary} onPress={remove} />
      )}
      {onEdit && <Tool name="修改" glyph={GLYPHS.edit} color={Theme.color_tips} onPress={onEdit} />}
      <View style={styles.icons}>
        <PressArea aria-label="点赞" aria-pressed={isLiked} hitSlop={slop} onPress={() => toggleLike(post)}>
          <ZIcon
            type={isLiked ? GLYPHS.liked : GLYPHS.like}
            size={20}
            color={isLiked ? Theme.color_hightlight : Theme.color_base_}
          />
        </PressArea>
        <PressArea aria-label="分享" hitSlop={slop} onPress={() => sharePost(post)}>
          <ZIcon type={GLYPHS.sharePost} size={20} color={Theme.color_base_} />
        </PressArea>
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  foot: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: Theme.rowWrap,
    alignItems: 'center',
    paddingTop: Theme.isEnlarged ? 12 : 0,
  },
  word: { fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
  tool: { flexDirection: 'row', alignItems: 'center', marginLeft: 16 },
  icons: { flexDirection: 'row', alignItems: 'center', height: 44, columnGap: 24, marginLeft: 'auto' },
});
