/*
 * Serves the login, server list and pay pages of an edition whose pay pages do not say who is
 * paying. Both logins end in welcome, which remembers the account, and the server list and pay
 * pages then work with that one. There is a single place for it, so the latest login replaces the
 * one before.
 */
import { type Account, hasPassword } from '../../Accounts';
import { AccountDesk } from '../AccountDesk';
import { listServers } from '../accountAnswers';
import { payPage } from '../payPage';
import { unsigned, webService } from '../service';

/**
 * The web API of the regional publisher, who signs nothing. All his game servers listen on port 9890: start
 * this one there to play his editions.
 */
export default webService(({ game, on, show }) => {
  const desk = new AccountDesk(game);
  /** Pay pages are not told who pays. */
  let buyer: Account | undefined;

  const welcome = (account: Account) => {
    buyer = account;
    return { loginname: account.name, servers: account.servers };
  };

  // Before the first login there is no buyer, and listServers is given undefined. The pay_url
  // leads back to the pay page below.
  on('/zol/listserver.do', 'timestamp gameCode mobileFrom vers', unsigned, (_, host) =>
    listServers(buyer, host).servers.map((server) => ({
      ...server,
      pay_url: `http://${host}/Mobile/pay.html`,
    })),
  );
  on(
    '/zol/login.do',
    'Authorization gameCode timestamp signature',
    isStampedTwice,
    ({ Authorization }) => {
      const [name, password] = Buffer.from(Authorization, 'base64').toString().split(':');
      const account = game.accounts.find(name);
      const isRight = account && hasPassword(account, password);
      return isRight ? welcome(account) : { msg: '账号或密码错误' };
    },
  );
  on('/zol/login_partner.do', 'loginId timestamp signature', isStampedTwice, ({ loginId }) =>
    welcome(desk.accountOf(`fb_${loginId}`)),
  );

  for (const path of ['/Mobile/pay.html', '/shop/bill.do']) {
    show(path, (_, query) => {
      // Without a buyer this gives an empty username and server "1"; a buyer with an empty server
      // list also gets "1". Both values override their namesakes in the query.
      const { name: username = '', servers: [serverId = '1'] = [] } = buyer ?? {};
      return payPage(game, { ...Object.fromEntries(query), username, serverId }, query);
    });
  }
});

const isStampedTwice = ({ timestamp, signature }: Record<string, string>) =>
  timestamp === signature;
