import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { ListEditItem } from '@/components/list/ListEditItem';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import type { UploadedPicture } from '@/parts/pictures/PictureUploads';
import { UploadCover } from '@/parts/pictures/UploadCover';
import { MAX_VOUCHERS, type Vouchers } from './Vouchers';

interface RowProps {
  isEmpty: boolean;
  /** Missing if nothing can be added. */
  onAdd?: () => void;
  children: ReactNode;
}

const Row = ({ isEmpty, onAdd, children }: RowProps) => (
  <>
    <ListEditItem
      title="凭证"
      placeHolder={isEmpty ? '未提供' : ''}
      arrow={Boolean(onAdd)}
      touchable={Boolean(onAdd)}
      onPress={onAdd}
      hiddenBorder
      listStyle={styles.row}
    />
    {!isEmpty && <View style={styles.pictures}>{children}</View>}
  </>
);

const Picture = ({ source }: { source: string }) => <ImageExtra useOriginal source={source} style={styles.picture} />;

/** The pictures of a submitted application. */
export const VoucherRow = ({ images }: { images: readonly string[] }) => (
  <Row isEmpty={images.length === 0}>
    {images.map((image) => (
      <Picture key={image} source={image} />
    ))}
  </Row>
);

interface Props {
  vouchers: Vouchers;
  list: readonly UploadedPicture[];
}

/** Adds and removes pictures of an application. */
export const VoucherPicker = ({ vouchers, list }: Props) => {
  const add = (): void => (vouchers.room > 0 ? vouchers.choose() : Toast.info(`最多上传${MAX_VOUCHERS}张凭证`));
  return (
    <Row isEmpty={list.length === 0} onAdd={add}>
      {list.map((picture, index) => (
        <View key={picture.id}>
          <View style={styles.frame}>
            <Picture source={picture.uri} />
            <UploadCover picture={picture} name={`凭证${index + 1}`} onRetry={() => vouchers.retry(picture.id)} />
          </View>
          <PressArea
            aria-label={`移除凭证${index + 1}`}
            hitSlop={10}
            onPress={() => vouchers.remove(picture.id)}
            style={styles.remove}
          >
            <ZIcon type={GLYPHS.clear} size={20} color={Theme.color_theme} />
          </PressArea>
        </View>
      ))}
    </Row>
  );
};

const SIZE = Math.max(64, Math.floor(Theme.SCREEN_WIDTH / 5));

const styles = Theme.createStyle({
  row: { width: '100%', paddingHorizontal: 0 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, paddingVertical: 12 },
  frame: { borderRadius: 4, overflow: 'hidden' },
  picture: { width: SIZE, height: SIZE, borderRadius: 4 },
  remove: { position: 'absolute', top: -10, right: -10, borderRadius: 10, backgroundColor: Theme.color_background },
});
