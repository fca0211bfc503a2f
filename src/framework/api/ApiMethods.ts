import type { ApiCallOptions } from './ApiCallOptions';
import type { ApiMap } from './apiMap';
import type { ApiResponse } from './ApiResponse';
import type { ApiMapEntry } from './table/entry';

/** With `isThrowError: false` a failed call returns undefined. */
export type Answer<Data, Throws extends boolean> = Promise<
  ApiResponse<Data> | (Throws extends false ? undefined : never)
>;

/** The parameters may be left out where none of them is required. */
export type ApiMethod<Params, Data> = {} extends Params
  ? <Throws extends boolean = true>(params?: Params, options?: ApiCallOptions<Throws>) => Answer<Data, Throws>
  : <Throws extends boolean = true>(params: Params, options?: ApiCallOptions<Throws>) => Answer<Data, Throws>;

type MethodOf<Entry> = Entry extends ApiMapEntry<infer Params, infer Data> ? ApiMethod<Params, Data> : never;

/** One method for each entry of the table. */
export type ApiMethods = {
  readonly [Namespace in keyof ApiMap]: {
    readonly [Name in keyof ApiMap[Namespace]]: MethodOf<ApiMap[Namespace][Name]>;
  };
};
