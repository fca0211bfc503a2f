/** How the phone's web view names itself to the pages it opens. */
export type GetUserAgent = () => Promise<string>;
