import { ApiClient } from '../../../framework/api/ApiClient';
import type { LiveRoom } from '../../../framework/api/records/live';
import { liveItemStatus } from '../../../framework/config/enums/messages';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { isLastPage } from '../../../parts/list/isLastPage';
import { Pages, type PageOf, type PagesView } from '../../../parts/list/Pages';

export interface Promoted {
  live_id: number;
  cover: string;
}

/** `rows` are the replays, which alone have further pages. */
export interface RoomsView extends PagesView<LiveRoom> {
  onAir?: readonly LiveRoom[];
  promoted?: readonly Promoted[];
  planned?: readonly LiveRoom[];
}

const PAGE_SIZE = 20;
const MAX_LIVE_ROOMS = 50;
const LARGEST_SITE = 42;

const chosenSite = (): number | undefined => Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid;

const fetchRooms = async (
  site_id: number,
  show_status: 1 | 6,
  page: number,
  pageSize: number,
): Promise<PageOf<LiveRoom>> => {
  const { data } = await ApiClient.live.getLiveList({
    site_id,
    page,
    pageSize,
    show_status,
  });
  return { rows: data.items, isLast: isLastPage(data, page, pageSize) };
};

/** The live rooms of a site: those on air, planned ones and replays. */
export class LiveRooms extends Pages<LiveRoom, void, RoomsView> {
  /** The city that the list began with: another may be chosen on a page above. */
  private zdid = LARGEST_SITE;
  protected override readonly failureWords = '加载直播间失败';

  constructor() {
    super(undefined);
  }

  override keyOf = ({ id }: LiveRoom): number => id;

  protected override fetchPage(page: number): Promise<PageOf<LiveRoom>> {
    return fetchRooms(this.zdid, liveItemStatus.onReplay, page, PAGE_SIZE);
  }

  /** What arrives is shown. Only where no list came, or no room is left, does the page say that something failed. */
  protected override async loadFirst(run: object): Promise<void> {
    this.zdid = chosenSite() ?? LARGEST_SITE;
    const answers = await Promise.allSettled([
      fetchRooms(this.zdid, liveItemStatus.onLine, 1, MAX_LIVE_ROOMS),
      ApiClient.live.getNearLiveList({ site_id: this.zdid }),
      this.fetchPage(1),
      // Without a site the platform chooses.
      ApiClient.live.getAdList({ zdid: chosenSite() as number }),
    ]);
    if (run !== this.latestLoad) return;
    const [onAir, planned, replays, promoted] = answers;
    const shown = {
      onAir: onAir.status === 'fulfilled' ? onAir.value.rows : (this.view.onAir ?? []),
      planned: planned.status === 'fulfilled' ? planned.value.data : (this.view.planned ?? []),
      promoted: promoted.status === 'fulfilled' ? promoted.value.data.items : (this.view.promoted ?? []),
    };
    const lists = [onAir, planned, replays];
    const failures = lists.filter((answer) => answer.status === 'rejected');
    const hasReplays = replays.status === 'fulfilled' ? replays.value.rows.length > 0 : this.view.rows.length > 0;
    const isBare = shown.onAir.length + shown.planned.length === 0 && !hasReplays;
    if (failures[0] && (isBare || failures.length === lists.length)) throw failures[0].reason;
    this.updateView(shown);
    if (replays.status === 'fulfilled') this.showFirstPage(replays.value);
  }
}
