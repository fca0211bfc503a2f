import { Component, type ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Navigator } from '@/framework/navigation/Navigator';
import { AnimatedModal, type ModalAnimation } from './AnimatedModal';
import { PressGate } from './PressGate';

/** The key of modals that are opened without one. */
export const defaultKey = 'modal_content_wrapper';

export interface BtnProps {
  text: string;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
}

export interface ModalOptions {
  modalKey?: string;
  /** "slide" shows the content at the bottom, from where it slides in. */
  animationType?: ModalAnimation;
  /** "transparent" doesn't dim the screen below; anything else does. */
  backgroundColor?: string;
  /** Dims the screen even if a modal below does so already. */
  forceBackgroundColor?: boolean;
  /** A press beside the content closes the modal. For a sheet this is always so. */
  maskClosable?: boolean;
  /**
   * True: opens after the running screen transition, and stays mounted while hidden by `Modal.setVisible`. False: opens
   * at once, and hiding removes it. The default depends on the platform: true on Android.
   */
  useRNModal?: boolean;
  contentWrapperStyle?: StyleProp<ViewStyle>;
  /** Additional space between the content and the keyboard. */
  keyboardVerticalOffset?: number;
  keboardAvoid?: boolean;
  role?: 'alertdialog' | 'dialog';
  /** The modal's name for screen readers. */
  label?: string;
  /** Called when a press beside the content closes the modal, before it closes. */
  onModalClose?: () => void;
  /** Handles the back button, which otherwise does the same as a press beside the content. */
  onRequestClose?: () => void;
  /** Called once when the modal has closed, for whatever reason. */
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

/** The rendered modals by key; null for one that is closing. */
export const modalMap: Record<string, ModalWrapper | null> = {};

const openModals = (): ModalWrapper[] => Object.values(modalMap).filter((modal) => modal !== null);

/** Coach marks aren't shown while a modal is open. */
export const isModalOpen = (): boolean => openModals().length > 0;

/** An open modal. It stays mounted until the closing animation has ended. */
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

  /** Only the lowest modal dims the screen. When it closes, the next one takes over. */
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
