import { mkdirSync, rmSync, statSync } from 'node:fs';
import { asText, exportPhone } from '../lib/phoneBuild.mjs';
import { exampleSettings } from '../lib/exampleSettings.mjs';
import { startApp } from '../phone/device/startApp.mjs';
import { prepareRun } from '../phone/hermes/hermes.mjs';
import { Sandbox } from '../phone/sandbox.mjs';
import { median } from './server.mjs';

const ROUNDS = 15;
/** In multiples of the empty app's processor time. */
const LIMIT = 2;
/** In MB. Wide: it shows what was taken in by accident. */
const SIZE_LIMIT = 8;
/** Milliseconds for an answer on a fast and on a slow connection. */
const [GOOD, SLOW] = [100, 1100];

const FOLDER = 'dist/phones';

const build = (name, project) => {
  const { bundle, fault } = exportPhone('android', `${FOLDER}/${name}`, exampleSettings, { project, flags: asText });
  if (!bundle) throw new Error(fault);
  return bundle;
};

/** The storage of a phone whose first start was long ago, so that its advert isn't shown again. */
const startFirst = async (bundle, sandbox) => {
  const kept = { stored: { 'state/temp': 'notice\t{"privacy":{"accept":true}}\n' }, secured: {} };
  const app = await startApp(bundle, { sandbox, ...kept });
  await app.pass(7000);
  app.close();
  kept.stored['state/index'] = kept.stored['state/index'].replace(/^(start_kept.*"time":)\d+/m, '$10');
  return kept;
};

const copyOf = ({ stored, secured }) => ({ stored: { ...stored }, secured: { ...secured } });

/** Removes the cached goods, so that the visible ones have been loaded from the network. */
const withoutGoods = ({ stored, secured }) => ({
  stored: { ...stored, 'state/index': stored['state/index'].replace(/^home_kept.*\n/m, '') },
  secured,
});

/** The number of successive requests before the text is visible. */
const countAnswers = async (bundle, awaited, kept, sandbox) => {
  const times = [];
  for (const answerTime of [GOOD, SLOW]) {
    const app = await startApp(bundle, { sandbox, ...copyOf(kept), awaited, answerTime });
    times.push(app.now());
    app.close();
  }
  return Math.round((times[1] - times[0]) / (SLOW - GOOD));
};

/** Android's release build from the tap on the icon, for a returning user. */
export const phoneStart = async () => {
  rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER, { recursive: true });
  const [own, empty] = [build('own', '.'), build('empty', 'scripts/bench/yardstick')];
  const sandbox = new Sandbox({ scenario: 'buyer' });
  const kept = await startFirst(own, sandbox);
  const beforeTabs = await countAnswers(own, '首页', kept, sandbox);
  const beforeGoods = await countAnswers(own, '¥', withoutGoods(kept), sandbox);

  const runs = [prepareRun(own, '首页', kept), prepareRun(empty, 'One', kept)];
  const works = Array.from({ length: ROUNDS }, () => runs.map((run) => run()));
  const [ownWork, emptyWork] = runs.map((_run, index) => median(works.map((work) => work[index])));
  const size = statSync(own).size / 1e6;
  return [
    {
      what: 'Phone: work until the tabs stand',
      figure: `${(ownWork / emptyWork).toFixed(2)} times that of an empty app`,
      beside: `at most ${LIMIT}; ${ownWork.toFixed(0)} and ${emptyWork.toFixed(0)} ms here`,
      isKept: ownWork <= LIMIT * emptyWork,
    },
    {
      what: 'Phone: answers awaited at a second start',
      figure: `${beforeTabs} before the tabs, ${beforeGoods} before fresh goods`,
      beside: 'at most 0 and 1',
      isKept: beforeTabs === 0 && beforeGoods <= 1,
    },
    {
      what: 'Phone: code',
      figure: `${size.toFixed(2)} MB`,
      beside: `at most ${SIZE_LIMIT} MB`,
      isKept: size <= SIZE_LIMIT,
    },
  ];
};
