import type { HasLists, Lists } from '../lists/Lists';

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** One call of the platform. `Params` and `Data` serve the client, the sandbox and the tests alike. */
export interface ApiMapEntry<Params = unknown, Data = unknown, Method extends HttpMethod = HttpMethod> {
  readonly url: string;
  readonly method: Method;
  readonly interfaceId: number;
  /** The lists of the answer. */
  readonly lists?: unknown;
  /** Where ids stand in the parameters that the call wants as texts: see `writeTextIds`. */
  readonly textIds?: readonly string[];
  /** For the compiler only: never set. */
  readonly types?: { params: Params; data: Data };
}

/** A call that takes no parameters. */
export type NoParams = Record<string, never>;

/** What a call answers that only reports success. */
export type NoData = unknown;

const entry =
  <Method extends HttpMethod>(method: Method) =>
  <Params, Data>(
    url: string,
    interfaceId: number,
    ...[lists]: HasLists<Data> extends true ? [lists: Lists<Data>] : []
  ): ApiMapEntry<Params, Data, Method> => ({ url, method, interfaceId, lists });

export const get = entry('GET');
export const post = entry('POST');
export const put = entry('PUT');

/** For calls that want these ids as texts. */
export const withTextIds = <Entry extends ApiMapEntry>(textIds: string, entry: Entry): Entry => ({
  ...entry,
  textIds: textIds.split(' '),
});
