import { ImageBackground, ScrollView, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { openSheet } from '@/components/overlay/openSheet';
import * as Theme from '@/components/theme/Theme';
import bgNoticeTop from '@/components/vosk-img/bg_notice_top.png';
import type { CommonNotice } from '@/framework/api/records/notice';
import { openPage } from '@/utils/links/openPage';
import { CloseButton } from './CloseButton';

const Announcement = ({ title, app_content, url, close }: Partial<CommonNotice> & { close: () => void }) => {
  const open = (): void => {
    close();
    if (url) openPage(url, title);
  };
  return (
    <View style={styles.wrapper}>
      <View style={styles.card}>
        <ImageBackground source={bgNoticeTop} style={styles.head}>
          <Text style={styles.title} numberOfLines={2}>
            {title}
          </Text>
        </ImageBackground>
        {Boolean(app_content) && (
          <View style={styles.body}>
            <ScrollView style={styles.text} bounces={false} showsVerticalScrollIndicator={false}>
              <Text style={styles.words}>{app_content}</Text>
            </ScrollView>
            <PressArea style={styles.button} onPress={open}>
              <Text style={styles.buttonText}>查看详情</Text>
            </PressArea>
          </View>
        )}
      </View>
      <CloseButton onPress={close} />
    </View>
  );
};

/** Resolves when the announcement has closed. */
export const showAnnouncementModal = (notice: Partial<CommonNotice>): Promise<void> =>
  openSheet<void>({ modalKey: 'announcement_modal', label: notice.title || '公告', animationType: 'fade' }, (close) => (
    <Announcement {...notice} close={close} />
  ));

const styles = Theme.createStyle({
  wrapper: { alignItems: 'center' },
  card: {
    width: 300,
    maxWidth: Theme.WIDEST_DIALOG,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  // The picture is pale, with a drawing on the right.
  head: { height: 104, paddingLeft: 20, paddingRight: 84, paddingBottom: 16, justifyContent: 'center' },
  title: Theme.commonStyles.font_button_text_lg_darker,
  body: { padding: 20, alignItems: 'center' },
  text: { maxHeight: 240, alignSelf: 'stretch' },
  words: { ...Theme.commonStyles.font_base, lineHeight: 22 },
  button: {
    height: 40,
    marginTop: 20,
    paddingHorizontal: 40,
    borderRadius: 20,
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  buttonText: Theme.buttonStyle.confirm,
});
