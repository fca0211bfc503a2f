// Serves the built app with a fresh sandbox on one port. WEB_PORT chooses the port, SCENARIO the beginning.
import { install } from './lib/install.mjs';

install();
const { buildWeb, folder } = await import('./lib/webBuild.mjs');
const { loadSandbox } = await import('./lib/sandbox.mjs');

buildWeb();
const { Sandbox, serve } = await loadSandbox();
const server = await serve(
  new Sandbox({ scenario: process.env.SCENARIO }),
  Number(process.env.WEB_PORT ?? 8790),
  folder,
);
console.log(`Ready: http://localhost:${server.address().port}`);
