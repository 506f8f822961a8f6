/*
 * Changes the name if it is valid and no player in `everyone` bears it. The first change uses up
 * the free one, later ones cost `PRICE`, and a failure leaves name and free change as they were.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { isName } from '@/rules/names';
import { feature } from '../feature';
import { tellAccount } from '../messages';

const PRICE = 200;

/** Change of the role's name, free the first time. */
export default feature((player, { on, send, atLogin, pay, everyone }) => {
  const { info } = player;
  info.has_free_change_name = 1;

  atLogin(() => send(Protocol.S_2_C_MODITY_ACCNAME_COST, { cost: PRICE }));

  on(Protocol.C_2_S_MODITY_ACCOUNT_NAME, ({ name }) => {
    const isFree = isName(name) && !everyone().some((seat) => seat.player.name === name);
    // A function, so that gold is taken only after the name has passed its checks.
    const isPaid = () =>
      info.has_free_change_name > 0 || pay({ costType: Kind.GOLD, value: PRICE });
    if (!isFree || !isPaid()) {
      send(Protocol.S_2_C_MODITY_ACCOUNT_NAME, { ret: ServerRetEnum.FAILED });
      return;
    }
    player.name = name;
    info.has_free_change_name = 0;
    send(Protocol.S_2_C_MODITY_ACCOUNT_NAME, { ret: ServerRetEnum.SUCCESS });
    tellAccount(player, send);
  });
});
