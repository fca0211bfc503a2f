import { lazyView } from '@/components/base/lazyView';
import type { LivePlayerProps } from '@/components/overlay/Root';
import { TopView } from '@/components/overlay/TopView';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';

const page = { ...Theme.absoluteFillObject, backgroundColor: '#000' } as const;

/** The live rooms' player. Its code is loaded with the first room. */
export const livePlayer = lazyView<LivePlayerProps>(() => import('@/screens/live/room/LiveRoomPlayer'), {
  waiting: <LoadingScreen style={page} />,
  failed: () => <Placeholder type="networking" buttonText="返回" buttonOnPress={TopView.RemoveLiveRoom} style={page} />,
});
