import { loadTypeScript } from './loadTypeScript.mjs';

/** The sandbox's own code, ready to run: `const { Sandbox, serve } = await loadSandbox()`. */
export const loadSandbox = () => loadTypeScript('sandbox/main.ts');

/** Creates a sandbox with the scenario in SCENARIO, and a function that serves it on a port. */
export const startSandboxServer = async () => {
  const { Sandbox, serve } = await loadSandbox();
  try {
    const sandbox = new Sandbox({ scenario: process.env.SCENARIO });
    return { serve: (port, appFolder) => serve(sandbox, Number(port), appFolder) };
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
};

/** Controls the sandbox at this address. */
export const createControl = (address) =>
  `Sandbox controls: ${address}/control, for example\n  curl -d '{"name":"slow"}' ${address}/control/scenario`;
