import type { World } from '../world/World';
import { jsonResponse, readJson, type WireRequest, type WireResponse } from './message';
import { callerOf, reply } from './reply';

/** The services outside the gateway: real paths, the user token bare in `Authorization`. */
export const plainHost = async (world: World, request: WireRequest): Promise<WireResponse> => {
  const { _tid: tid, ...query } = Object.fromEntries(request.url.searchParams);
  const { _tid = tid, ...body } = readJson(request);
  const caller = callerOf(world, request, request.headers.authorization, String(_tid ?? ''));
  const address = `${request.method} ${request.url.pathname.slice(1)}`;
  return jsonResponse(await reply(world, address, { ...query, ...body }, caller));
};
