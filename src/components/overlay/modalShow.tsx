import { isValidElement, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { overlaysAside } from '@/framework/navigation/backHandlers';
import { defaultKey, modalMap, ModalWrapper, type ModalOptions, type ModalWrapperProps } from './ModalWrapper';
import { showTopView, TOAST, TopView } from './TopView';

/** The props of the modal with this key, if it is open. */
const shownModal = (name: string): ModalWrapperProps | undefined => {
  const element = TopView.elements.find((entry) => entry.name === name)?.element;
  return isValidElement<ModalWrapperProps>(element) && element.type === ModalWrapper ? element.props : undefined;
};

/** A modal that was just opened hasn't rendered yet, but counts. */
const isDimming = (key: string): boolean => {
  if (overlaysAside.has(key)) return false;
  return key in modalMap ? Boolean(modalMap[key]?.state.isDimmed) : Boolean(shownModal(key)?.isDimmed);
};

/** Opens a modal under its key, replacing one that is open there. Hides the toast. */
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

/** Closes the modal with this key, even if it was just opened and hasn't rendered yet. */
export const modalHide = (key = defaultKey): void => {
  if (key in modalMap) modalMap[key]?.close();
  else if (shownModal(key)) TopView.remove(key);
};

/** Hides a modal temporarily or shows it again; false when none is open under the key. */
export const modalSetVisible = (key = defaultKey, visible = true): boolean => {
  modalMap[key]?.setVisible(visible);
  return Boolean(modalMap[key]);
};
