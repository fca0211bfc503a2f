import { apiParser, shouldRedirectToGateway } from '../framework/api/actionName';
import { startClient } from '../framework/api/fakeGateway';
import type { ApiMapEntry } from '../framework/api/table/entry';
import { Store } from '../framework/store/Store';

const callOf = ({ url }: ApiMapEntry): string =>
  shouldRedirectToGateway(url) ? apiParser(url) : `/base${url.replace(/\?.*/, '')}`;

/** For tests: a signed-in user, a Store with the given state, and a platform that answers as the test tells it. */
export const startPlatform = async (state: Record<string, unknown>, token = 'user') => {
  const { gateway, session } = await startClient({ token });
  gateway.userTokens.add(token);
  new Store({ state });
  return {
    session,
    /** How often a call was made. */
    countOf: (entry: ApiMapEntry): number => gateway.calls.filter((call) => call === callOf(entry)).length,
    /** Answers a call from now on; what the answer throws, a text, comes as the platform's refusal. */
    answer<Params, Data>(
      entry: ApiMapEntry<Params, Data>,
      reply: (params: Record<keyof Params, unknown>) => Data | Promise<Data>,
    ): void {
      gateway.answers[callOf(entry)] = async ({ query, body }) => {
        try {
          const data = await reply({ ...query, ...body } as Record<keyof Params, unknown>);
          return new Response(JSON.stringify({ code: 0, data }));
        } catch (msg) {
          return new Response(JSON.stringify({ code: 90000, msg }));
        }
      };
    },
  };
};
