import { useState } from 'react';
import icon_applet_share from '@/components/vosk-img/icon_applet_share.png';
import icon_changtu from '@/components/vosk-img/icon_changtu.png';
import icon_copy_title from '@/components/vosk-img/icon_copy_title.png';
import icon_multiImg from '@/components/vosk-img/icon_multiImg.png';
import icon_shipin from '@/components/vosk-img/icon_shipin.png';
import icon_xiazaitupian from '@/components/vosk-img/icon_xiazaitupian.png';
import type { GoodsShareKind, SharedGoods } from '@/framework/api/records/sharedGoods';
import { isOwnStall } from '../isOwnStall';
import { SharePanel } from '../SharePanel';
import { shareMarks, type ShareItem } from '../socialTargets';
import { copyItem } from '../shareActions';
import { isOpenForPosts, postToCircle } from './postToCircle';

/** The targets in the panel; the upload sheet has others. */
export type PanelTarget = Extract<GoodsShareKind, `share_${string}`>;
export type ShareFormat = 'multi' | 'view_shot' | 'applet';
export type GoodsAction = 'copy' | 'copyTitle' | 'downloadImgs' | 'downVideo';

/** The choice with which the panel was closed. */
export type GoodsShareAnswer = { target: PanelTarget; format: ShareFormat } | { action: GoodsAction };

interface Props {
  goods: SharedGoods;
  close: (answer?: GoodsShareAnswer) => void;
}

const targets: readonly ShareItem<PanelTarget>[] = [
  { type: 'share_wechat_circle', title: '朋友圈', mark: shareMarks.moments },
  { type: 'share_wechat_friend', title: '微信好友', mark: shareMarks.wechat },
  { type: 'share_qq', title: 'QQ', mark: shareMarks.qq },
  { type: 'share_qq_zone', title: 'QQ空间', mark: shareMarks.qqZone },
];

const post = { type: 'news', title: '分销圈', mark: { glyph: 'sharePost' } } as const;

const actionItems = ({ video_url }: SharedGoods): ShareItem<GoodsAction>[] => [
  copyItem,
  { type: 'copyTitle', title: '复制标题', mark: { image: icon_copy_title } },
  { type: 'downloadImgs', title: '下载主图', mark: { image: icon_xiazaitupian } },
  { type: 'downVideo', title: '下载视频', mark: { image: icon_shipin }, disabled: !video_url },
];

/** Only WeChat has mini programs. Sharing several pictures to the timeline earns no points. */
const formatsFor = (target: PanelTarget, hasPoints: boolean): ShareItem<ShareFormat>[] => {
  const isWechat = target.startsWith('share_wechat');
  const formats: ShareItem<ShareFormat>[] = [
    {
      type: 'multi',
      title: '多图分享',
      mark: { image: icon_multiImg },
      hasPoints: hasPoints && target !== 'share_wechat_circle',
    },
    { type: 'view_shot', title: '拼图分享', mark: { image: icon_changtu }, hasPoints },
    { type: 'applet', title: '小程序分享', mark: { image: icon_applet_share }, hasPoints },
  ];
  return isWechat ? formats : formats.slice(0, 2);
};

/** Shows the targets first, then the formats. */
export const GoodSharePanel = ({ goods, close }: Props) => {
  const [target, setTarget] = useState<PanelTarget>();
  const hasPoints = isOwnStall(goods.sid);
  if (target) {
    return (
      <SharePanel
        title="请选择分享方式"
        rows={[formatsFor(target, hasPoints)]}
        onPress={(format) => close({ target, format })}
        onBack={() => setTarget(undefined)}
        onClose={() => close()}
      />
    );
  }
  return (
    <SharePanel<PanelTarget | GoodsAction | 'news'>
      rows={[
        [...targets.map((item) => ({ ...item, hasPoints })), { ...post, isGrey: !isOpenForPosts(goods) }],
        actionItems(goods),
      ]}
      onPress={(type) => {
        if (type === 'news') return postToCircle(goods, () => close());
        return type.startsWith('share_') ? setTarget(type as PanelTarget) : close({ action: type as GoodsAction });
      }}
      onClose={() => close()}
    />
  );
};
