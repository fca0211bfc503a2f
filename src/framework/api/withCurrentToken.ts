import { Request } from '../session/Request';
import type { ApiRequest } from './ApiRequest';

/** Some calls name their user also by a parameter or a cookie. When the token has been renewed, the new one counts there. */
export const withCurrentToken = (request: ApiRequest, formerToken?: string | null): ApiRequest => {
  const jwt = Request.iSession?.jwt ?? undefined;
  if (!formerToken || request.isSkipAuth || jwt === formerToken) return request;
  const replace = <Given extends object>(given?: Given): Given | undefined => {
    const [name] = Object.entries(given ?? {}).find(([, value]) => value === formerToken) ?? [];
    return given && name ? { ...given, [name]: jwt } : given;
  };
  const { query, data, cookies } = request;
  return { ...request, query: replace(query), data: replace(data), cookies: replace(cookies) };
};
