import { book } from '../cashier';
import { done, refused, unsigned, webService } from '../service';

/** Plays the stores for Android: the app, or what stands in for it, tells here what a player has bought there. */
export default webService(({ game, on }) => {
  on('/practice/store', 'username serverid payNum exStr', unsigned, (purchase) => {
    const { username, serverid: serverId, payNum, exStr: gift } = purchase;
    const gold = book(game, { username, serverId, amount: Number(payNum), gift });
    return gold > 0 ? done() : refused('订单无效');
  });
});
