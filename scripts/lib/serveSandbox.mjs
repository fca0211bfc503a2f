// A sandbox in a process of its own, on the port that is named.
import { startSandboxServer } from './sandbox.mjs';

// It never outlives the command that started it.
process.on('disconnect', () => process.exit());
const { serve } = await startSandboxServer();
await serve(process.argv[2]);
process.send('ready');
