import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import { modalHide, modalShow } from '@/components/overlay/modalShow';
import { SheetController } from '@/components/overlay/SheetController';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { getTargetStuRouteName } from '@/utils/image/getTargetStuRouteName';
import { CloseButton } from './CloseButton';

interface TaobaoItem {
  pic_url: string;
  title?: string;
  price?: number | string;
}

const MODAL_KEY = 'TaobaoTokenModal';

export const closeTaobaoTokenModal = (reopensOthers = false): void => {
  modalHide(MODAL_KEY);
  if (!reopensOthers) return;
  for (const { factory, promise } of Array.from(SheetController.getMapValues())) if (!promise) factory?.();
};

const TaobaoTokenModal = ({ pic_url, title, price }: TaobaoItem) => {
  const search = (): void => {
    closeTaobaoTokenModal();
    setTimeout(() => Navigator.to(getTargetStuRouteName(), { img_url: pic_url, type: 'all' }), 16);
  };
  return (
    <View style={styles.wrapper}>
      <View style={styles.card}>
        <ImageExtra source={{ uri: pic_url }} style={styles.picture} />
        <Text style={styles.head}>识别到淘宝宝贝</Text>
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
        {Boolean(price) && <Text style={styles.price}>{`￥${price}`}</Text>}
        <PressArea style={styles.button} onPress={search}>
          <Text style={styles.buttonText}>以图搜款</Text>
        </PressArea>
      </View>
      <CloseButton onPress={() => closeTaobaoTokenModal()} />
    </View>
  );
};

/** Resolves when the dialog has closed, for whatever reason. */
export const showTaobaoTokenModal = (item: TaobaoItem): Promise<void> => {
  const key = String(Date.now());
  const promise = new Promise<void>((resolve, reject) => {
    SheetController.setMapItem(key, { resolve: () => resolve(), reject, isUnique: true });
  });
  SheetController.setMapItem(key, { ...SheetController.getMapItem(key), promise });
  modalShow(
    {
      modalKey: MODAL_KEY,
      label: '识别到淘宝宝贝',
      animationType: 'fade',
      onRequestClose: () => closeTaobaoTokenModal(),
      onGone: () => SheetController._resolve(key),
    },
    <TaobaoTokenModal {...item} />,
  );
  return promise;
};

const styles = Theme.createStyle({
  wrapper: { alignItems: 'center', marginTop: 40 },
  card: {
    width: 280,
    maxWidth: Theme.WIDEST_DIALOG,
    paddingBottom: 20,
    alignItems: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  picture: { width: 280, height: 280 },
  head: { ...Theme.commonStyles.top_view_title_bold, marginTop: 12 },
  title: { ...Theme.commonStyles.info_text, marginTop: 4, paddingHorizontal: 20 },
  price: { ...Theme.commonStyles.font_hightlight, marginTop: 4 },
  button: {
    width: 200,
    height: 40,
    marginTop: 16,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  buttonText: Theme.buttonStyle.confirm,
});
