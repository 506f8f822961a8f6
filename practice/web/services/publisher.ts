/*
 * Answers the account forms, the login through outside services and the pay pages, with a single
 * account desk behind the account routes. Paths that the maker's service also has can differ here
 * in their fields and in the order of the signed ones, so the lists of the two are not
 * interchangeable. There are two ways to the pay page: one takes the order straight from the
 * address, the other first checks a signature and a password.
 */
import { keys } from '@/config/settings';
import { hasPassword, md5 } from '../../Accounts';
import { AccountDesk } from '../AccountDesk';
import { describeAccount } from '../accountAnswers';
import { notices } from '../notices';
import { payPage, readSegments } from '../payPage';
import { done, signed, unsigned, webService } from '../service';

/** The web API of the publisher's web and Android editions, and of every browser. */
export default webService(({ game, on, show }) => {
  const desk = new AccountDesk(game);

  on(
    '/zolh5/servers',
    'appid gameid flag username time sign',
    signed('appid gameid username time'),
    desk.listServers,
  );
  on(
    '/zolh5/history',
    'appid gameid flag username serverid time sign aid',
    signed('appid gameid username serverid time'),
    desk.enterServer,
  );
  // The notices are the same for everybody, so the handler looks at none of the fields.
  on('/zolh5/notice', 'appid gameid flag time channel', unsigned, () => done(notices));

  on(
    '/zolh5/login',
    'appid username password time sign',
    signed('appid username password time'),
    desk.login,
  );
  // This signature covers no code, unlike that of smsLogin below, where mobilecode is among the
  // signed names.
  on(
    '/zolh5/mobileLogin',
    'appid gameid flag time mobile aid sign device',
    signed('appid mobile gameid time'),
    desk.loginByPhone,
  );
  on(
    '/zolh5/smsLogin',
    'appid gameid mobile mobilecode time aid sign device',
    signed('appid mobile mobilecode gameid time'),
    desk.loginByCode,
  );
  on(
    '/zolh5/RandUser',
    'appid gameid flag time sign device',
    signed('appid gameid time'),
    desk.loginAsGuest,
  );
  for (const names of [
    'appid openid opentype time txappid txopenid sign device',
    'appid openid opentype time adi openusername txappid txopenid sign device',
  ] as const) {
    // The account is named by service and id: opentype "qq" with openid "12" gives "qq_12". The
    // status stands after the spread so that 1 holds whatever done() puts there.
    on('/mobileapi/openlogin', names, signed('appid openid opentype time'), (fields) => {
      const account = desk.accountOf(`${fields.opentype}_${fields.openid}`);
      return { ...done(describeAccount(account)), status: 1 };
    });
  }

  on(
    '/zolh5/sendsms',
    'appid gameid flag time mobile aid sign',
    signed('appid aid mobile time'),
    desk.sendCode,
  );
  on(
    '/zolh5/register',
    'appid gameid flag time mobile password mobilecode aid device sign',
    signed('appid mobile mobilecode password time'),
    desk.register,
  );
  on(
    '/zolh5/updateaccount',
    'appid gameid flag username serverid mobile mobilecode time aid sign',
    signed('appid username serverid mobile mobilecode gameid time'),
    desk.addPhone,
  );
  on(
    '/zolh5/updatepassword',
    'appid gameid flag username mobilecode time newpwd sign',
    signed('appid username mobilecode newpwd time'),
    desk.changePassword,
  );

  on(
    '/mobileapi/equipmentreg',
    'appid gameid flag account eq_num ad_id sign device',
    signed('account eq_num ad_id'),
    () => done(),
  );
  on(
    '/mobileapi/equipment',
    'eq_num ip gameid apptype ad_id sign device',
    signed('eq_num ip ad_id'),
    () => done(),
  );

  show('/pay/index/', (rest, query) => {
    // This address calls the player loginname and the server s; both are renamed to what payPage
    // expects, and the other segments pass through under their own names.
    const { loginname, s, ...order } = readSegments(rest);
    return payPage(game, { username: loginname, serverId: s, ...order }, query);
  });
  show('/mobileapi/pay/', (rest, query) => {
    const fields = readSegments(rest);
    const { appid, username, password, gameid, serverid, time, sign } = fields;
    // The values are joined without separators, so their order is part of the signature: appid
    // "1", username "ann", password "p", gameid "2", serverid "3" and time "9" give "1annp239"
    // before the key.
    const source = appid + username + password + gameid + serverid + time;
    if (sign !== md5(source + keys.app)) return '签名错误';
    // The account is looked up by find, and an unknown name gets the same answer as a wrong
    // password.
    const account = game.accounts.find(username);
    if (!account || !hasPassword(account, password)) return '账号或密码错误';
    return payPage(game, { ...fields, username, serverId: serverid }, query);
  });
});
