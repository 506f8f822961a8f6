/*
 * Registers the web API of two groups of clients, which partly use the same paths. Account
 * requests go to a shared `AccountDesk`, and receipts go through `bookReceipt` to the cashier.
 * Where two forms have the same path, the order of their fields or the values in their signature
 * decide which one answers, so neither may be changed to match the other.
 */
import { keys } from '@/config/settings';
import { AccountDesk } from '../AccountDesk';
import { describeOutside } from '../accountAnswers';
import { book } from '../cashier';
import { done, type Fields, refused, signed, unsigned, webService } from '../service';

/** Prices of the products in units of money; for gifts, by the last digits of the id. */
const PRICES: Readonly<Record<string, number>> = {
  145708410060: 6,
  145708410300: 30,
  145708410680: 68,
  145708411280: 128,
  145708413280: 328,
  145708416480: 648,
  150018017: 6,
  15001801730: 30,
  15001801768: 68,
  150018017128: 128,
  150018017328: 328,
  150018017648: 648,
  1500180172335: 68,
};
/**
 * The table goes first, because last digits can mislead: 1500180172335 ends in 335 but costs 68.
 * An unlisted id that ends in 068 costs 68. If the end is no number, the result is NaN, which
 * `book` turns into 0.
 */
const priceOf = (product: string) => PRICES[product] ?? Number(product.slice(-3));

/** Receipts of this server, which are the ids of products. */
const RECEIPT =
  'appid gameid flag agent game server_id username login_name trade_no amount describe mobile privatefield version ios sign client guestuser mac_addr paytype role_name ext lbid time';

/**
 * Has no `amount` and another order than `RECEIPT`, which keeps the two apart on their common
 * path.
 */
const MAKER_RECEIPT =
  'agent game server_id username login_name trade_no privatefield sign guestuser client paytype role_name ext lbid appid gameid time flag';

/**
 * The fields that booking needs and both receipts have.
 */
type Purchase = Fields<'login_name server_id privatefield lbid'>;

/** The publisher's web API for his App Store editions, and the maker's for the accounts that he has there. */
export default webService(({ game, on }) => {
  const desk = new AccountDesk(game);
  // The product's id in `privatefield` sets the price; an `amount` in the receipt is not read. An
  // empty `lbid` counts as no gift, so gold is bought. A missing role or a price that is not above
  // 0 leads to the refusal.
  const bookReceipt = (fields: Purchase) => {
    const { login_name: username, server_id: serverId, privatefield: product, lbid: gift } = fields;
    const isBooked = book(game, { username, serverId, amount: priceOf(product), gift }) > 0;
    return isBooked ? done() : refused('订单无效');
  };

  on(
    '/zolh5/servers',
    'username flag appid gameid time sign version',
    signed('appid gameid username time'),
    desk.listServers,
  );
  on(
    '/zolh5/history',
    'username serverid time flag appid gameid sign',
    signed('appid gameid username serverid time'),
    desk.enterServer,
  );

  on(
    '/zolh5/login',
    'appid username password time flag sign',
    signed('appid username password time'),
    desk.login,
  );
  // The signature joins its values in an order of its own, here with `gameid` after the code,
  // whatever the order of the form.
  on(
    '/zolh5/smsLogin',
    'appid gameid mobile mobilecode time aid flag apple_data ad_sign idfa sign',
    signed('appid mobile mobilecode gameid time'),
    desk.loginByCode,
  );
  on(
    '/zolh5/RandUser',
    'appid gameid flag time sign aid apple_data ad_sign idfa',
    signed('appid gameid time'),
    desk.loginAsGuest,
  );
  // The two forms differ only in `adi` and `openusername`, neither of which is signed or read.
  for (const names of [
    'appid openid opentype time txappid txopenid flag sign',
    'appid openid opentype time adi openusername txappid txopenid flag sign',
  ] as const) {
    // Type and id together form the name, so the same id under two types belongs to two accounts:
    // type "a" and id "7" give "a_7".
    on('/mobileapi/openlogin', names, signed('appid openid opentype time'), (fields) => {
      const account = desk.accountOf(`${fields.opentype}_${fields.openid}`);
      return { ...done(describeOutside(account)), status: 1 };
    });
  }
  // `gameid` is sent but is not part of the signature.
  on(
    '/zolh5/register',
    'appid gameid flag time mobile password mobilecode aid idfa apple_data ad_sign sign',
    signed('appid mobile mobilecode password time'),
    desk.register,
  );
  // Nothing is hidden from the App Store on this server.
  on(
    '/zolh5/checkRandUser',
    'appid gameid flag time version sign',
    signed('appid gameid time'),
    () => refused(''),
  );

  on('/mobilepay/order', RECEIPT, unsigned, (fields) => bookReceipt(fields));

  // Differs from the first form on this path by `agent` among the fields and by a signature
  // without `appid`.
  on(
    '/zolh5/servers',
    'username flag appid gameid agent time sign version',
    signed('gameid username time'),
    desk.listServers,
  );
  // The fields are exactly those of the earlier form for this path, so only the signature tells
  // them apart: no `appid`, and the server before the user name.
  on(
    '/zolh5/history',
    'username serverid time flag appid gameid sign',
    signed('gameid serverid username time'),
    desk.enterServer,
  );
  // Here, too, the signature alone decides; it leaves out `appid`.
  on(
    '/zolh5/login',
    'appid username password time flag sign',
    signed('username password time'),
    desk.login,
  );
  // Signed with the key for payments in place of the default one, and with `paytype` before
  // `privatefield`, unlike the order of the form.
  on(
    '/mobilepay/order',
    MAKER_RECEIPT,
    signed(
      'agent game server_id username login_name trade_no paytype privatefield',
      keys.paySigning,
    ),
    (fields) => bookReceipt(fields),
  );
});
