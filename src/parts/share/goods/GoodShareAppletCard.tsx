import { Text, View } from 'react-native';
import { BarPill } from '@/components/bottombar/BarPill';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { openSheet } from '@/components/overlay/openSheet';
import * as Theme from '@/components/theme/Theme';

interface Props {
  picture: string;
  close: (isWanted?: boolean) => void;
}

const GoodShareAppletCard = ({ picture, close }: Props) => (
  <View style={styles.sheet}>
    <PressArea aria-label="关闭" onPress={() => close()} style={styles.close}>
      <ZIcon type={GLYPHS.close} size={16} color={Theme.color_base} />
    </PressArea>
    <ImageExtra source={picture} resizeMode="contain" style={styles.picture} />
    <Text style={styles.hint}>分享到朋友圈吧</Text>
    <BarPill name="去分享" isLone onPress={() => close(true)} style={styles.go} />
  </View>
);

/** Previews the picture for WeChat's timeline; true when the user confirms it. */
export const showAppletCard = (picture: string): Promise<boolean | undefined> =>
  openSheet({ modalKey: 'GOOD_SHARE_APPLET', label: '分享小程序码' }, (close) => (
    <GoodShareAppletCard picture={picture} close={close} />
  ));

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    alignItems: 'center',
    paddingTop: 52,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  close: { position: 'absolute', top: 0, right: 0, height: 52, justifyContent: 'center', paddingHorizontal: 16 },
  picture: { width: 188, height: 266, borderWidth: 0.5, borderColor: Theme.color_gray },
  hint: { ...Theme.commonStyles.font_base, marginVertical: 16 },
  go: { height: 48, alignSelf: 'stretch', marginHorizontal: 12, marginBottom: 8 },
});
