import { Component, type ReactNode } from 'react';
import { TopView } from './TopView';

interface Props {
  name: string;
  children: ReactNode;
}

/** Removes an overlay that fails to render, so that the app continues. */
export class OverlayBoundary extends Component<Props, { isBroken: boolean }> {
  static getDerivedStateFromError = () => ({ isBroken: true });

  override state = { isBroken: false };

  override componentDidCatch(error: unknown): void {
    console.error(error);
    TopView.remove(this.props.name);
  }

  override render() {
    return this.state.isBroken ? null : this.props.children;
  }
}
