import { loadTypeScript } from './loadTypeScript.mjs';

/** The sandbox's own code, ready to run: `const { Sandbox, serve } = await loadSandbox()`. */
export const loadSandbox = () => loadTypeScript('sandbox/main.ts');

/** A sandbox that begins as SCENARIO says, and the way to open it to others. */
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

/** How to move the sandbox at this address from outside. */
export const createControl = (address) =>
  `Sandbox controls: ${address}/control, for example\n  curl -d '{"name":"slow"}' ${address}/control/scenario`;
