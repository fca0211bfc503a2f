import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { UploadedPicture } from '@/parts/pictures/PictureUploads';
import { UploadCover } from '@/parts/pictures/UploadCover';
import { grid, NewsMediaTile, NewsUploadTile } from './NewsMediaTile';
import type { PostPictures } from './PostPictures';
import { getOrderKey, MAX_SELECTED, toggle } from './selection';

interface Props {
  uploads: PostPictures;
  uploaded: readonly UploadedPicture[];
  /** The pictures of the goods, or of the post being edited. */
  item_pic_url_list: readonly string[];
  /** The pictures in the goods' description. */
  desc: readonly string[];
  chosen: readonly string[];
}

/** The pictures that may go into the post: those of the phone, of the goods, and of its description. */
export const NewsImagePicker = ({ uploads, uploaded, item_pic_url_list, desc, chosen }: Props) => {
  const urls = [...new Set([...uploaded.map(({ uri }) => uri), ...item_pic_url_list, ...desc])];

  const open = (url: string): void =>
    Navigator.to('ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER', {
      imgUrls: urls.map((one) => ({ url: one })),
      type: 'image',
      initIndex: urls.indexOf(url),
    });

  const tileOf = (url: string) => {
    const orderKey = getOrderKey(chosen, url);
    return {
      imgUrl: url,
      label: `图片${urls.indexOf(url) + 1}`,
      orderKey,
      disabled: !orderKey && chosen.length >= MAX_SELECTED,
      onPress: () => toggle('image', url),
      onLongPress: () => open(url),
    };
  };

  const renderUpload = (picture: UploadedPicture) => {
    const tile = tileOf(picture.uri);
    return (
      <View key={picture.id} style={styles.upload}>
        <NewsMediaTile {...tile}>
          {picture.state === 'sending' && <UploadCover picture={picture} name={tile.label} />}
        </NewsMediaTile>
        {picture.state === 'failed' && (
          <>
            <UploadCover picture={picture} name={tile.label} onRetry={() => uploads.retry(picture.id)} />
            <PressArea
              aria-label={`移除${tile.label}`}
              hitSlop={10}
              onPress={() => uploads.remove(picture.id)}
              style={styles.remove}
            >
              <ZIcon type={GLYPHS.clear} size={18} color={Theme.color_base} />
            </PressArea>
          </>
        )}
      </View>
    );
  };

  return (
    <>
      <View style={grid}>
        <NewsUploadTile onPress={uploads.choose} />
        {uploaded.map(renderUpload)}
        {item_pic_url_list.map((url) => (
          <NewsMediaTile key={url} {...tileOf(url)} />
        ))}
      </View>
      {desc.length > 0 && (
        <>
          <Text role="heading" style={styles.section}>
            详情图（可同时选）
          </Text>
          <View style={grid}>
            {desc.map((url) => (
              <NewsMediaTile key={url} {...tileOf(url)} />
            ))}
          </View>
        </>
      )}
    </>
  );
};

const styles = Theme.createStyle({
  section: { margin: 16, fontSize: 13, lineHeight: 18, color: Theme.color_secondary },
  upload: { borderRadius: 4, overflow: 'hidden' },
  remove: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Theme.color_background,
  },
});
