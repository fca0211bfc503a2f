import type { ApiMap } from '@/framework/api/apiMap';
import type { ApiMapEntry } from '@/framework/api/table/entry';
import type { Account } from '../world/accounts';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';

/** The caller of an action: the signed-in user, if any, and the phone. */
export interface Caller {
  user?: Account;
  token?: string;
  /** The install id. */
  device: string;
  /** The request has a body. */
  hasBody: boolean;
  /** The header "Api-Version": some answers change their shape with it. */
  apiVersion: string;
  /** Runs another action for the same caller: "POST Tavo.goodsv2.list". */
  call: (address: string, params: Record<string, unknown>) => Promise<{ code: number; msg: string; data?: unknown }>;
}

/** Query parameters arrive as strings; the app leaves out those that are empty, 0 or false. */
export type Received<Params, Method> = Method extends 'GET' | 'DELETE' ? { [Name in keyof Params]?: string } : Params;

type Answer<Entry> =
  Entry extends ApiMapEntry<infer Params, infer Data, infer Method>
    ? (world: World, params: Received<Params, Method>, caller: Caller) => Data | Promise<Data>
    : never;

/** The answers of one namespace, typed by the same API table as the app's calls. */
export type Answers<Namespace extends keyof ApiMap> = {
  [Name in keyof ApiMap[Namespace]]?: Answer<ApiMap[Namespace][Name]>;
};

/** For calls that only a signed-in user may make. */
export const signedIn = (caller: Caller): Account => {
  return caller.user ?? refuse('请先登录', 90401);
};
