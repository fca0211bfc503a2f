import { mkdirSync, rmSync, statSync } from 'node:fs';
import { exportPhone } from '../lib/exportPhone.mjs';
import { prepareRun } from '../lib/phone/hermes.mjs';
import { loadSandbox } from '../lib/sandbox.mjs';
import { someSettings } from '../lib/someSettings.mjs';
import { startPhone } from '../lib/startPhone.mjs';
import { median } from './server.mjs';

const ROUNDS = 15;
/** Times the work of the empty app. */
const LIMIT = 2;
const SIZE_LIMIT = 5.15;
/** Milliseconds that an answer takes, on a good line and on a slow one. */
const [GOOD, SLOW] = [100, 1100];

const FOLDER = 'dist/phones';

const build = (name, project) => {
  const { bundle, fault } = exportPhone('android', `${FOLDER}/${name}`, someSettings, { project, isText: true });
  if (!bundle) throw new Error(fault);
  return bundle;
};

/** Answers a phone's requests in this very process. */
const connect = async () => {
  const { Sandbox } = await loadSandbox();
  const sandbox = new Sandbox({ scenario: 'buyer' });
  return async ({ method, url, headers, body = '' }) => {
    const {
      status,
      headers: given,
      body: answer,
    } = await sandbox.handle({
      method,
      url: new URL(url),
      headers: Object.fromEntries(headers.map(([name, value]) => [name.toLowerCase(), value])),
      body: Buffer.from(body),
    });
    return { status, headers: given, text: String(answer) };
  };
};

/** What a phone keeps of a first start that was long ago: its advert isn't shown again. */
const startFirst = async (bundle, send) => {
  const kept = { stored: { 'state/temp': 'notice\t{"privacy":{"accept":true}}\n' }, secured: {} };
  await startPhone(bundle, () => false, { ...kept, send, until: 15_000 });
  kept.stored['state/index'] = kept.stored['state/index'].replace(/^(start_kept.*"time":)\d+/m, '$10');
  return kept;
};

const copyOf = ({ stored, secured }) => ({ stored: { ...stored }, secured: { ...secured } });

/** Without the goods of the last time: those that are seen have come over the line. */
const withoutGoods = ({ stored, secured }) => ({
  stored: { ...stored, 'state/index': stored['state/index'].replace(/^home_kept.*\n/m, '') },
  secured,
});

/** How many answers are awaited one after the other before the text is seen. */
const countAnswers = async (bundle, text, kept, send) => {
  const times = [];
  for (const answer of [GOOD, SLOW]) {
    const { isSeen, clock } = await startPhone(bundle, (seen) => seen.includes(text), {
      ...copyOf(kept),
      send,
      waits: { answer },
    });
    if (!isSeen) throw new Error(`The phone never shows "${text}"`);
    times.push(clock);
  }
  return Math.round((times[1] - times[0]) / (SLOW - GOOD));
};

/** Android's release build from the tap on the icon, for somebody who has used the app before. */
export const phoneStart = async () => {
  rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER, { recursive: true });
  const [own, empty] = [build('own', '.'), build('empty', 'scripts/bench/yardstick')];
  const send = await connect();
  const kept = await startFirst(own, send);
  const beforeTabs = await countAnswers(own, '首页', kept, send);
  const beforeGoods = await countAnswers(own, '¥', withoutGoods(kept), send);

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
