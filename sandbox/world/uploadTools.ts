import type { UploadChoice, UploadTool } from '@/framework/api/records/upload';
import type { Account } from './accounts';
import { areaOf } from './World';

const OWN = 'Tavo网上传';
const BOSS = '超级店长';
const HAND = '妙手';

/** Shop platforms that a goods can go to, with the colour that people know them by, and the tools for each. */
export const platforms: readonly [channel: number, title: string, colour: string, tools: readonly string[]][] = [
  [101, '淘宝', 'B84A00', [BOSS, OWN]],
  [115, '天猫', '7C1D2B', [BOSS, OWN]],
  [103, '拼多多', 'D9152B', [BOSS, HAND, OWN]],
  [109, '抖音', '24272E', [HAND, BOSS]],
  [108, '快手', '836200', [BOSS, HAND]],
  [112, '小红书', 'B3205A', [HAND]],
  [114, '微信视频号', '167087', [HAND, BOSS]],
  [116, '微店', '5C7330', [BOSS]],
  [102, '阿里巴巴', '8A6116', [OWN]],
];

export const uploadTools: readonly UploadTool[] = platforms.flatMap(([channel, , , names]) =>
  names.map((name, index) => ({ id: channel * 10 + index, name, channel, status: 1, sort: 90 - index * 10 })),
);

/** The tool that each user prefers, by platform. Test users with a scenario have uploaded before. */
export const uploadChoices = areaOf(
  (_world, { scenario }: Account) =>
    new Map<number, UploadChoice>(
      scenario === 'buyer-full' ? [[101, { channel: 101, tool_id: 1010, upload_type: 2 }]] : [],
    ),
);

/** What a user's shops on a platform are called. */
export const shopsOf = ({ nick }: Account): string[] => [nick, `${nick.replace(/(女装)?店$/, '')}穿搭日记`];
