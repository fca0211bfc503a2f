/** The address of a sandbox that runs beside the app; `port` is empty when the app's own server simulates it. */
export type SandboxAddress = (port: string) => string;
