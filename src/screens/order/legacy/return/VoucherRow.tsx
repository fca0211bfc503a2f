import { View } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import { GLYPHS } from '../../../../components/icon/GLYPHS';
import { ZIcon } from '../../../../components/icon/ZIcon';
import { ImageExtra } from '../../../../components/image/ImageExtra';
import { ListEditItem } from '../../../../components/list/ListEditItem';
import { Toast } from '../../../../components/overlay/Toast';
import * as Theme from '../../../../components/theme/Theme';
import { selectImage } from '../../../../utils/image/selectImage';

const MOST = 3;

interface Props {
  /** Addresses of stored pictures. */
  images: readonly string[];
  /** Without it nothing can be changed. */
  onChange?: (images: string[]) => void;
}

/** Pictures that show why goods go back. */
export const VoucherRow = ({ images, onChange }: Props) => {
  const add = async (): Promise<void> => {
    if (images.length >= MOST) return Toast.info('最多上传3张凭证');
    const added = await selectImage();
    if (added) onChange?.([...images, added.path]);
    return undefined;
  };
  return (
    <>
      <ListEditItem
        title="凭证"
        placeHolder={images.length === 0 ? '未提供' : ''}
        arrow={Boolean(onChange)}
        touchable={Boolean(onChange)}
        onPress={add}
        hiddenBorder
        listStyle={styles.row}
      />
      {images.length > 0 && (
        <View style={styles.pictures}>
          {images.map((image, place) => (
            <View key={image} style={styles.cell}>
              <ImageExtra useOriginal source={image} style={styles.picture} />
              {onChange && (
                <PressArea
                  aria-label={`移除凭证${place + 1}`}
                  hitSlop={12}
                  onPress={() => onChange(images.filter((one) => one !== image))}
                  style={styles.remove}
                >
                  <ZIcon type={GLYPHS.clear} size={20} color={Theme.color_theme} />
                </PressArea>
              )}
            </View>
          ))}
        </View>
      )}
    </>
  );
};

const SIZE = Math.floor(Theme.SCREEN_WIDTH / 5);

const styles = Theme.createStyle({
  row: { width: '100%', paddingHorizontal: 0 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, paddingVertical: 12 },
  cell: { width: SIZE, height: SIZE },
  picture: { width: SIZE, height: SIZE, borderRadius: 4 },
  remove: { position: 'absolute', top: -10, right: -10, borderRadius: 10, backgroundColor: Theme.color_background },
});
