/*
 * Lists the player's attribute stones and turns several of one kind into the next. Either request
 * ends with the full list, so a refused mix also brings the client up to date.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { canCompose, nextStone } from '@/rules/rebuild';
import { AttrStoneJson } from '@/static_data/AttrStoneJson';
import { feature } from '../feature';
import { table } from '../table';

const { json: stones } = table(AttrStoneJson);

/** Stones that raise the rates of equipment, and their composition. */
export default feature((player, { on, send, pay, gain }) => {
  const tellStones = () =>
    send(Protocol.S_2_C_ATT_STONE_INFO, {
      attStone: player.goods.thingsOf(Kind.ATTSTONE).map(([ident, count]) => ({ ident, count })),
    });

  on(Protocol.C_2_S_ATT_STONE_INFO, tellStones);
  on(Protocol.C_2_S_ATT_STONE_MIX, ({ id, num }) => {
    const stone = stones[id];
    const next = stone && nextStone(stones, stone);
    if (next && num > 0 && canCompose(next.level, player.level)) {
      // `num` counts the stones to be made: 2 of them at a `compNum` of 3 cost 6.
      const isPaid = pay({ costType: Kind.ATTSTONE, value: id, num: num * stone.compNum });
      if (isPaid) gain({ costType: Kind.ATTSTONE, value: next.ident, num });
    }
    tellStones();
  });
});
