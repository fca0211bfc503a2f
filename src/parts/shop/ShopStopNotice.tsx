import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { ShopStopInfo } from '@/utils/shop/getShopStopInfo';
import { checkShopStopInfo, type ClosingShop } from './checkShopStopInfo';

const Banner = ({ children }: { children: ReactNode }) => (
  <View role="alert" style={styles.banner}>
    <ZIcon type={GLYPHS.warning} size={16} color={Theme.color_theme} style={styles.sign} />
    <Text style={styles.text}>{children}</Text>
  </View>
);

const Bold = ({ children }: { children: ReactNode }) => <Text style={styles.bold}>{children}</Text>;

export const ShopIsStopNotice = ({ info: { stopReason, reOpenTimeStr } = {} }: { info?: ShopStopInfo }) => (
  <Banner>
    该店铺{stopReason ? `因【${stopReason}】` : ''}休业中,{' '}
    {reOpenTimeStr ? (
      <>
        开业时间:<Bold>{reOpenTimeStr}</Bold>,{' '}
      </>
    ) : null}
    休业期间, 停止接收退货申请!
  </Banner>
);

export const ShopWillStopNotice = ({ info: { stopBeginTimeStr, stopEndTimeStr } = {} }: { info?: ShopStopInfo }) => (
  <Banner>
    放假通知：本档口将于<Bold>{stopBeginTimeStr}</Bold>-<Bold>{stopEndTimeStr}</Bold>休业（休业期间不接收退货申请）
  </Banner>
);

/** Shows that a stall is closed or will close. */
export const ShopStopNotice = ({ shopInfo }: { shopInfo: ClosingShop }) => {
  // No services are an answer, too.
  if (shopInfo.serviceNum === undefined || shopInfo.serviceNum === null || !shopInfo.shopExtend) return null;
  const { shopIsStop, shopWillStop, stopInfo } = checkShopStopInfo(shopInfo);
  if (shopIsStop) return <ShopIsStopNotice info={stopInfo} />;
  return shopWillStop ? <ShopWillStopNotice info={stopInfo} /> : null;
};

const styles = Theme.createStyle({
  banner: {
    width: Theme.SCREEN_WIDTH,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: Theme.companions.selected_fill,
  },
  sign: { marginRight: 6, lineHeight: 18 },
  text: { flex: 1, fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
  bold: { fontWeight: '600' },
});
