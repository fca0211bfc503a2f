import type { Sandbox } from './Sandbox';
import { liveOrderExample, steerLive } from './world/live/steer';
import { findPost } from './world/posts/posts';
import { finishReview } from './world/posts/reviews';
import { beginScenario } from './scenarios';
import { userRecord } from './answers/userRecord';
import { BadRequest, readJson, type WireRequest } from './wire/message';
import { callNames } from './wire/routes';
import { addFault, clearFaults, faultExample, type Fault } from './world/faults';
import { findStall } from './world/stalls/stalls';
import { orderAt } from './world/trade/stories/stallOrders';
import { startState, isStateKey, stateKeyNames, userAtStart } from './world/startState';

interface Command {
  /** The parameters, each with an example; without this any are accepted. */
  takes?: Record<string, unknown>;
  run: (sandbox: Sandbox, given: Record<string, unknown>) => unknown;
}

/**
 * Controls the sandbox from outside, for tests and for manual use: `curl -d '{"scenario":"slow"}'
 * <sandbox>/control/reset`.
 */
const commands: Record<string, Command> = {
  /** A new world, with the scenario and seed given. */
  reset: { takes: { scenario: 'slow', seed: 1 }, run: (sandbox, given) => sandbox.reset(given) },
  /** Adds a scenario to the world as it is. */
  scenario: { takes: { name: 'slow' }, run: (sandbox, { name }) => beginScenario(sandbox.world, String(name)) },
  clock: { takes: { seconds: 60 }, run: (sandbox, { seconds }) => sandbox.world.clock.advance(Number(seconds)) },
  fault: {
    takes: faultExample,
    run: (sandbox, given) => {
      const { on = '' } = given as Fault;
      if (!callNames.some((name) => name.includes(on)))
        throw new BadRequest(`No call "${on}"; there are ${callNames.join(', ')}`);
      addFault(sandbox.world, given);
    },
  },
  /** A customer orders some goods of a stall and pays, so that its owner has something to prepare. */
  order: {
    takes: { stall: 42023, goods: 2, pieces: 3 },
    run: ({ world }, { stall: sid = 42023, goods = 1, pieces = 1 }) => {
      const stall = findStall(world, String(sid));
      const order = stall && orderAt(world, stall, Number(goods), Number(pieces));
      if (!order) throw new BadRequest(`Nothing can be ordered at stall "${String(sid)}"`);
      return { order: order.id };
    },
  },
  /** The initial state of apps, by the keys of their Store: `{"user.selected_role":"shop"}`. */
  state: {
    run: ({ world }, given) => {
      const unknown = Object.keys(given).find((key) => !isStateKey(key));
      if (unknown) throw new BadRequest(`No state "${unknown}"; there are ${stateKeyNames.join(', ')}`);
      const { state } = Object.assign(startState(world), { state: { ...startState(world).state, ...given } });
      const user = userAtStart(world);
      return { state, user: user && { ...userRecord(user.account), token: user.token } };
    },
  },
  /** What happens in a live room; its viewers see it at once. */
  live: { takes: liveOrderExample, run: ({ world }, given) => steerLive(world, given) },
  /** Ends the review of a post. With a reason, which may refer to one of its pictures, the post is refused. */
  review: {
    takes: { post: 5000001, reason: '图片模糊', picture: 1 },
    run: ({ world }, { post: id, reason, picture }) => {
      const post = findPost(world, Number(id));
      if (!post) throw new BadRequest(`No post ${String(id)}`);
      const about = post.pictures[Number(picture) - 1] ?? '';
      finishReview(world, post, reason ? [{ picture: about, reason: String(reason) }] : []);
    },
  },
  heal: { takes: {}, run: (sandbox) => clearFaults(sandbox.world) },
  calls: { takes: {}, run: (sandbox) => sandbox.calls },
};

export const control = (sandbox: Sandbox, request: WireRequest): unknown => {
  const name = request.url.pathname.split('/')[2] ?? '';
  const command = Object.hasOwn(commands, name) ? commands[name] : undefined;
  if (!command) throw new BadRequest(`No command "${name}"; there are ${Object.keys(commands).join(', ')}`);
  const given = readJson(request);
  const { takes = given } = command;
  const unknown = Object.keys(given).find((field) => !Object.hasOwn(takes, field));
  if (unknown) throw new BadRequest(`"${name}" takes no "${unknown}"; for example ${JSON.stringify(takes)}`);
  return { data: command.run(sandbox, given) ?? null };
};
