import { Navigator } from '../../framework/navigation/Navigator';
import type { RouteName } from '../../framework/navigation/routeNames';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { userId } from '../user/forThisUser';
import { isSignedIn } from '../user/isSignedIn';

/** The user's drafts by form, as JSON texts. */
const ownDrafts = (): Record<string, string> => {
  const drafts = Store.get(STATEKEYS.TEMP_DRAFTS);
  return drafts && drafts.userId === userId() ? drafts.forms : {};
};

/**
 * What the signed-in user has entered into a form. It is stored, because Android may end the app while they choose
 * pictures or answer a call. It is removed when the form is sent or closed, or another user signs in. The storage isn't
 * encrypted: no identity documents or passwords.
 */
export class Draft<Content extends object> {
  private isOver = false;

  /** `form` identifies the draft: the same form for another record needs another name. */
  constructor(readonly form: string) {}

  read(): Content | undefined {
    const text = ownDrafts()[this.form];
    return text === undefined ? undefined : (JSON.parse(text) as Content);
  }

  /** Undefined for an empty form. */
  write(content: Content | undefined): void {
    const user = userId();
    if (this.isOver || !user) return;
    const { [this.form]: former, ...others } = ownDrafts();
    const text = content && JSON.stringify(content);
    if (text === former) return;
    const forms = text === undefined ? others : { ...others, [this.form]: text };
    Store.update(STATEKEYS.TEMP_DRAFTS, { userId: user, forms });
  }

  /** For a form that was sent or discarded. Later calls of `write` do nothing. */
  remove(): void {
    this.write(undefined);
    this.isOver = true;
  }

  /**
   * Call it when the form's screen unmounts. Removes the draft if the user has gone back from the form, but not if
   * Android has ended the app, when the screen is still in the stack, or if the login has expired.
   */
  removeIfLeft(route: RouteName): void {
    const { routes } = Navigator.getNavigationState();
    if (routes && routes.every(({ name }) => name !== route) && isSignedIn()) this.remove();
  }
}

/** Removes the drafts of any user but this one. */
export const removeDraftsOfOthers = (id?: number): void => {
  const drafts = Store.get(STATEKEYS.TEMP_DRAFTS);
  if (drafts && drafts.userId !== id) Store.update(STATEKEYS.TEMP_DRAFTS, undefined);
};
