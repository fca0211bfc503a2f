// Prints the app's speed beside its yardsticks, all measured in this run; fails when one isn't kept.
import { install } from './lib/install.mjs';

install();
const { buildWeb, exportWeb, folder: app } = await import('./lib/webBuild.mjs');
const { firstLoad } = await import('./bench/firstLoad.mjs');
const { firstPaint } = await import('./bench/firstPaint.mjs');
const { homeFeed } = await import('./bench/homeFeed.mjs');
const { tapToGoods } = await import('./bench/tapToGoods.mjs');
const { storeWrites } = await import('./bench/storeWrites.mjs');

const figures = { firstLoad, firstPaint, storeWrites, homeFeed, tapToGoods };
const chosen = process.argv.slice(2);

const yardstick = 'dist/yardstick';
buildWeb();
console.log('Building the yardsticks …\n');
exportWeb(yardstick, 'scripts/bench/yardstick');

let areKept = true;
for (const [name, measure] of Object.entries(figures)) {
  if (chosen.length > 0 && !chosen.includes(name)) continue;
  for (const { what, figure, beside, isKept } of await measure({ app, yardstick })) {
    console.log(`${isKept ? '✓' : '✗'} ${what}: ${figure} (${beside})`);
    areKept &&= isKept;
  }
}
process.exit(areKept ? 0 : 1);
