import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import { CaptureView, type CaptureHandle } from '@/platform/capture';
import { GoodsCodeBlock } from '../parts/GoodsCodeBlock';
import { MissingPicture } from '../parts/MissingPicture';

interface Props {
  ref?: Ref<CaptureHandle>;
  goods: SharedGoods;
  picture?: string;
  onSettle: (url: string, isThere: boolean) => void;
}

const SIDE = Theme.SCREEN_WIDTH - 48;

/** A goods with its stall, one picture and the code of its page, on one card. */
export const ItemQrCodePoster = ({ ref, goods, picture, onSettle }: Props) => {
  const { shop_name, shop_market_name, shop_floor_name, shop_dangkou_no } = goods;
  return (
    <CaptureView ref={ref} style={styles.poster}>
      <Text style={styles.shop}>
        {shop_name}
        <Text style={styles.place}>
          {'  '}
          {[shop_market_name, shop_floor_name, shop_dangkou_no].filter(Boolean).join(' ')}
        </Text>
      </Text>
      {picture ? (
        <ImageExtra
          key={picture}
          source={picture}
          resizeMode="cover"
          onLoadEnd={(isThere) => onSettle(picture, isThere)}
          style={styles.picture}
        />
      ) : (
        <MissingPicture itemNo={goods.item_no} width={SIDE} />
      )}
      <View style={styles.foot}>
        <GoodsCodeBlock goods={goods} isAlone />
      </View>
    </CaptureView>
  );
};

const styles = Theme.createStyle({
  poster: { width: Theme.SCREEN_WIDTH, padding: 24, backgroundColor: Theme.color_background },
  shop: { marginBottom: 16, fontSize: 16, lineHeight: 22, fontWeight: '600', color: Theme.color_theme_darker },
  place: { fontSize: 10, lineHeight: 14, fontWeight: '400', color: Theme.color_secondary },
  picture: { width: SIDE, height: SIDE },
  foot: { marginTop: 16 },
});
