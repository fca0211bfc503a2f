import { Component } from 'react';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { checkTaobaoToken } from './checkTaobaoToken';

/** Draws nothing: looks into the clipboard each time the app comes back from the background. */
@Store.connect(STATEKEYS.APP_STATE)
export default class TaobaoTokenChecker extends Component {
  private last = Store.get(STATEKEYS.APP_STATE);

  override componentDidUpdate(): void {
    const state = Store.get(STATEKEYS.APP_STATE);
    if (state === 'active' && this.last === 'background') void checkTaobaoToken();
    this.last = state;
  }

  override render() {
    return null;
  }
}
