import { AutoSizeMode, ImageExtra } from '@/components/image/ImageExtra';
import { Alert } from '@/components/overlay/Alert';
import * as Theme from '@/components/theme/Theme';
import { ImageDownloader } from '@/utils/image/ImageDownloader';

/** Shows a WeChat QR code, to be saved and scanned in WeChat. */
export const showWechatQrCodeAlert = (imageUrl: string): void =>
  Alert.alert({
    label: '微信二维码',
    content: imageUrl ? (
      <ImageExtra source={imageUrl} label="微信二维码" autoSizeMode={AutoSizeMode.height} style={styles.code} />
    ) : undefined,
    cancelText: '取消',
    confirmText: '保存',
    onConfirm: () => ImageDownloader.saveImageToLocal(imageUrl),
  });

const styles = Theme.createStyle({ code: { width: 240, maxWidth: '100%', alignSelf: 'center', borderRadius: 10 } });
