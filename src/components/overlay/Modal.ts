import { modalAlert } from './modalAlert';
import { modalHide, modalSetVisible, modalShow } from './modalShow';
import { showAction } from './showAction';
import { showPicker } from './showPicker';
import { TopView } from './TopView';

/** Views above the screens, each with a key, until they are closed. */
export const Modal = {
  open: modalShow,
  hide: modalHide,
  setVisible: modalSetVisible,
  removeAll: TopView.removeAll,
  alert: modalAlert,
  showAction,
  showPicker,
};
