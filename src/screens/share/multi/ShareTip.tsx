import { Text } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { GoodsShareKind } from '@/framework/api/records/sharedGoods';
import { Navigator } from '@/framework/navigation/Navigator';

const openLesson = (): void => Navigator.to('ROUTES_HELP_CENTER', { nav: 'share_wechat' });

/** How to get around what the chosen app doesn't support. */
export const ShareTip = ({ kind }: { kind: GoodsShareKind }) => {
  if (kind === 'share_wechat_friend') return null;
  if (kind !== 'share_wechat_circle' && kind !== 'upload_wechat') {
    return <Text style={styles.tip}>QQ不支持自动复制文案，可分享后回到App复制再粘贴</Text>;
  }
  return (
    <Text style={styles.tip}>
      {'如微信不支持分享多张图片至朋友圈  '}
      <Text role="link" onPress={openLesson} style={styles.link}>
        查看分享教程
      </Text>
    </Text>
  );
};

const styles = Theme.createStyle({
  tip: {
    paddingVertical: 10,
    paddingHorizontal: 16,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.color_tips,
    backgroundColor: Theme.color_tip_bg,
  },
  link: { color: Theme.color_system_btn },
});
