import { beforeEach, expect, it } from 'vitest';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { requestFollow } from './requestFollow';

beforeEach(() => {
  new Store({ state: { user: { info: { id: 1 } } } });
});

/** One thing to follow, on a phone and on a server that answers when told. */
const createScene = () => {
  const scene = {
    shown: false,
    held: false,
    sent: [] as boolean[],
    answer: (_isFine: boolean): Promise<void> => Promise.resolve(),
  };
  const press = (): Promise<boolean> =>
    requestFollow({
      name: 'goods 1',
      isFollowed: !scene.shown,
      wasFollowed: scene.shown,
      show: (isFollowed) => (scene.shown = isFollowed),
      send: (isFollowed) => {
        scene.sent.push(isFollowed);
        return new Promise<void>((resolve, reject) => {
          scene.answer = async (isFine) => {
            if (isFine) scene.held = isFollowed;
            if (isFine) resolve();
            else reject(new Error('refused'));
            await new Promise((later) => setTimeout(later));
          };
        });
      },
    });
  return { scene, press };
};

it.each([
  { presses: 1, shown: true, sent: [true] },
  // The press was taken back before the first answer came: the server is told so.
  { presses: 2, shown: false, sent: [true, false] },
  { presses: 3, shown: true, sent: [true] },
  { presses: 8, shown: false, sent: [true, false] },
])('after $presses quick presses phone and server agree', async ({ presses, shown, sent }) => {
  const { scene, press } = createScene();
  const results = Array.from({ length: presses }, press);
  expect(scene.shown).toBe(shown);
  for (const _ of sent) await scene.answer(true);
  expect(await Promise.all(results)).toEqual(results.map(() => shown));
  expect(scene).toMatchObject({ shown, held: shown, sent });
});

it('puts back what the server refuses, unless it was taken back already', async () => {
  const { scene, press } = createScene();
  const refused = press().catch((error: Error) => error.message);
  await scene.answer(false);
  expect([await refused, scene.shown]).toEqual(['refused', false]);

  const twice = [press(), press()];
  await scene.answer(false);
  expect([await Promise.all(twice), scene.shown, scene.sent]).toEqual([[false, false], false, [true, true]]);
});

it("doesn't write an answer into the next user's follows", async () => {
  const { scene, press } = createScene();
  const pressed = press();
  Store.update(STATEKEYS.USER_INFO, { id: 2 });
  scene.shown = false;
  await scene.answer(true);
  await pressed;
  expect(scene.shown).toBe(false);
});
