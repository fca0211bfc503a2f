import { useEffect } from 'react';
import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { useResource } from '@/parts/loading/useResource';
import { CateFollowList } from './categories/CateFollowList';
import { CATE_ITEM_ALL, chosenFirstCate, updateUserFavouriteCate, updateVipCateList } from './categories/cates';
import { CatesScreen } from './categories/CatesScreen';
import { followedFeedEvents } from './followed/followedFeedEvents';

const viewVideos = (): void => {
  followedFeedEvents.emit('watch', undefined);
  Navigator.back();
};

/** All categories of videos, or those below a chosen one, to be followed. */
export default function VideoSelectCategoryScreen() {
  const cates = useStored(STATEKEYS.CATE_LIST_SECOND) ?? [];
  const chosen = useStored(() => chosenFirstCate().classify_id);
  const loading = useResource(chosen, updateVipCateList);
  useEffect(() => {
    updateUserFavouriteCate().catch((error: unknown) => console.log('关注的类目未读取', error));
  }, []);

  return (
    <CatesScreen
      title="更多类目"
      right={
        <PressArea hitSlop={12} onPress={() => Navigator.to('ROUTES_VIDEO_FILTER_CATEGORY')}>
          <Text style={Theme.commonStyles.white_text}>{chosen === CATE_ITEM_ALL.classify_id ? '筛选' : '已筛选'}</Text>
        </PressArea>
      }
      loading={cates.length === 0 ? loading : undefined}
    >
      <CateFollowList dataList={cates} onViewVideoBtnPress={viewVideos} />
    </CatesScreen>
  );
}
