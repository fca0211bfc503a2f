/** The cookies that the app shares with its web views. */
export interface CookieStore {
  /**
   * Sets a cookie for every page of an origin, such as "https://www.example.com". With a domain, ".example.com", all
   * sites below that get it too.
   */
  set: (origin: string, name: string, value: string, domain?: string) => Promise<void>;
  clearAll: () => Promise<void>;
}
