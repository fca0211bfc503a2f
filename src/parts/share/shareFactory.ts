import type { FactoryDetail } from '@/framework/api/records/factory';
import { copyText } from '@/utils/common/copyText';
import { siteAddress } from '@/utils/links/platformSites';
import { shareAndTell } from './shareAndTell';
import { showOutcome } from './shareTo';
import { chooseShare } from './SharePanel';
import { socialItems } from './socialTargets';
import { cardItem, copyItem } from './shareActions';

const createLink = (id: number | '' = ''): string => `${siteAddress('mobileHost')}/gongchang/${id}`;

/** Shares the directory of factories. */
export const shareFactoryList = async (): Promise<void> => {
  const link = createLink();
  const chosen = await chooseShare([[copyItem, ...socialItems({ without: 'weibo' })]]);
  if (chosen === 'copy') await copyText(link);
  else if (chosen)
    await shareAndTell(chosen, { title: 'Tavovosk', text: '百万垂直用户商家，各类服装订单等你接！', link });
};

const showFactoryCard = async (factory: FactoryDetail): Promise<void> => {
  const { showCard } = await import('./card/showCard');
  showCard({
    card: {
      name: factory.name,
      mainBusiness: factory.categorys.map(({ name }) => name).join(' '),
      facts: [
        ['电话', [factory.contactNumber, factory.contactNumber2]],
        ['Q Q', [factory.qqNumber]],
        ['微信', [factory.wechatNumber]],
        ['旺旺', [factory.wangWang]],
        ['地址', [factory.address]],
      ],
      link: createLink(factory.id),
      hint: '用手机Tavo货源APP扫描上面二维码，关注工厂',
    },
    onOutcome: showOutcome,
  });
};

/** Shares a factory: its link or its card. `getFull`: with the contacts, which all but the copied link name. */
export const shareFactory = async (id: number, getFull: () => Promise<FactoryDetail | undefined>): Promise<void> => {
  const link = createLink(id);
  const chosen = await chooseShare([socialItems(), [copyItem, cardItem]]);
  if (chosen === 'copy') return copyText(link);
  const factory = chosen && (await getFull());
  if (!factory) return;
  if (chosen === 'card') return showFactoryCard(factory);
  const { name, address, contactNumber } = factory;
  const text = `工厂名： ${name} 地址：${address ?? ''}  联系：${contactNumber ?? ''}`;
  await shareAndTell(chosen, { title: name, text, link });
};
