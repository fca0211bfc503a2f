import { Text, View, type ColorValue } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';

interface Props {
  isCollected: boolean;
  isLiked: boolean;
  onBuy: () => void;
  onCollect: () => unknown;
  onLike: () => unknown;
  onShare: () => unknown;
}

interface ActionProps {
  label: string;
  glyph: string;
  text?: string;
  color?: ColorValue;
  isOn?: boolean;
  onPress: () => unknown;
}

const Action = ({ label, glyph, text, color = Theme.color_background, isOn, onPress }: ActionProps) => (
  <PressArea aria-label={label} aria-pressed={isOn} onPress={onPress} style={styles.action}>
    <ZIcon type={glyph} size={26} color={color} />
    {text && <Text style={styles.text}>{text}</Text>}
  </PressArea>
);

const setAutoNext = (isOn: boolean): void => {
  Store.update(STATEKEYS.VIDEO_PLAY_NEXT_AUTO, isOn);
  Toast.info(isOn ? '自动播放下个视频' : '已取消自动播放下个视频');
};

/** The buttons at the right edge of a video. */
export const VideoActions = ({ isCollected, isLiked, onBuy, onCollect, onLike, onShare }: Props) => {
  const playsNext = useStored(STATEKEYS.VIDEO_PLAY_NEXT_AUTO) ?? false;
  return (
    <View pointerEvents="box-none" style={styles.column}>
      <PressArea pressedOpacity={Theme.press.pill} onPress={onBuy} style={styles.buy}>
        <ZIcon type={GLYPHS.buy} size={22} color={Theme.color_background} />
        <Text style={[styles.text, styles.buyText]}>拿货</Text>
      </PressArea>
      <View style={styles.pill}>
        <Action
          label={isCollected ? '已收藏' : '收藏'}
          text={isCollected ? '已收藏' : '收藏'}
          glyph={isCollected ? GLYPHS.collected : GLYPHS.collect}
          isOn={isCollected}
          onPress={onCollect}
        />
        <View>
          <Action
            label={isLiked ? '取消点赞' : '点赞'}
            glyph={isLiked ? GLYPHS.liked : GLYPHS.like}
            isOn={isLiked}
            onPress={onLike}
          />
          {isLiked && (
            <View pointerEvents="none" style={styles.redHeart}>
              <ZIcon type={GLYPHS.liked} size={21} color={Theme.color_theme} />
            </View>
          )}
        </View>
        <Action label="转发" text="转发" glyph={GLYPHS.passOn} onPress={onShare} />
        <Action
          label={`自动播放下个视频 ${playsNext ? '已开启' : '未开启'}`}
          text={playsNext ? '已开启' : '未开启'}
          glyph={GLYPHS.playNext}
          isOn={playsNext}
          onPress={() => setAutoNext(!playsNext)}
        />
      </View>
    </View>
  );
};

const WIDTH = 54;

const styles = Theme.createStyle({
  column: { position: 'absolute', right: 12, bottom: 20, alignItems: 'center', rowGap: 10 },
  buy: {
    width: WIDTH,
    height: WIDTH,
    borderRadius: WIDTH / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  pill: { width: WIDTH, paddingVertical: 8, borderRadius: WIDTH / 2, backgroundColor: Theme.mask_color },
  action: { minHeight: 52, alignItems: 'center', justifyContent: 'center', rowGap: 2 },
  text: { fontSize: 11, lineHeight: 15, color: Theme.color_background },
  buyText: { fontWeight: '600' },
  redHeart: { ...Theme.absoluteFillObject, alignItems: 'center', justifyContent: 'center' },
});
