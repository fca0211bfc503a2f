import type { Caller, Received } from '../../sandbox/answers/answer';
import { Sandbox, type SandboxOptions } from '../../sandbox/Sandbox';
import type { WireRequest, WireResponse } from '../../sandbox/wire/message';
import { givenAnswers } from '../../sandbox/wire/reply';
import { addressOf, type AnyAnswer } from '../../sandbox/wire/routes';
import * as world from '../../sandbox/world/refuse';
import type { ApiMapEntry, HttpMethod } from '@/framework/api/table/entry';

type Reply<Params, Data, Method> = (params: Received<Params, Method>, caller: Caller) => Data | Promise<Data>;

/** For `TestSandbox.answer`: the platform says no. */
export const refuse =
  (...given: Parameters<typeof world.refuse>) =>
  (): never =>
    world.refuse(...given);

/** The sandbox, with what tests need besides: other answers, and a look at what was asked. */
export class TestSandbox extends Sandbox {
  /** All that the app has sent, in order. */
  requests: WireRequest[] = [];

  override reset(options?: SandboxOptions): void {
    this.requests = [];
    super.reset(options);
  }

  override handle(request: WireRequest): Promise<WireResponse> {
    this.requests.push(request);
    return super.handle(request);
  }

  /** Answers a call in another way until the end of the test. */
  answer<Params, Data, Method extends HttpMethod>(
    entry: ApiMapEntry<Params, Data, Method>,
    reply: Reply<Params, NoInfer<Data>, Method>,
  ): void {
    const answer: AnyAnswer = (_world, params, caller) => reply(params as Received<Params, Method>, caller);
    givenAnswers(this.world).set(addressOf(entry), answer);
  }

  /** How often a call was made. */
  countOf(entry: ApiMapEntry): number {
    const [, name = ''] = addressOf(entry).split(' ');
    return this.calls.filter((call) => call === name || call === `/${name}`).length;
  }
}
