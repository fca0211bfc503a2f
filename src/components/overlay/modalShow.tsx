import { isValidElement, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { defaultKey, modalMap, ModalWrapper, type ModalOptions, type ModalWrapperProps } from './ModalWrapper';
import { showTopView, TOAST, TopView } from './TopView';

/** The properties of the modal shown under a name, if a modal is shown there. */
const shownModal = (name: string): ModalWrapperProps | undefined => {
  const element = TopView.elements.find((entry) => entry.name === name)?.element;
  return isValidElement<ModalWrapperProps>(element) && element.type === ModalWrapper ? element.props : undefined;
};

/** A modal that was opened in this very turn isn't drawn yet, but counts. */
const isDimming = (key: string): boolean =>
  key in modalMap ? Boolean(modalMap[key]?.state.isDimmed) : Boolean(shownModal(key)?.isDimmed);

/** Opens a modal under its key, in place of one that is open there. The toast goes. */
export const modalShow = (options: ModalOptions, content: ReactNode): void => {
  const { forceBackgroundColor, backgroundColor, onGone, useRNModal = Platform.OS === 'android' } = options;
  const modalKey = options.modalKey || defaultKey;
  TopView.remove(TOAST);
  if (shownModal(modalKey)) TopView.remove(modalKey);
  delete modalMap[modalKey];
  const isDimmed =
    backgroundColor !== 'transparent' &&
    (forceBackgroundColor || !TopView.elements.some(({ name }) => isDimming(name)));
  const remove = showTopView({
    name: modalKey,
    onGone,
    element: (
      <ModalWrapper
        key={modalKey}
        {...options}
        {...{ modalKey, useRNModal, isDimmed, content }}
        removeFromRoot={() => remove()}
      />
    ),
  });
};

/** Closes the modal of a key, also when it was opened in this very turn. */
export const modalHide = (key = defaultKey): void => {
  if (key in modalMap) modalMap[key]?.close();
  else if (shownModal(key)) TopView.remove(key);
};

/** Hides a modal for a while or shows it again; false when none is open under the key. */
export const modalSetVisible = (key = defaultKey, visible = true): boolean => {
  modalMap[key]?.setVisible(visible);
  return Boolean(modalMap[key]);
};
