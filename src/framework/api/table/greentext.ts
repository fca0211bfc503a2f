import { post, type NoParams } from './entry';

/** Replacement of sensitive words. */
export const greentext = {
  replaceSensitiveText: post<NoParams, unknown>('/sensitive/replace?host=greentext', 5271),
};
