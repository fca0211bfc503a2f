/** Where a sandbox that runs beside the app can be reached; `port` is empty when the app's own server plays it. */
export type SandboxAddress = (port: string) => string;
