import { NOT_SHOW } from '../guide/guidance';
import { Modal } from '../overlay/Modal';
import { openSheet } from '../overlay/openSheet';
import { shouldUpdate, type UpdateInfo } from './shouldUpdate';
import { UpdateDialog } from './UpdateDialog';

interface UpdateRequest {
  forceUpdate?: boolean;
  title?: string;
  desc?: string;
}

const modalOptions = { label: '版本更新', animationType: 'fade', contentWrapperStyle: { paddingBottom: 0 } } as const;

const showUpdate = async (info: UpdateInfo): Promise<null> => {
  await openSheet(modalOptions, (close) => <UpdateDialog info={info} onClose={close} />);
  return null;
};

/** An optional update must not replace a forced one, because it can be declined. */
let isForced = false;

/** A forced update can't be closed: the promise never settles, and the start stops here. */
const showForcedUpdate = (info: UpdateInfo, { title, desc }: UpdateRequest): Promise<never> => {
  isForced = true;
  Modal.open(modalOptions, <UpdateDialog info={{ ...info, title, desc: desc || info.desc }} showCancelBtn={false} />);
  return new Promise(() => undefined);
};

/**
 * Offers a newer version. Returns `NOT_SHOW` if there was nothing to show, otherwise null when the dialog has closed.
 */
export const checkUpdate = async (request: UpdateRequest = {}): Promise<typeof NOT_SHOW | null> => {
  const info = await shouldUpdate().catch(() => false as const);
  if (!info) return NOT_SHOW;
  if (request.forceUpdate) return showForcedUpdate(info, request);
  if (isForced) return new Promise(() => undefined);
  return info.is_check ? showUpdate(info) : NOT_SHOW;
};
