import { Toast } from '../../components/overlay/Toast';
import { goNextWithAuthed } from '../../utils/user/goNextWithAuthed';
import type { StallDropship } from './cardActions';
import type { GoodsItem } from './GoodsItem';

const loadSkuSheet = () => import('./sku/showSaleAttrMultiSheet');

/** For signed-in users. To close the login is no failure. */
const withLogin = async (open: () => unknown): Promise<void> => {
  try {
    await goNextWithAuthed();
    await open();
  } catch (error) {
    console.log('未打开', error);
  }
};

export const openColourSizeSheet = (goods: GoodsItem & StallDropship): Promise<void> =>
  withLogin(async () => {
    const { showSaleAttrMultiSheet } = await loadSkuSheet();
    await showSaleAttrMultiSheet({ itemInfo: goods });
  });

export const openUploadSheet = (_goods: GoodsItem): Promise<void> => withLogin(() => Toast.info('一键上传尚未开放'));
