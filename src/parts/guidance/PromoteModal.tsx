import { ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { AutoSizeMode, ImageExtra } from '@/components/image/ImageExtra';
import { openSheet } from '@/components/overlay/openSheet';
import * as Theme from '@/components/theme/Theme';
import type { PromoteNotice } from '@/framework/api/records/notice';
import { CloseButton } from './CloseButton';
import { PromoteNoticeType } from './promoteNotice';

type Close = (isWanted?: boolean) => void;

const WIDTH = 0.87 * Theme.SCREEN_WIDTH;

const Picture = ({ uri }: { uri: string }) => (
  <ImageExtra source={{ uri }} autoSizeMode={AutoSizeMode.height} useOriginal style={styles.picture} />
);

const Buttons = ({ hasLink, close }: { hasLink: boolean; close: Close }) => (
  <View style={styles.buttons}>
    <PressArea style={styles.button} onPress={() => close(false)}>
      <Text style={styles.close}>关闭</Text>
    </PressArea>
    {hasLink && (
      <PressArea style={styles.button} onPress={() => close(true)}>
        <Text style={styles.open}>立即查看</Text>
      </PressArea>
    )}
  </View>
);

const PictureNotice = ({ notice, close }: { notice: PromoteNotice; close: Close }) => (
  <View style={styles.wrapper}>
    <PressArea aria-label={notice.title} pressedOpacity={1} onPress={() => close(true)}>
      <Picture uri={notice.picture} />
    </PressArea>
    <CloseButton onPress={() => close(false)} />
  </View>
);

const TextNotice = ({ notice, close }: { notice: PromoteNotice; close: Close }) => (
  <View style={styles.box}>
    {notice.type === PromoteNoticeType.text ? (
      <Text style={styles.title}>{notice.title}</Text>
    ) : (
      Boolean(notice.picture) && <Picture uri={notice.picture} />
    )}
    <ScrollView style={styles.text}>
      <Text style={styles.words}>{notice.content}</Text>
    </ScrollView>
    <Buttons hasLink={Boolean(notice.url)} close={close} />
  </View>
);

/** Shows a campaign as a picture, a text or both. True when the user wants to see more. */
export const showPromoteModal = async (notice: PromoteNotice): Promise<boolean> => {
  const isPicture = notice.type === PromoteNoticeType.image;
  if (isPicture && !notice.picture) return false;
  if (!Object.values(PromoteNoticeType).includes(notice.type as 1)) return false;
  const Notice = isPicture ? PictureNotice : TextNotice;
  const answer = await openSheet<boolean>(
    { modalKey: 'promote_modal', animationType: 'fade', maskClosable: !isPicture, label: notice.title },
    (close) => <Notice notice={notice} close={close} />,
  );
  return Boolean(answer);
};

const styles = Theme.createStyle({
  wrapper: { alignItems: 'center' },
  picture: { width: WIDTH },
  box: { width: WIDTH, borderRadius: 8, overflow: 'hidden', backgroundColor: Theme.color_background },
  title: { ...Theme.commonStyles.top_view_title_bold, marginTop: 20, textAlign: 'center' },
  text: { maxHeight: 284, margin: 20 },
  words: { ...Theme.commonStyles.font_base, lineHeight: 24 },
  buttons: { ...Theme.borderStyle.border_shallow_top, flexDirection: 'row' },
  button: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  close: Theme.commonStyles.font_button_text,
  open: { ...Theme.commonStyles.font_button_text, color: Theme.color_system_btn },
});
