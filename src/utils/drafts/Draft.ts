import { Navigator } from '../../framework/navigation/Navigator';
import type { RouteName } from '../../framework/navigation/routeNames';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { userId } from '../user/forThisUser';
import { isSignedIn } from '../user/isSignedIn';

/** By form, as texts. */
const ownDrafts = (): Record<string, string> => {
  const drafts = Store.get(STATEKEYS.TEMP_DRAFTS);
  return drafts && drafts.userId === userId() ? drafts.forms : {};
};

/**
 * What the signed-in user has written in a form. The phone keeps it, because Android may end the app while they look
 * for pictures or answer a call. It is gone once the form is sent or left, or somebody else signs in. It lies in plain
 * storage: no papers and no passwords.
 */
export class Draft<Content extends object> {
  private isOver = false;

  /** `form` tells it from all others, also from the same form about something else. */
  constructor(readonly form: string) {}

  read(): Content | undefined {
    const text = ownDrafts()[this.form];
    return text === undefined ? undefined : (JSON.parse(text) as Content);
  }

  /** Nothing for a form in which nothing was written. */
  write(content: Content | undefined): void {
    const user = userId();
    if (this.isOver || !user) return;
    const { [this.form]: former, ...others } = ownDrafts();
    const text = content && JSON.stringify(content);
    if (text === former) return;
    const forms = text === undefined ? others : { ...others, [this.form]: text };
    Store.update(STATEKEYS.TEMP_DRAFTS, { userId: user, forms });
  }

  /** The form was sent or thrown away. */
  remove(): void {
    this.write(undefined);
    this.isOver = true;
  }

  /**
   * For the end of the form's screen. Whoever has gone back has thrown the form away. Nobody has where Android ends the
   * screens, which then still lie in the stack, or where an ended login led away from them.
   */
  removeIfLeft(route: RouteName): void {
    const { routes } = Navigator.getNavigationState();
    if (routes && routes.every(({ name }) => name !== route) && isSignedIn()) this.remove();
  }
}

/** Those of the user before are nobody else's. */
export const removeDraftsOfOthers = (id?: number): void => {
  const drafts = Store.get(STATEKEYS.TEMP_DRAFTS);
  if (drafts && drafts.userId !== id) Store.update(STATEKEYS.TEMP_DRAFTS, undefined);
};
