/*
 * Registers token checks and orders for the editions of several firms. A token check finds or
 * creates the account of that name and describes it in the form that the firm's edition reads.
 * Orders go to the cashier, which books them for the role on the given server.
 */
import { keys } from '@/config/settings';
import { firms } from '@/login/channels/settings';
import { AccountDesk } from '../AccountDesk';
import { describeOutside } from '../accountAnswers';
import { book } from '../cashier';
import { done, refused, signed, unsigned, webService } from '../service';

const VERIFIED = 2;
/**
 * Leaves out `guid`, `lbid` and `ext`, so one signature serves all four forms of an order.
 */
const SIGNED =
  'agent game server_id username login_name trade_no amount paytype cardtype cardinfo ios privatefield';
/**
 * Separate from `END`, because some editions send `guid` between the two.
 */
const ORDER =
  'appid gameid flag agent game server_id username login_name trade_no amount paytype cardtype cardinfo';
const END = 'ios privatefield sign client time';

/**
 * The settings hold whole addresses, but `receive` compares paths, so only that part is
 * registered.
 */
const pathOf = (address: string) => new URL(address).pathname;

/** The maker's web API for the iOS editions of the channel firms. Their tokens are names of accounts here. */
export default webService(({ game, on }) => {
  const desk = new AccountDesk(game);
  const describe = (token: string) => {
    const account = desk.accountOf(token);
    return { ...describeOutside(account), guid: account.uid };
  };

  // The account lies two levels deep, as `data` within the answer's own `data`.
  on(pathOf(firms.nuvo.check), 'tokenkey', unsigned, ({ tokenkey }) => ({
    ...done({ data: describe(tokenkey) }),
    status: 1,
  }));
  on(pathOf(firms.nuvoZF.check), 'tokenkey platform', unsigned, ({ tokenkey }) => ({
    ...done({ data: describe(tokenkey) }),
    status: 1,
  }));
  // The account's name is taken from `logintime`; `username` is not read.
  on(pathOf(firms.pemba.verify), 'logintime username adskey sign', unsigned, ({ logintime }) =>
    done({ uid: desk.accountOf(logintime).uid }),
  );
  on(pathOf(firms.pemba.check), 'token', unsigned, ({ token }) => ({
    ...done({ userinfo: describe(token), idInfo: { verifyStatus: VERIFIED } }),
    status: 1,
  }));

  // With or without `guid`, and with or without a gift at the end. Without `lbid` the order is for
  // gold.
  for (const names of [
    `${ORDER} guid ${END}`,
    `${ORDER} guid ${END} lbid ext`,
    `${ORDER} ${END}`,
    `${ORDER} ${END} lbid ext`,
  ]) {
    on('/mobilepay/order', names, signed(SIGNED, keys.paySigning), (order) => {
      const { login_name: username, server_id: serverId, amount, lbid: gift } = order;
      // The amount arrives as text. If it is no number, `book` returns 0 and the order is refused.
      const gold = book(game, { username, serverId, amount: Number(amount), gift });
      return gold > 0 ? done({ amount }) : refused('订单无效');
    });
  }
});
