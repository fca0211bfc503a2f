import icon_copy_link from '@/components/vosk-img/icon_copy_link.png';
import icon_share_card from '@/components/vosk-img/icon_share_card.png';
import icon_share_download from '@/components/vosk-img/icon_share_download.png';

/** The actions of a share sheet that don't open another app. */
export const copyItem = { type: 'copy', title: '复制链接', mark: { image: icon_copy_link } } as const;
export const cardItem = { type: 'card', title: '下载名片', mark: { image: icon_share_card } } as const;
export const saveItem = { type: 'save', title: '保存图片', mark: { image: icon_share_download } } as const;
