/*
 * Maps channel names to fixed colours, with `color_grey` for a name that has no entry.
 */
import { color_grey } from './colors';

/**
 * The name must match exactly: `Lazada` gives '#3F4FB5', `lazada` the grey. Colours aren't unique:
 * `QQ好友` and `QQ空间` share one.
 */
const CHANNEL_COLORS: Record<string, string> = {
  一键上传: '#D9152B',
  平台代发: '#A85F00',
  商品收藏: '#C2367B',
  店铺关注: '#0B7A53',
  淘宝: '#B84A00',
  阿里巴巴: '#8A6116',
  拼多多: '#D9152B',
  京东: '#931525',
  蘑菇街: '#C2367B',
  美丽说: '#A0369A',
  虾皮: '#A0471A',
  快手: '#836200',
  抖音: '#24272E',
  Lazada: '#3F4FB5',
  微信小店: '#0B7A53',
  小红书: '#B3205A',
  淘特: '#7A4A1E',
  微信视频号: '#167087',
  天猫: '#7C1D2B',
  微店: '#5C7330',
  微信小商店: '#2B7548',
  微信好友: '#0B7A53',
  朋友圈: '#0B7A53',
  QQ好友: '#1B63D1',
  QQ空间: '#1B63D1',
};

/** The colour of a channel in the seller's trend charts. */
export const getChannelColor = (name: string): string => CHANNEL_COLORS[name] ?? color_grey;
