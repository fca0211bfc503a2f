import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { AutoSizeMode, ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import share_decorate from '@/components/vosk-img/share_decorate.png';
import share_logo from '@/components/vosk-img/share_logo.png';
import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import { CaptureView, type CaptureHandle } from '@/platform/capture';
import { GoodsCodeBlock } from '../parts/GoodsCodeBlock';
import { MissingPicture } from '../parts/MissingPicture';
import { stallLocation, seasonOf } from './collageTexts';
import { chinaNow } from '@/framework/date/ChinaTime';

export const MAX_IN_COLLAGE = 6;

interface Props {
  ref?: Ref<CaptureHandle>;
  goods: SharedGoods;
  pictures: readonly string[];
  hasCode: boolean;
  onSettle: (url: string, isThere: boolean) => void;
}

const WIDTH = Theme.SCREEN_WIDTH - 18;
const season = seasonOf(chinaNow());
/** The wave's own shape. */
const WAVE = { width: WIDTH + 2, height: ((WIDTH + 2) * 168) / 1077 };

/** The pictures of a goods joined into one tall poster, both for the preview and for sharing. */
export const Collage = ({ ref, goods, pictures: [first, ...others], hasCode, onSettle }: Props) => (
  <CaptureView ref={ref} style={styles.collage}>
    {first ? (
      <View>
        <ImageExtra
          source={first}
          autoSizeMode={AutoSizeMode.height}
          onLoadEnd={(isThere) => onSettle(first, isThere)}
          style={styles.first}
        />
        <ImageExtra source={share_decorate} resizeMode="stretch" placeholderColor="transparent" style={styles.wave} />
      </View>
    ) : (
      <MissingPicture itemNo={goods.item_no} width={WIDTH} />
    )}
    <View style={[styles.head, !first && styles.clearHead]}>
      <Text style={styles.new}>{others.length > 0 ? 'FASHION SHOW' : 'NEW'}</Text>
      <Text style={styles.season}>{others.length > 0 ? 'Please wear fashionable clothes too' : season}</Text>
      {others.length > 0 && <View style={styles.accent} />}
    </View>
    {others.map((url) => (
      <ImageExtra
        key={url}
        source={url}
        autoSizeMode={AutoSizeMode.height}
        onLoadEnd={(isThere) => onSettle(url, isThere)}
        style={styles.other}
      />
    ))}
    {hasCode && (
      <View style={styles.code}>
        <GoodsCodeBlock goods={goods} location={stallLocation(goods)} />
      </View>
    )}
    <View style={styles.foot}>
      <ImageExtra source={share_logo} placeholderColor="transparent" style={styles.logo} />
      <Text style={styles.brand}>Tavo货源</Text>
      <Text style={styles.slogan}>源头好货，一件起批</Text>
    </View>
  </CaptureView>
);

const styles = Theme.createStyle({
  collage: { width: WIDTH, backgroundColor: Theme.color_background },
  first: { width: WIDTH },
  wave: { position: 'absolute', bottom: -1, left: -1, ...WAVE },
  head: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 12 },
  // Replaces the space that the wave otherwise takes.
  clearHead: { paddingTop: 16 },
  new: { fontSize: 24, lineHeight: 30, fontWeight: '700', letterSpacing: 2, color: Theme.color_theme_darker },
  season: { fontSize: 9, lineHeight: 13, letterSpacing: 1, color: Theme.color_secondary },
  accent: { width: 24, height: 2, marginTop: 12, backgroundColor: Theme.color_theme },
  other: { width: WIDTH - 32, marginBottom: 16, marginHorizontal: 16 },
  code: { marginHorizontal: 16, marginBottom: 12 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 0.5,
    borderTopColor: Theme.color_gray,
  },
  logo: { width: 20, height: 20 },
  brand: { marginLeft: 4, fontSize: 11, lineHeight: 16, fontWeight: '700', color: Theme.color_theme_darker },
  slogan: { marginLeft: 10, fontSize: 11, lineHeight: 16, color: Theme.color_secondary },
});
