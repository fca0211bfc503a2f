import { Component } from 'react';
import { afterInteractions } from './afterInteractions';

/** Some fields of the state; a false value stands for no update at all. */
type Update<State, Key extends keyof State> = Pick<State, Key> | null | undefined | false;

/**
 * Base of components that write the result of slow work into their state: once the view is gone, the setters do
 * nothing. A subclass with its own `componentWillUnmount` calls this one's, or `setUnmount`.
 */
export class SafeStateComp<Props = object, State = object> extends Component<Props, State> {
  unmount = false;

  override componentWillUnmount(): void {
    this.setUnmount();
  }

  setUnmount = (): void => {
    this.unmount = true;
  };

  setStateSafely = <Key extends keyof State>(update: Update<State, Key>, callback?: () => void): void => {
    if (!this.unmount && update) this.setState(update, callback);
  };

  /** Fulfils once the update can be seen, or at once when there is none. True says only that the step is over. */
  setStateSafelySync = <Key extends keyof State>(update: Update<State, Key>, callback?: () => void): Promise<true> =>
    new Promise((resolve) => {
      if (this.unmount || !update) return resolve(true);
      this.setState(update, () => {
        callback?.();
        resolve(true);
      });
    });

  setStateSafelySyncTimeout = async <Key extends keyof State>(
    update: Update<State, Key>,
    delay: number,
  ): Promise<true> => {
    await new Promise((resolve) => setTimeout(resolve, delay));
    return this.setStateSafelySync(update);
  };

  setStateSafelySyncAfterInteraction = async <Key extends keyof State>(update: Update<State, Key>): Promise<true> => {
    await afterInteractions();
    return this.setStateSafelySync(update);
  };
}
