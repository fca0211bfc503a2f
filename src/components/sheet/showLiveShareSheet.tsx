import { modalShow } from '../overlay/modalShow';
import { LiveShareSheet } from './LiveShareSheet';

/** Opens the share sheet for live rooms. Resolves as soon as it is open. */
export const showLiveShareSheet = async (): Promise<void> =>
  modalShow({ animationType: 'slide', contentWrapperStyle: { paddingBottom: 0 }, label: '分享至' }, <LiveShareSheet />);
