import type { NewsPost } from '@/framework/api/records/post';
import { modalShow } from '../overlay/modalShow';
import { NewsShareSheet, ShowNewsShareSheetModalKey, type NewsShareSheetProps } from './NewsShareSheet';

/** Opens the share sheet for a post. Resolves as soon as it is open. */
export const showNewsShareSheet = async (post: NewsPost, options?: Omit<NewsShareSheetProps, 'data'>): Promise<void> =>
  modalShow(
    {
      modalKey: ShowNewsShareSheetModalKey,
      animationType: 'slide',
      contentWrapperStyle: { paddingBottom: 0 },
      label: '分享至',
    },
    <NewsShareSheet {...options} data={post} />,
  );
