// Serves a sandbox in a separate process, on the given port.
import { startSandboxServer } from './sandbox.mjs';

// Ends together with the command that started it.
process.on('disconnect', () => process.exit());
const { serve } = await startSandboxServer();
await serve(process.argv[2]);
process.send('ready');
