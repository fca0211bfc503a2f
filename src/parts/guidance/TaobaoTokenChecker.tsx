import { Component } from 'react';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** The dialog's code isn't needed at the start. */
const check = async (): Promise<boolean> => (await import('./checkTaobaoToken')).checkTaobaoToken();

/** Renders nothing: checks the clipboard each time the app comes back from the background. */
@Store.connect(STATEKEYS.APP_STATE)
export default class TaobaoTokenChecker extends Component {
  private last = Store.get(STATEKEYS.APP_STATE);

  override componentDidUpdate(): void {
    const state = Store.get(STATEKEYS.APP_STATE);
    if (state === 'active' && this.last === 'background') void check();
    this.last = state;
  }

  override render() {
    return null;
  }
}
