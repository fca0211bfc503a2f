import { BadRequest } from './wire/message';
import { dropAccessTokens } from './wire/gateway';
import { accountOfScenario } from './world/accounts';
import { shareCartBetweenSites } from './world/cart';
import { addFault } from './world/faults';
import { sendEveryNotice } from './world/messages/everyNotice';
import { announce, startCampaign } from './world/notices';
import { people } from './world/people';
import { addPosts } from './world/posts/posts';
import { remoteConfig } from './world/remoteConfig';
import { expireSessions } from './world/sessions';
import { setSiteNotice } from './world/siteNotices';
import { sites } from './world/sites';
import { markets } from './world/stalls/markets';
import { reviewDelay } from './world/stalls/reviewDelay';
import { signInAtStart } from './world/startState';
import { leaveMarket } from './world/teams';
import { loseVideos } from './world/videos/videoFiles';
import { growWild } from './world/wild/wildness';
import type { World } from './world/World';

type Scenario = (world: World) => void;

const as =
  (name: string): Scenario =>
  (world) => {
    const account = accountOfScenario(world, name);
    if (account) signInAtStart(world, account);
  };

const newer = { version: '6.7.0', title: '发现新版本', desc: '1、进货车支持批量改数量 2、图搜更快更准', isCheck: true };

/** Named initial states of the world. */
const scenarios: Record<string, Scenario> = {
  guest: () => undefined,
  // The app begins signed in as one of these.
  ...Object.fromEntries(Object.keys(people).map((name) => [name, as(name)])),
  buyer: as('buyer-full'),

  'token-expired': (world) => expireSessions(world, true),
  'session-lost': (world) => expireSessions(world, false),
  'access-token': dropAccessTokens,
  /** The phone's clock runs 20 minutes behind the platform's. */
  'clock-skew': (world) => world.clock.advance(20 * 60),

  slow: (world) => addFault(world, { delay: 2 }),
  'very-slow': (world) => addFault(world, { delay: 12 }),
  flaky: (world) => addFault(world, { every: 3, isCutOff: true }),
  'server-error': (world) => addFault(world, { status: 500 }),

  // What the app shows at its start.
  notice: announce,
  promote: startCampaign,
  'every-notice': sendEveryNotice,
  'update-offer': (world) => Object.assign(remoteConfig(world), newer),
  'update-forced': (world) => Object.assign(remoteConfig(world), newer, { updateVersion: true }),

  /** Every other stall and its goods have the longest texts, every badge and the highest prices. */
  wild: growWild,
  /** An order can be of several sites. */
  'joint-cart': shareCartBetweenSites,
  /** Everything that stall owners submit is reviewed only after a day. */
  'slow-review': (world) => {
    reviewDelay(world).seconds = 86400;
  },
  /** On every site, no dropship team goes to the first market. */
  'no-team': (world) => {
    for (const { id, zdid } of markets) if (id % 100 === 1) leaveMarket(world, zdid, id);
  },
  /** The dropship service of every site is on holiday. */
  'site-closed': (world) => {
    const msg = '代发服务休假中，1月3日恢复下单';
    for (const { zdid } of sites) setSiteNotice(world, zdid, { isSubmitOrder: false, isAddCard: false, msg });
  },
  /** For measurements. */
  'many-posts': (world) => addPosts(world, 42, 500),
  /** The files of every third goods video are gone. */
  'lost-videos': (world) => loseVideos(world, 3),
};

/** Several at once are joined by a comma: "buyer-full,slow". */
export const beginScenario = (world: World, names: string): void => {
  const chosen = names.split(',').map((name) => {
    const scenario = Object.hasOwn(scenarios, name) ? scenarios[name] : undefined;
    if (!scenario) throw new BadRequest(`No scenario "${name}"; there are ${Object.keys(scenarios).join(', ')}`);
    return scenario;
  });
  for (const begin of chosen) begin(world);
};
