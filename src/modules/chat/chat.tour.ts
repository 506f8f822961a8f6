import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'CHAT_VIEW' },
  {
    see: 'PREVIEW_ROLE_VIEW',
    with: (_role, { Connection, Protocol }) =>
      new Promise((resolve) => {
        Connection.get().on(Protocol.S_2_C_FOLLOWER_INFO, (card) => resolve([card]), 'tour');
        Connection.get().send(Protocol.C_2_S_FOLLOWER_INFO, { player_name: '韦兴霸' });
      }),
  },
);
