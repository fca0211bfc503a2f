import { apiParser, shouldRedirectToGateway } from '@/framework/api/actionName';
import { apiMap, type ApiMap } from '@/framework/api/apiMap';
import type { ApiMapEntry } from '@/framework/api/table/entry';
import type { Answers, Caller } from '../answers/answer';
import * as namespaces from '../answers';
import type { World } from '../world/World';

export type AnyAnswer = (world: World, params: Record<string, unknown>, caller: Caller) => unknown;

export interface Route {
  /** "site.getSiteList" */
  name: string;
  answer?: AnyAnswer;
}

/** Everything that the sandbox can answer. */
export const answers: { [Namespace in keyof ApiMap]?: Answers<Namespace> } = namespaces;

const answerOf = (namespace: string, method: string): AnyAnswer | undefined => {
  const methods = answers[namespace as keyof ApiMap] as Record<string, AnyAnswer | undefined> | undefined;
  return methods?.[method];
};

/** "GET Tavo.api.site.list" for the gateway, "GET seller/api/shop/list" for the plain hosts. */
export const addressOf = ({ url, method }: ApiMapEntry): string => {
  if (shouldRedirectToGateway(url)) return `${method} ${apiParser(url)}`;
  const [path = '', service = ''] = url.split('?host=');
  return `${method} ${service}${path}`;
};

const entries = Object.entries(apiMap).flatMap(([namespace, methods]) =>
  Object.entries(methods as Record<string, ApiMapEntry>).map(([method, entry]): [string, Route] => [
    addressOf(entry),
    { name: `${namespace}.${method}`, answer: answerOf(namespace, method) },
  ]),
);

// Two entries of the API table may have the same action: the one with an answer is used.
const routes = new Map(
  entries.sort(([, one], [, other]) => Number(Boolean(one.answer)) - Number(Boolean(other.answer))),
);

/** The names of all calls, as faults refer to them: action or path. */
export const callNames: readonly string[] = [
  '/v5/tool/now',
  '/v5/gettoken',
  '/api/file/upload',
  // Other firms' services.
  ...['login', 'resume', 'logout', 'conversations', 'send', 'read', 'delete'].map((name) => `chat.${name}`),
  'kdniao/api/EOrderService',
  ...new Set([...routes.keys()].map((address) => address.replace(/^\w+ (?=\w+\/)/, '/').replace(/^\w+ /, ''))),
];

export const findRoute = (address: string): Route | undefined => routes.get(address);
