import { randomInt } from 'node:crypto';
import { keys } from '@/config/settings';
import { type Account, hasPassword, md5 } from '../../Accounts';
import { describeAccount, listServers } from '../accountAnswers';
import { notices } from '../notices';
import { payPage, readSegments } from '../payPage';
import { done, refused, signed, unsigned, webService } from '../service';

const WRONG_LOGIN = '账号或密码错误';
const WRONG_CODE = '验证码错误';

/** The web API of the publisher's web and Android editions, and of every browser. */
export default webService(({ game, on, show }) => {
  const { accounts } = game;
  /** The code that each phone got last. */
  const codes = new Map<string, string>();

  /** The account of a phone; its first login makes it. */
  const accountOfPhone = (mobile: string) => accounts.find(mobile) ?? accounts.add(mobile, mobile);
  const welcome = (account: Account) => done(describeAccount(account));

  on(
    '/zolh5/servers',
    'appid gameid flag username time sign',
    signed('appid gameid username time'),
    ({ username }, host) => done(listServers(accounts.find(username), host)),
  );
  on(
    '/zolh5/history',
    'appid gameid flag username serverid time sign aid',
    signed('appid gameid username serverid time'),
    ({ username, serverid }) => {
      game.accountOf(username, serverid).servers.unshift(serverid);
      return done();
    },
  );

  on(
    '/zolh5/login',
    'appid username password time sign',
    signed('appid username password time'),
    ({ username, password }) => {
      const account = accounts.find(username);
      return account && hasPassword(account, password) ? welcome(account) : refused(WRONG_LOGIN);
    },
  );
  on(
    '/zolh5/mobileLogin',
    'appid gameid flag time mobile aid sign device',
    signed('appid mobile gameid time'),
    ({ mobile }) => welcome(accountOfPhone(mobile)),
  );
  on(
    '/zolh5/smsLogin',
    'appid gameid mobile mobilecode time aid sign device',
    signed('appid mobile mobilecode gameid time'),
    ({ mobile, mobilecode }) =>
      codes.get(mobile) === mobilecode ? welcome(accountOfPhone(mobile)) : refused(WRONG_CODE),
  );
  on('/zolh5/RandUser', 'appid gameid flag time sign device', signed('appid gameid time'), () =>
    welcome(accounts.addGuest()),
  );
  for (const names of [
    'appid openid opentype time txappid txopenid sign device',
    'appid openid opentype time adi openusername txappid txopenid sign device',
  ] as const) {
    on('/mobileapi/openlogin', names, signed('appid openid opentype time'), (fields) => {
      const name = `${fields.opentype}_${fields.openid}`;
      const account = accounts.find(name) ?? accounts.add(name, name);
      return { ...welcome(account), status: 1 };
    });
  }

  on(
    '/zolh5/sendsms',
    'appid gameid flag time mobile aid sign',
    signed('appid aid mobile time'),
    ({ mobile }) => {
      const code = String(randomInt(100_000, 1_000_000));
      codes.set(mobile, code);
      console.log(`短信验证码 ${mobile}: ${code}`);
      return done('验证码已发送');
    },
  );
  on(
    '/zolh5/register',
    'appid gameid flag time mobile password mobilecode aid device sign',
    signed('appid mobile mobilecode password time'),
    ({ mobile, password, mobilecode }) => {
      if (codes.get(mobile) !== mobilecode) return refused(WRONG_CODE);
      return accounts.find(mobile)
        ? refused('该手机已注册')
        : welcome(accounts.add(mobile, password));
    },
  );
  on(
    '/zolh5/updateaccount',
    'appid gameid flag username serverid mobile mobilecode time aid sign',
    signed('appid username serverid mobile mobilecode gameid time'),
    ({ username, mobile, mobilecode }) => {
      const account = accounts.find(username);
      if (!account || codes.get(mobile) !== mobilecode) return refused(WRONG_CODE);
      if (accounts.find(mobile)) return refused('该手机已注册');
      account.mobile = mobile;
      return done(undefined, '账号升级成功');
    },
  );
  on(
    '/zolh5/updatepassword',
    'appid gameid flag username mobilecode time newpwd sign',
    signed('appid username mobilecode newpwd time'),
    ({ username, mobilecode, newpwd }) => {
      const account = accounts.find(username);
      if (!account || codes.get(username) !== mobilecode) return refused(WRONG_CODE);
      account.password = newpwd;
      return { ...done(undefined, '密码修改成功'), status: 1 };
    },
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
  on('/zolh5/notice', 'appid gameid flag time channel', unsigned, () => done(notices));

  show('/pay/index/', (rest, amount) => {
    const { loginname, s, lbid } = readSegments(rest);
    return payPage(game, { username: loginname, serverId: s, amount, gift: lbid });
  });
  show('/mobileapi/pay/', (rest, amount) => {
    const { appid, username, password, gameid, serverid, time, sign, lbid } = readSegments(rest);
    const source = appid + username + password + gameid + serverid + time;
    if (sign !== md5(source + keys.app)) return WRONG_LOGIN;
    return payPage(game, { username, serverId: serverid, amount, gift: lbid });
  });
});
