import { Component, type ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Navigator } from '../../framework/navigation/Navigator';
import { AnimatedModal, type ModalAnimation } from './AnimatedModal';
import { PressGate } from './PressGate';

/** The key of every modal that is opened without one. */
export const defaultKey = 'modal_content_wrapper';

export interface BtnProps {
  text: string;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
}

export interface ModalOptions {
  modalKey?: string;
  /** "slide" puts the content at the bottom, where it comes from. */
  animationType?: ModalAnimation;
  /** "transparent" leaves the screen beneath as it is; anything else dims it. */
  backgroundColor?: string;
  /** Dims the screen even where a modal beneath does so already. */
  forceBackgroundColor?: boolean;
  /** A press beside the content closes the modal. Beside a sheet it always does. */
  maskClosable?: boolean;
  /**
   * True: opens after the running screen transition and, once hidden by `Modal.setVisible`, stays to be shown again.
   * False: opens at once, and hiding removes it. By default as on the platform: true on Android.
   */
  useRNModal?: boolean;
  contentWrapperStyle?: StyleProp<ViewStyle>;
  /** Every modal keeps its fields above the keyboard; this one may need some room more. */
  keyboardVerticalOffset?: number;
  keboardAvoid?: boolean;
  role?: 'alertdialog' | 'dialog';
  /** What a screen reader calls the modal. */
  label?: string;
  /** Called when a press beside the content closes the modal, before it closes. */
  onModalClose?: () => void;
  /** Answers the back key. Without it the key does what a press beside the content does. */
  onRequestClose?: () => void;
  /** Called once, when the modal is gone, whatever closed it. */
  onGone?: () => void;
}

export interface ModalWrapperProps extends ModalOptions {
  modalKey: string;
  isDimmed: boolean;
  content?: ReactNode;
  removeFromRoot: () => void;
}

interface State {
  visible: boolean;
  isDimmed: boolean;
  /** False while a screen transition is still running. */
  isReady: boolean;
}

/** The modals that are drawn, by key; null for one that is closing. */
export const modalMap: Record<string, ModalWrapper | null> = {};

const openModals = (): ModalWrapper[] => Object.values(modalMap).filter((modal) => modal !== null);

/** Tips don't show while a modal is open. */
export const isModalOpen = (): boolean => openModals().length > 0;

/** One open modal. It lives from its opening until the closing animation has ended. */
export class ModalWrapper extends Component<ModalWrapperProps, State> {
  override state: State = {
    visible: true,
    isDimmed: this.props.isDimmed,
    isReady: !this.props.useRNModal || !Navigator.blocked,
  };
  private isUnmounted = false;

  override componentDidMount(): void {
    modalMap[this.props.modalKey] = this;
    if (!this.state.isReady) void this.waitForTransition();
  }

  override componentWillUnmount(): void {
    this.isUnmounted = true;
    this.handOverMask();
    delete modalMap[this.props.modalKey];
  }

  private async waitForTransition(): Promise<void> {
    await Navigator.checkTransition();
    if (!this.isUnmounted) this.setState({ isReady: true });
  }

  private get isClosing(): boolean {
    return modalMap[this.props.modalKey] !== this;
  }

  private get isClosable(): boolean {
    return Boolean(this.props.maskClosable) || this.props.animationType === 'slide';
  }

  close = (): void => {
    if (this.isUnmounted || this.isClosing) return;
    this.handOverMask();
    modalMap[this.props.modalKey] = null;
    if (this.state.isReady && this.state.visible) this.setState({ visible: false });
    else this.props.removeFromRoot();
  };

  private acceptsPresses = (): boolean => !this.isClosing && this.state.visible;

  setVisible = (visible = true): void => {
    if (!this.isUnmounted) this.setState({ visible });
  };

  onClickMask = (): void => {
    if (!this.isClosable) return;
    this.props.onModalClose?.();
    this.close();
  };

  onRequestClose = (): void => {
    if (this.props.onRequestClose) this.props.onRequestClose();
    else this.onClickMask();
  };

  onModalHide = (): void => {
    if (this.isClosing || !this.props.useRNModal) this.props.removeFromRoot();
  };

  /** Only the lowest modal dims the screen. When it goes, the next one takes over. */
  private handOverMask(): void {
    if (!this.state.isDimmed || this.isClosing) return;
    const next = openModals().find((modal) => modal !== this && modal.props.backgroundColor !== 'transparent');
    if (!next || next.state.isDimmed) return;
    next.setState({ isDimmed: true });
    if (!this.isUnmounted) this.setState({ isDimmed: false });
  }

  override render() {
    const { modalKey, animationType = 'none', role, label, contentWrapperStyle, keyboardVerticalOffset } = this.props;
    const { visible, isDimmed, isReady } = this.state;
    if (!isReady) return null;
    return (
      <AnimatedModal
        {...{ modalKey, visible, animationType, isDimmed, role, label, contentWrapperStyle, keyboardVerticalOffset }}
        onPressOutside={this.onClickMask}
        onRequestClose={this.onRequestClose}
        onModalHide={this.onModalHide}
      >
        <PressGate isOpen={this.acceptsPresses}>{this.props.content}</PressGate>
      </AnimatedModal>
    );
  }
}
