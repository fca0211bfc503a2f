import { modalShow } from '../overlay/modalShow';
import { LiveShareSheet } from './LiveShareSheet';

/** Opens the share sheet of the live area. The promise says only that it is open. */
export const showLiveShareSheet = async (): Promise<void> =>
  modalShow({ animationType: 'slide', contentWrapperStyle: { paddingBottom: 0 }, label: '分享至' }, <LiveShareSheet />);
