export { Sandbox } from './Sandbox';
export { serve } from './server';
export { accountOfScenario } from './world/accounts';
export { userAtStart } from './world/startState';
export { chatsOf, addMessage } from './world/messages/chats';
export { allStalls } from './world/stalls/stalls';
export { orderMore } from './world/trade/stories/beginOrders';
export { findRoom } from './world/live/rooms';
