import { FILES } from '../../lib/exampleHosts.mjs';
import { createChatSession, inOwnAddresses } from '../sandbox.mjs';

/** Milliseconds from the login until the SDK has fetched the chats. */
const SYNC_TIME = 900;
const NOT_READY = 2999;
const EVENTS = { messages: 'onMessageReceived', conversations: 'onConversationListUpdated' };

const withAddresses = (data) => data && JSON.parse(inOwnAddresses(JSON.stringify(data), FILES));

/** The chat service's SDK is no native module but JavaScript of the bundle: here `ChatService` takes its place. */
export const withChatService = (bundle) => {
  const start = bundle.lastIndexOf('\n__d(', bundle.search(/SDK_READY:\s*"sdkStateReady"/));
  const end = bundle.indexOf('\n__', start + 1);
  const [, id] = /,\s*(\d+),\s*\[[^\]]*\]\);?\s*$/.exec(bundle.slice(start, end)) ?? [];
  if (!id) throw new Error("The bundle lacks the chat service's SDK");
  const substitute = `__d(function(global,require,d,a,module){
    var service = nativeModuleProxy.ChatService;
    var create = function(options) { return service.current || (service.current = new service.Connection(options)) };
    module.exports = { __esModule: true, default: { create: create, TYPES: { CONV_C2C: 'C2C' } } };
  },${id},[]);`;
  return `${bundle.slice(0, start)}\n${substitute}${bundle.slice(end)}`;
};

/** Answers as the SDK does: it is ready only some time after the login, and tells by events what happens. */
export const addChatService = ({ modules, sandbox, later, answer, toRealm }) => {
  const connect = () => {
    const listeners = new Set();
    let account;
    let isReady = false;
    const emit = (name, data) =>
      later(() => {
        for (const [event, listen] of listeners) if (event === name) listen(toRealm({ name, data }));
      }, 20);
    const setReady = (next) => {
      isReady = next;
      emit(next ? 'sdkStateReady' : 'sdkStateNotReady');
    };
    const session = createChatSession(sandbox, (news, data) => {
      if (isReady && EVENTS[news]) emit(EVENTS[news], withAddresses(data));
      if (news !== 'kickedOut') return;
      account = undefined;
      setReady(false);
      emit('kickedOut', { type: 'multipleAccount' });
    });

    const ask = async (name, given) => {
      const { data, error } = (await session.handle(name, given)) ?? { error: 'Request timeout' };
      if (error) throw new Error(error);
      return withAddresses(data);
    };
    const whenReady = (work) =>
      answer(async (given) => {
        if (!isReady) throw Object.assign(new Error('The SDK is not ready'), { code: NOT_READY });
        return { code: 0, data: await work(given) };
      });
    const sync = async () => {
      if (!account) return;
      const list = await ask('conversations', {});
      setReady(true);
      emit(EVENTS.conversations, list);
    };
    return {
      setLogLevel: () => undefined,
      registerPlugin: () => undefined,
      on: (event, listen) => void listeners.add([event, listen]),
      off: (event, listen) => {
        for (const one of listeners) if (one[0] === event && one[1] === listen) listeners.delete(one);
      },
      isReady: () => isReady,
      login: answer(async (given) => {
        // As the SDK answers, whoever it is that signs in.
        if (account) return { code: 0, data: { repeatLogin: true } };
        await ask('login', given);
        account = given.userID;
        later(sync, SYNC_TIME);
        return { code: 0, data: {} };
      }),
      getConversationList: whenReady(async (ids) => ({ conversationList: await ask('conversations', { ids }) })),
      createTextMessage: (message) => toRealm(message),
      sendMessage: whenReady(async ({ to, payload, cloudCustomData }) => ({
        message: await ask('send', { to, text: payload.text, cloudCustomData }),
      })),
      setMessageRead: whenReady(({ conversationID }) => ask('read', { conversationID })),
      deleteConversation: whenReady((conversationID) => ask('delete', { conversationID })),
      destroy: answer(async () => {
        account = undefined;
        isReady = false;
        await ask('logout').finally(() => {
          session.disconnect();
          modules.ChatService.current = undefined;
        });
      }),
    };
  };
  modules.ChatService = {
    Connection: function Connection() {
      return connect();
    },
  };
};
