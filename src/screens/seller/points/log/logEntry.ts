import type { ImageSourcePropType } from 'react-native';
import points_reward from '@/components/vosk-img/points_reward.png';
import points_reward_share from '@/components/vosk-img/points_reward_share.png';
import points_reward_sign from '@/components/vosk-img/points_reward_sign.png';
import type { PointsLogEntry } from '@/framework/api/records/points';

/** Why a stall's points have changed. */
const PointsLogType = {
  buy: 1,
  givingMonthly: 2,
  upgradeLevel: 3,
  buyAd: 4,
  share: 5,
  init: 6,
  sign: 7,
  exchangeGood: 9,
} as const satisfies Record<string, PointsLogEntry['log']['type']>;

const names: ReadonlyMap<number, string> = new Map([
  [PointsLogType.buy, '消费'],
  [PointsLogType.givingMonthly, 'Tavo平台每月赠送'],
  [PointsLogType.upgradeLevel, '钻级升级'],
  [PointsLogType.share, '分享获取'],
  [PointsLogType.init, '初次添加'],
  [PointsLogType.sign, '签到获取'],
]);

const pictures: ReadonlyMap<number, ImageSourcePropType> = new Map([
  [PointsLogType.share, points_reward_share],
  [PointsLogType.sign, points_reward_sign],
]);

export interface LogEntryView {
  picture: ImageSourcePropType | string;
  name: string;
  amount: number;
  /** Points were spent on purpose. */
  isPurchase?: boolean;
  /** The quantity that was bought with the points. */
  bought?: string;
  /** The code that a gift is handed out for. */
  code?: string;
}

const boughtText = (count: number | undefined, unit: string): string | undefined =>
  count ? `兑换${unit}数:${count}${unit}` : undefined;

/** The texts that describe a change of points to the stall's owner. */
export const toLogEntryView = ({ log, buyAD, advertName, buyRecord, exchangeRecord }: PointsLogEntry): LogEntryView => {
  const { type, changeCurrentPoints, changeGivePoints, exchangeRecordID } = log;
  if (type === PointsLogType.buyAd)
    return {
      picture: buyAD?.coverUrl ?? '',
      name: buyAD?.adAliasName || advertName || '',
      amount: changeCurrentPoints || 0,
      isPurchase: true,
      bought: boughtText(buyRecord?.buyDay, '天'),
    };
  if (type === PointsLogType.exchangeGood)
    return {
      picture: exchangeRecord?.coverUrl ?? '',
      name: exchangeRecord?.name ?? '',
      amount: changeCurrentPoints || 0,
      isPurchase: true,
      bought: boughtText(exchangeRecord?.count, '份'),
      code: String(exchangeRecordID || ''),
    };
  return { picture: pictures.get(type) ?? points_reward, name: names.get(type) ?? '', amount: changeGivePoints || 0 };
};
