import type { Account } from '../../../../sandbox/world/accounts';
import type { World } from '../../../../sandbox/world/World';
import type { RouteName } from '@/framework/navigation/routeNames';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import type { answersFor } from '../answersFor';

/** Whose things are looked for, and what the platform answers them. */
export interface Finder {
  world: World;
  user: Account;
  ask: ReturnType<typeof answersFor>;
}

/** What a screen is opened with, without its callbacks: nobody gets so far. */
type Plain<Params> = Params extends object
  ? {
      [
        Name in keyof Params as Params[Name] extends ((...given: never) => unknown) | undefined ? never : Name
      ]: Params[Name];
    }
  : Params;

/** Some screens can only be reached by what another one shows. */
export interface WayIn {
  from: RouteName;
  /** The end of what it bears. */
  tap: string;
}

/** Some channels are only there for one city. */
export interface InCity {
  city: string;
}

type Opening<Name extends RouteName> = Plain<ParamsOf<Name>> | WayIn | InCity;

type NeedsParams<Name extends RouteName> =
  ParamsOf<Name> extends undefined ? false : {} extends ParamsOf<Name> ? false : true;

/** The compiler asks for every screen of an area that can't be opened without parameters. */
export type AreaOpenings<Name extends RouteName = RouteName> = {
  [One in Name as NeedsParams<One> extends true ? One : never]: Opening<One>;
} & {
  [One in Name]?: Opening<One>;
};

export const defined = <Found>(found: Found | undefined): Found => {
  if (found === undefined) throw new Error('The sandbox has nothing of this kind any more');
  return found;
};

/** A goods of the sandbox, and its stall. */
export const GOODS = 4200112;
export const STALL = 42005;
