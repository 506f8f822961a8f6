/*
 * Ties the request paths to one account desk: a route gives its path, its field names, a signature
 * check and the handler that answers. Device reports change nothing here and are simply
 * acknowledged. The pay page goes through show instead, so it reads its fields from the address
 * and compares the signature itself before it draws anything.
 */
import { keys } from '@/config/settings';
import { md5 } from '../../Accounts';
import { AccountDesk } from '../AccountDesk';
import { describeOutside } from '../accountAnswers';
import { payPage, readSegments } from '../payPage';
import { done, signed, webService } from '../service';

/**
 * The maker's web API, for his own edition and for the stores. Guests, phones that log in with one tap and
 * notices are served by the publisher's, which takes the same forms.
 */
export default webService(({ game, on, show }) => {
  // One desk serves the whole edition. Its methods are handed over below as bare references, so
  // they must work without being called on the desk.
  const desk = new AccountDesk(game);

  on(
    '/zolh5/servers',
    'appid gameid flag username time agent sign',
    signed('gameid username time'),
    desk.listServers,
  );
  on(
    '/zolh5/history',
    'appid gameid flag username serverid time sign',
    signed('gameid serverid username time'),
    desk.enterServer,
  );
  on(
    '/zolh5/getLoginNameByServerid',
    'gameid username serverid time sign',
    signed('gameid serverid username time'),
    desk.listRoles,
  );

  on('/zolh5/login', 'username password time sign', signed('username password time'), desk.login);
  on(
    '/zolh5/smsLogin',
    'appid gameid flag mobile mobilecode time aid sign',
    signed('appid mobile mobilecode gameid time'),
    desk.loginByCode,
  );
  on(
    '/zolh5/getSmsCode',
    'appid gameid flag time mobile sign',
    signed('mobile time'),
    desk.sendCode,
  );
  on(
    '/zolh5/register',
    'appid gameid flag time mobile password mobilecode sign',
    signed('mobile password mobilecode time'),
    desk.register,
  );

  for (const names of [
    'uid agent time txappid txopenid adskey sign',
    'uid agent time txappid txopenid adskey openusername sign',
    'uid agent time adskey sign',
  ] as const) {
    // Such a player's account is named by agent and uid together: agent "a" with uid "7" gives
    // "a_7", so equal uids of two agents stay apart.
    on('/User3part/loginMobCallback', names, signed('uid agent', keys.openLogin), (fields) => ({
      status: 0,
      info: describeOutside(desk.accountOf(`${fields.agent}_${fields.uid}`)),
    }));
  }

  on(
    '/mobileapi/equipment',
    'eq_num ip gameid apptype ad_id sign',
    signed('eq_num ip ad_id', keys.deviceReport),
    () => done(),
  );
  on(
    '/zolh5/checkThirdUser',
    'time username password agent sign',
    signed('username password time'),
    ({ username }) => {
      desk.accountOf(username);
      return done();
    },
  );

  show('/Mobpay/index/', (rest, query) => {
    const fields = readSegments(rest);
    const { username, login_name, role_name, serverid, time, client, agent, sign } = fields;
    // The two kinds of client sign different texts. For login_name "ann", role_name "关", serverid
    // "3" and time "100", a client other than android must have signed
    // "annann%E5%85%B3zol3100vexaios", followed by the key.
    const source =
      client === 'android'
        ? username + login_name + role_name + serverid + time + agent
        : `${login_name}${login_name}${encodeURI(role_name)}zol${serverid}${time}vexaios`;
    if (sign !== md5(source + keys.mobilePay)) return '签名错误';
    // The spread comes first so that login_name replaces the username among the fields.
    return payPage(game, { ...fields, username: login_name, serverId: serverid }, query);
  });
});
