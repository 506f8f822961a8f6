import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { canMoveTo, worldOf } from '../world';

/** The map of the empire: who holds its areas, and where the player may move. */
export default feature((player, { on, send, lords }) => {
  on(Protocol.C_2_S_WORLD_DATA, () =>
    send(Protocol.S_2_C_WORLD_AREA_OPENED, {
      world_data: worldOf(lords()).map(({ row, country, corps }) => ({
        world_area_id: row.ident,
        countroy: country,
        flag: corps?.flag ?? '',
        can_move_in: Number(canMoveTo(player, row)),
      })),
    }),
  );
});
