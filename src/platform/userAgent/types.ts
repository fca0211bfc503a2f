/** The user agent of the phone's web view. */
export type GetUserAgent = () => Promise<string>;
