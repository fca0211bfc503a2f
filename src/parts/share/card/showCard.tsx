import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { TwinButtons } from '@/components/form/TwinButtons';
import { openSheet } from '@/components/overlay/openSheet';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { album } from '@/platform/album';
import { CaptureView, type CaptureHandle } from '@/platform/capture';
import { toastFailure } from '@/utils/common/toastFailure';
import { requsetPermissionForStorage } from '@/utils/permissions/applyForPermission';
import { shareAndTell } from '../shareAndTell';
import type { Outcome } from '../shareTo';
import { chooseShare, SharePanel } from '../SharePanel';
import { socialItems, type SocialTarget } from '../socialTargets';
import { QrCode } from '../QrCode';
import { saveItem } from '../shareActions';
import { ContactCard, type CardContent } from './ContactCard';

/** Below the card: the share targets, or the two buttons "保存" and "分享". */
export type CardFoot = 'panel' | 'buttons';

interface CardSheetOptions {
  card: CardContent;
  hasPoints?: boolean;
  /** Also saves the QR code as a separate picture. */
  withCode?: boolean;
  foot?: CardFoot;
  onOutcome: (outcome: Outcome) => unknown;
}

const LARGE_CODE = 342;

const CardSheet = (props: CardSheetOptions & { close: () => void }) => {
  const { card, hasPoints, withCode, foot = 'panel', onOutcome, close } = props;
  const shown = useRef<CaptureHandle>(null);
  const code = useRef<CaptureHandle>(null);
  const [isSaved, setSaved] = useState(false);
  const [isSaving, setSaving] = useState(false);

  const saveAll = async (): Promise<boolean> => {
    if (!shown.current || !(await requsetPermissionForStorage())) return false;
    Toast.loading('保存中');
    await album.addAndDelete(await shown.current.capture({ quality: 1 }));
    if (code.current) await album.addAndDelete(await code.current.capture({ quality: 1 }));
    setSaved(true);
    Toast.success('已保存到相册');
    return true;
  };

  const saveImage = async (): Promise<void> => {
    setSaving(true);
    try {
      if (!(await saveAll())) Toast.fail('无写入权限，保存失败');
    } catch (error) {
      console.log('名片未保存', error);
      toastFailure(error, '图片保存失败');
    }
    close();
  };

  /** Sharing also saves the card to the album once, if that is permitted. */
  const share = async (target: SocialTarget): Promise<void> => {
    if (!isSaved) await saveAll().catch((error: unknown) => console.log('名片未保存', error));
    try {
      const picture = await shown.current?.capture({ quality: 1 });
      if (picture) await shareAndTell(target, { title: card.name, text: card.name, picture }, onOutcome);
    } catch (error) {
      toastFailure(error, '分享失败, 请重试');
    }
  };

  const targets = socialItems({ hasPoints, without: 'weibo' });

  const chooseTarget = async (): Promise<void> => {
    const target = await chooseShare([targets]);
    if (target) await share(target);
  };

  return (
    <View style={styles.page}>
      <PressArea aria-label="关闭" pressedOpacity={1} onPress={close} style={styles.ground} />
      <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.content}>
        <ContactCard ref={shown} card={card} />
      </ScrollView>
      {withCode && card.link && (
        <CaptureView ref={code} aria-hidden style={styles.code}>
          <QrCode value={card.link} size={LARGE_CODE} logoSize={70} />
        </CaptureView>
      )}
      {foot === 'panel' ? (
        <SharePanel
          rows={[[saveItem, ...targets]]}
          onPress={(type) => (type === 'save' ? saveImage() : share(type).finally(close))}
          onClose={close}
        />
      ) : (
        <TwinButtons
          leftColor="ink"
          size="sheet"
          left={{ name: isSaving ? '保存中' : '保存', onPress: saveImage }}
          right={{ name: '分享', onPress: chooseTarget }}
          style={styles.buttons}
        />
      )}
    </View>
  );
};

/** Shows a card over the screen, to be saved or shared as a picture. */
export const showCard = (options: CardSheetOptions): void =>
  void openSheet({ modalKey: 'CARD_SHEET', label: `${options.card.name}的名片`, useRNModal: false }, (close) => (
    <CardSheet {...options} close={close} />
  ));

const styles = Theme.createStyle({
  page: { width: Theme.SCREEN_WIDTH, height: Theme.SCREEN_HEIGHT, justifyContent: 'flex-end' },
  ground: Theme.absoluteFillObject,
  scroll: { flexGrow: 0, marginBottom: 'auto', marginTop: Theme.SCREEN_HEIGHT * 0.128 },
  content: { alignItems: 'center', paddingBottom: 16 },
  buttons: { width: Theme.SCREEN_WIDTH - 32, marginBottom: 16 + Theme.IPHONE_X_LANDSCOPE, alignSelf: 'center' },
  // Laid out off-screen, only to be captured.
  code: {
    position: 'absolute',
    top: 0,
    left: -2 * Theme.SCREEN_WIDTH,
    padding: 16,
    backgroundColor: Theme.color_background,
  },
});
