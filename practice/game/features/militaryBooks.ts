import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** Books on the art of war; the player owns none yet. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_MILITARY_BOOK_INFO, () =>
    send(Protocol.S_2_C_MILITARY_BOOK_INFO, { bookId: 0, books: [] }),
  );
});
