import { Component, type ReactNode } from 'react';
import { clearCachedHome } from '../cachedHome';

interface Props {
  zdid: number;
  children: ReactNode;
}

/** Clears the cache and retries once when the page can't be rendered: broken cached data would fail at every start. */
export class CachedHomeBoundary extends Component<Props, { error?: unknown }> {
  static getDerivedStateFromError = (error: unknown): { error: unknown } => ({ error: error ?? new Error('Home') });

  override state: { error?: unknown } = {};
  private isSecondTry = false;

  override componentDidCatch(error: unknown): void {
    clearCachedHome(this.props.zdid);
    if (this.isSecondTry) throw error;
    this.isSecondTry = true;
    this.setState({ error: undefined });
  }

  override render(): ReactNode {
    return this.state.error === undefined ? this.props.children : null;
  }
}
