export const screens = {
  MessageList: () => import('./message-list').then((m) => m.MessageList),
};
