/*
 * Checks the channels from outside: which requests they send, what they make of answers, how they
 * react to results from the app and where they take payments. Most tests follow one path: playOn
 * sets up edition and system, run calls a method by its name, settle lets the promises finish, and
 * the recorded requests or the result are compared. A replaced fetch records requests and answers
 * with the shared reply. Account, storage and host are shared by all tests too, so beforeEach
 * resets what a test may have changed, and playOn must come before run.
 */
import '@/cache/role/roleModels';
import { createHash } from 'node:crypto';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { keys } from '@/config/settings';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { APPSTORE_LOGIN_TYPE, HYPER_TEXT_TYPE, LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { type HostSystem, host, NativeStandIn } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { type Practice, startPractice } from '../../../practice/startPractice';
import { readTable } from '../../../practice/tables';
import { Login } from '../Login';
import { StorageMgr } from '../StorageMgr';
import { AppStorePlatform } from './AppStorePlatform';
import { ChannelFactory } from './ChannelFactory';
import { Dask } from './Dask';
import { DaskAppStore } from './DaskAppStore';
import { Nuvo_IOS } from './Nuvo_IOS';
import { NuvoZF_IOS } from './NuvoZF_IOS';
import { Pemba_IOS } from './Pemba_IOS';
import { TW } from './TW';
import { Vexa } from './Vexa';
import { VexaPlatform } from './VexaPlatform';

// Vitest moves this call above the imports, so the channels already see these values when they
// load. The application key and the web roots become fixed, which makes addresses and digests
// predictable. The other keys stay as configured, and expectations must read them from keys
// instead of spelling them out.
vi.mock(import('@/config/settings'), async (load) => {
  const settings = await load();
  const root = (name: string) => `http://${name}`;
  const webRoots = {
    maker: root('maker'),
    publisher: root('publisher'),
    regional: root('regional'),
  };
  return {
    ...settings,
    keys: { ...settings.keys, app: '0123456789abcdef0123456789abcdef' },
    webRoots: { ...settings.webRoots, ...webRoots, appStore: root('appstore') },
  };
});

const md5 = (text: string) => createHash('md5').update(text).digest('hex');
/**
 * The one account that the channels use as well. Changes made here reach them, and changes they
 * make last until the next reset.
 */
const account = Account.get();
/**
 * An answer that arrives but is no JSON, as opposed to no answer at all.
 */
const HTML = '<html>';

/**
 * Each line is a call, the method, the address and the fields in their order. "time" alone stands for the moment
 * of the test, and "sign(a b)" for the digest of the fields a and b and of the application key, or the key named.
 */
const TABLE = `
DASK Browser
getServerList() GET publisher/zolh5/servers appid=1 gameid=9 flag= username=u1 time sign(appid gameid username time)
enterServer(server) GET publisher/zolh5/history appid=1 gameid=9 flag=h5 username=u1 serverid=7 time sign(appid gameid username serverid time) aid=108981
getSmsCode(138) GET publisher/zolh5/sendsms appid=1 gameid=9 flag= time mobile=138 aid=108981 sign(appid aid mobile time)
register(138,pw,42) GET publisher/zolh5/register appid=1 gameid=9 flag= time mobile=138 password=8fe4c11451281c094a6578e6ddbf5eed mobilecode=42 aid=108981 sign(appid mobile mobilecode password time)
regReport(u2) GET publisher/mobileapi/equipmentreg appid=1 gameid=9 flag=h5 account=u2 eq_num= ad_id= sign(account eq_num ad_id)
login(u1,pw) POST publisher/zolh5/login appid=1 username=u1 password=pw time sign(appid username password time)
wxLogin(un,op,wx1) GET publisher/mobileapi/openlogin appid=1 openid=un opentype=wx time txappid=wx1 txopenid=op sign(appid openid opentype time)
qqLogin(un,op,qq1) GET publisher/mobileapi/openlogin appid=1 openid=op opentype=qq time adi=108014 openusername=un txappid=qq1 txopenid=op sign(appid openid opentype time)
loginByOneKey(138) GET publisher/zolh5/mobileLogin appid=1 gameid=9 flag=release time mobile=138 aid=108981 sign(appid mobile gameid time)
loginBySMS(138,42) GET publisher/zolh5/smsLogin appid=1 gameid=9 mobile=138 mobilecode=42 time aid=108981 sign(appid mobile mobilecode gameid time)
guestLogin() GET publisher/zolh5/RandUser appid=1 gameid=9 flag=release time sign(appid gameid time)
getNotice(DASK) GET publisher/zolh5/notice appid=1 gameid=9 flag=release time channel=DASK
updateAccount(138,42) GET publisher/zolh5/updateaccount appid=1 gameid=9 flag=h5 username=u1 serverid=7 mobile=138 mobilecode=42 time aid=108981 sign(appid username serverid mobile mobilecode gameid time)
updatepassword(new,42) GET publisher/zolh5/updatepassword appid=1 gameid=9 flag=h5 username=u1 mobilecode=42 time newpwd=new sign(appid username mobilecode newpwd time)

DASK Android
getServerList() GET publisher/zolh5/servers appid=1 gameid=9 flag=release username=u1 time sign(appid gameid username time)
sendEquipmentInfo() GET publisher/mobileapi/equipment eq_num=eq1 ip=10.0.0.1 gameid=9 apptype=android ad_id=1001 sign(eq_num ip ad_id)

DASK99 Android
getServerList() GET publisher/zolh5/servers appid=1 gameid=9 flag=dasksarvek1-99 username=u1 time sign(appid gameid username time)

CORVEL_TOUTIAO Android
guestLogin() GET publisher/zolh5/RandUser appid=1 gameid=9 flag=daskdy time sign(appid gameid time)

DASKTRY Android
getServerList() GET publisher/zolh5/servers appid=1 gameid=9 flag= username=u1 time sign(appid gameid username time)
register(138,pw,42) GET publisher/zolh5/register appid=1 gameid=9 flag= time mobile=138 password=8fe4c11451281c094a6578e6ddbf5eed mobilecode=42 aid=1001 ptype=2 imei=eq1 oaid=oa1 androidVersion=13 sign(appid mobile mobilecode password time)
guestLogin() GET publisher/zolh5/RandUser appid=1 gameid=9 flag=release time sign(appid gameid time) ptype=2 imei=eq1 oaid=oa1 androidVersion=13

DASK_APPSTORE iOS APPSTORE
getServerList() GET publisher/zolh5/servers username=u1 flag=daskios appid=1 gameid=9 time sign(appid gameid username time) version=2.0
enterServer(server) GET publisher/zolh5/history username=U1 serverid=7 time flag=daskios appid=1 gameid=9 sign(appid gameid username serverid time)
getSmsCode(138) GET publisher/zolh5/sendsms appid=1 gameid=9 flag=daskios time mobile=138 aid=112846 sign(appid aid mobile time)
register(138,pw,42) GET publisher/zolh5/register appid=1 gameid=9 flag=daskios time mobile=138 password=8fe4c11451281c094a6578e6ddbf5eed mobilecode=42 aid=112846 idfa=ad1 apple_data=a1 ad_sign=s1 sign(appid mobile mobilecode password time)
login(u1,pw) POST publisher/zolh5/login appid=1 username=u1 password=pw time flag=daskios sign(appid username password time)
wxLogin(un,op,wx1) GET publisher/mobileapi/openlogin appid=1 openid=un opentype=wx time txappid=wx1 txopenid=op flag=daskios sign(appid openid opentype time)
qqLogin(un,op,qq1) GET publisher/mobileapi/openlogin appid=1 openid=op opentype=qq time adi=108014 openusername=un txappid=qq1 txopenid=op flag=daskios sign(appid openid opentype time)
loginByOneKey(138) GET publisher/zolh5/mobileLogin appid=1 gameid=9 flag=daskios time mobile=138 aid=112846 sign(appid mobile gameid time)
loginBySMS(138,42) GET publisher/zolh5/smsLogin appid=1 gameid=9 mobile=138 mobilecode=42 time aid=112846 flag=daskios apple_data=a1 ad_sign=s1 idfa=ad1 sign(appid mobile mobilecode gameid time)
guestLogin() GET publisher/zolh5/RandUser appid=1 gameid=9 flag=daskios time sign(appid gameid time) aid=112846 apple_data=a1 ad_sign=s1 idfa=ad1
isShowGuestOrAccount() GET publisher/zolh5/checkRandUser appid=1 gameid=9 flag=daskios time version=2.0 sign(appid gameid time)
getNotice(DASK) GET publisher/zolh5/notice appid=1 gameid=9 flag=h5 time channel=DASK
ipaPay(582006,10019) POST publisher/mobilepay/order appid=1 gameid=9 flag=daskios agent=vexa game=zol server_id=7 username=U1 login_name=u1 trade_no= amount=1 describe=apple2 mobile= privatefield=582006 version=1.0.0 ios= sign= client=iphone guestuser=0 mac_addr= paytype=apple role_name=刘备 ext= lbid=10019 time

DASK_APPSTORE iOS DASK
login(u1,pw) POST publisher/zolh5/login appid=1 username=u1 password=pw time flag=daskaccount sign(appid username password time)
ipaPay(150018017,) POST publisher/mobilepay/order appid=1 gameid=9 flag=daskaccount agent=vexa game=zol server_id=7 username=U1 login_name=u1 trade_no= amount=1 describe=apple2 mobile= privatefield=150018017 version=1.0.0 ios= sign= client=iphone guestuser=0 mac_addr= paytype=appledask role_name=刘备 ext= lbid= time

DASK_APPSTORE_TEST iOS VEXA
getServerList() GET maker/zolh5/servers username=u1 flag=vexa,iosnew1 appid=1 gameid=1 agent=vexa time sign(gameid username time) version=2.0
enterServer(server) GET maker/zolh5/history username=U1 serverid=7 time flag=vexa,iosnew1 appid=1 gameid=1 sign(gameid serverid username time)
login(u1,pw) POST maker/zolh5/login appid=1 username=u1 password=pw time flag=vexa,iosnew1 sign(username password time)
getServerRoles(server) POST maker/zolh5/getLoginNameByServerid gameid=1 username=U1 serverid=7 time sign(gameid serverid username time)
ipaPay(150018017,) POST maker/mobilepay/order agent=vexa game=zol server_id=7 username=U1 login_name=u1 trade_no= privatefield=150018017 sign(agent game server_id username login_name trade_no paytype privatefield; paySigning) guestuser=0 client=iphone paytype=apple3 role_name=刘备 ext= lbid= appid=1 gameid=1 time flag=vexa,iosnew1

VEXA Browser
getServerList() GET maker/zolh5/servers appid=1 gameid=1 flag=vexa,iosnew1 username=u1 time agent=vexa sign(gameid username time)
enterServer(server) GET maker/zolh5/history appid=1 gameid=1 flag=h5 username=U1 serverid=7 time sign(gameid serverid username time)
getSmsCode(138) GET maker/zolh5/getSmsCode appid=1 gameid=1 flag= time mobile=138 sign(mobile time)
register(138,pw,42) GET maker/zolh5/register appid=1 gameid=1 flag= time mobile=138 password=8fe4c11451281c094a6578e6ddbf5eed mobilecode=42 sign(mobile password mobilecode time)
login(u1,pw) POST maker/zolh5/login username=u1 password=pw time sign(username password time)
loginByOneKey(138) GET maker/zolh5/mobileLogin appid=1 gameid=1 flag=vexaios time mobile=138 aid=0 sign(appid mobile gameid time)
loginBySMS(138,42) GET maker/zolh5/smsLogin appid=1 gameid=1 flag=vexaios mobile=138 mobilecode=42 time aid=0 sign(appid mobile mobilecode gameid time)
guestLogin() GET maker/zolh5/RandUser appid=1 gameid=1 flag=vexaios time sign(appid gameid time)
getServerRoles(server) POST maker/zolh5/getLoginNameByServerid gameid=1 username=U1 serverid=7 time sign(gameid serverid username time)
getNotice(VEXA) GET maker/zolh5/notice appid=1 gameid=1 flag=vexaios time channel=VEXA
sinaLogin(w1) POST maker/User3part/loginMobCallback uid=w1 agent=sina time adskey=ZOLIOS_三国 sign(uid agent; openLogin)

VEXA Android
getServerList() GET maker/zolh5/servers appid=1 gameid=1 flag=vexa,android username=u1 time agent=vexa sign(gameid username time)
wxLogin(un,op,wx1) POST maker/User3part/loginMobCallback uid=un agent=wx time txappid=wx1 txopenid=op adskey=vexa sign(uid agent; openLogin)
qqLogin(un,op,qq1) POST maker/User3part/loginMobCallback uid=op agent=qq time txappid=qq1 txopenid=op adskey=vexa openusername=un sign(uid agent; openLogin)
sendEquipmentInfo() GET maker/mobileapi/equipment eq_num=eq1 ip=10.0.0.1 gameid=9 apptype=android ad_id=VEXA sign(eq_num ip ad_id; deviceReport)

REZORURIZUV Android
getServerList() GET maker/zolh5/servers appid=1 gameid=1 flag=release,android username=u1 time agent=REZORURIZUV sign(gameid username time)
login(u1,pw) POST maker/zolh5/login username=u1 password=8fe4c11451281c094a6578e6ddbf5eed time sign(username password time)
getServerRoles(server) POST maker/zolh5/getLoginNameByServerid gameid=1 username=u1 serverid=7 time sign(gameid serverid username time)
checkThirdUser() GET maker/zolh5/checkThirdUser time username=Shu password=Shuprac agent=REZORURIZUV sign(username password time)

NuvoZF_IOS iOS
getServerList() GET maker/zolh5/servers appid=1 gameid=1 flag=nuvoalt,ios username=u1 time agent=nuvoalt sign(gameid username time)
sdkLogin(t1) POST maker/mobileapi/nuvozfcheck tokenkey=t1 platform=1
pay(6) POST maker/mobilepay/order appid=1 gameid=1 flag=h5 agent=nuvoalt game=zol server_id=7 username=U1 login_name=u1 trade_no= amount=6.00 paytype=nuvozfios cardtype= cardinfo= guid=g1 ios= privatefield= sign(agent game server_id username login_name trade_no amount paytype cardtype cardinfo ios privatefield; paySigning) client=ios time

Nuvo_IOS iOS
getServerList() GET maker/zolh5/servers appid=1 gameid=1 flag=nuvo,ios username=u1 time agent=vexa sign(gameid username time)
sdkLogin(t1) POST maker/mobileapi/nuvoioscheck tokenkey=t1

PEMBA_IOS iOS
sdkLogin(t1) GET maker/mobileapi/pembaverify logintime=t1 username=(null) adskey=pembaios sign=(null)
checkToken(t1) POST maker/mobileapi/pembacheck token=t1
pay(1.5,1809) POST maker/mobilepay/order appid=1 gameid=1 flag=h5 agent=pembaios game=zol server_id=7 username=g1 login_name=u1 trade_no= amount=1.50 paytype=pembaios cardtype= cardinfo= ios= privatefield= sign(agent game server_id username login_name trade_no amount paytype cardtype cardinfo ios privatefield; paySigning) client=ios time lbid=1809 ext=passport

TW Android
getServerList() GET regional/zol/listserver.do timestamp=1700000000 gameCode=zol_mantoro mobileFrom=android vers=3.0
login(u1,) POST regional/zol/login.do Authorization=dTE6 gameCode=zol_android timestamp=1700000000 signature=1700000000
facebookLogin(f1) GET regional/zol/login_partner.do loginId=f1 timestamp=1700000000 signature=1700000000
getNotice(TW) GET regional/zolh5/notice appid=1 gameid=1 flag=vexaios time channel=TW
getServerRoles(server) GET 10.1.1.1:5280/public/account_query/loginname name=U1
`;

/**
 * Blocks are separated by an empty line, so such a line inside a block would turn the next call
 * into a head.
 */
const cases = TABLE.trim()
  .split('\n\n')
  .flatMap((block) => {
    // The first line, such as "VEXA Android", holds for each call below it until the block ends.
    const [head, ...lines] = block.split('\n');
    return lines.map((line) => {
      // Splits at spaces outside brackets only: a space is skipped if a ")" follows it before the
      // next "(". So "time sign(uid agent; openLogin)" gives two pieces, "time" and the whole
      // sign. The first three pieces are call, method and address, and the rest are the fields.
      const [call, method, address, ...fields] = line.split(/ (?![^(]*\))/);
      return { head, call, method, address, fields };
    });
  });

/** Plays an edition on a system and, in the App Store, with an account of some kind. */
function playOn(head: string) {
  // A head without a third word means an account of the App Store, so "DASK_APPSTORE iOS" and
  // "DASK_APPSTORE iOS APPSTORE" are the same.
  const [edition, system, kind = 'APPSTORE'] = head.split(' ');
  const app = new NativeStandIn(system as HostSystem);
  Object.assign(app.answers, {
    getEquipmentId: 'eq1',
    getCorvelAid: '1001',
    getOaid: 'oa1',
    getAndroidVersion: '13',
    getLocalIp: '10.0.0.1',
    getLoginName: 'Shu',
    getGameVersionName: '3.0',
    getAppVersion: '2.0',
    getIDFA: 'ad1',
    getAppleADS: '{"ads":"a1","ad_sign":"s1"}',
  });
  // A browser has no app behind it, which is what null tells the host.
  host.native = system === 'Browser' ? null : app;
  account.loginType = APPSTORE_LOGIN_TYPE[kind as keyof typeof APPSTORE_LOGIN_TYPE];
  // Decides which channel the server hands out as its channelHandler, so it has to be set before
  // run reads that.
  account.server.platform = edition as ChannelEnum;
  const isBrowser = system === 'Browser';
  const platform = isBrowser ? ChannelEnum.DASK : (edition as ChannelEnum);
  // The platform is answered here directly, and in a browser it is DASK whatever the edition. On a
  // phone it is the edition itself, hence ad_id=VEXA in the table.
  vi.spyOn(SDKMgr.instance, 'getPlatform').mockReturnValue(platform);
}

/** Makes a call such as "login(u1,pw)"; "server" stands for the entry of a server. */
function run(call: string): Promise<unknown> {
  // "login(u1,pw)" gives the name login and the arguments "u1,pw". Arguments are separated by
  // commas without spaces, and "login(u1,)" passes an empty text as the second.
  const [, name, args] = call.match(/(\w+)\((.*)\)/) ?? [];
  const values = args.split(',').map((arg) => {
    if (arg === 'server') {
      return { id: 7, address: '10.1.1.1' };
    }
    // Only pay gets numbers, as it calculates with the amount: 6 is expected in the form as 6.00.
    // Its gift id turns into a number as well.
    return name === 'pay' ? Number(arg) : arg;
  });
  const { channelHandler } = account.server;
  // Looked up by name, so protected methods could be reached too. The handler is passed along as
  // "this", without which its methods would lose their fields. An empty argument text splits into
  // one empty value, so such a call gets no arguments at all.
  const result = Reflect.apply(
    Reflect.get(channelHandler, name),
    channelHandler,
    args ? values : [],
  );
  // Methods without a result, such as enterServer, become a resolved promise, so callers can treat
  // every call alike.
  return Promise.resolve(result);
}

/** Lets promises settle. */
const settle = () => vi.advanceTimersByTimeAsync(0);

/**
 * The fields of a GET are in the address, those of a POST in the body, which can be read only
 * once. Pairs are returned instead of an object, because the order of the fields is compared as
 * well.
 */
async function formOf(request: Request): Promise<[string, string][]> {
  const text = request.method === 'GET' ? new URL(request.url).search : await request.text();
  return [...new URLSearchParams(text)];
}

/** Writes a sign as the digest of the fields that it covers. */
function fill(fields: string[], form: [string, string][]): string[] {
  // The digest is calculated from the values that were really sent. A wrong value still fails the
  // test, since the other fields are compared with the table themselves.
  const values = Object.fromEntries(form);
  return fields.map((field) => {
    // The clock of the tests stands at 1,700,000,000,400 milliseconds, which is 1700000000 in
    // whole seconds.
    if (field === 'time') {
      return 'time=1700000000';
    }
    // "sign(uid agent; openLogin)" gives the names "uid agent" and the key openLogin; without a
    // key it is app. A field such as "sign=" or "sign=(null)" does not match, and is returned as
    // it stands.
    const [, names, key = 'app'] = field.match(/^sign\((.*?)(?:; (\w+))?\)$/) ?? [];
    if (!names) {
      return field;
    }
    // The names set the order of the digest, not the order of the form. "sign(mobile time)" joins
    // 138, 1700000000 and the key without anything in between.
    const source = names.split(' ').map((name) => values[name]);
    return `sign=${md5(source.join('') + keys[key as keyof typeof keys])}`;
  });
}

// Texts shown to players come from this table. Without it a login refused without a reason would
// have no text to report.
beforeAll(() => StaticData.instance.initPreLoaded(readTable('PreLoaded')));

/** Answer of the web services; null if they are unreachable. */
let reply: string | null = null;
/**
 * Every request since the last reset, also those that got no answer.
 */
let requests: Request[] = [];
const toast = vi.fn();

beforeEach(() => {
  // Only Date and setTimeout are replaced, so that signs are repeatable and settle can run waiting
  // timers. The 400 milliseconds vanish both when a channel rounds and when it cuts off.
  vi.useFakeTimers({ now: 1_700_000_000_400, toFake: ['Date', 'setTimeout'] });
  // Keeps the output quiet, and lets tests look at what was logged.
  for (const level of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
  toast.mockClear();
  // Texts for the player end up in toast, where tests read them.
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation(toast);
  vi.spyOn(UIManager.instance, 'show').mockImplementation(() => {});
  // loginname and username differ in case on purpose, so that a request with the wrong one shows.
  // The maker's server list sends u1, its report on entering sends U1, and VexaPlatform turns U1
  // back into u1 when it looks for roles.
  Object.assign(account, { loginname: 'u1', username: 'U1', serverId: '7', guid: 'g1' });
  account.role.accName = '刘备';
  account.server.config = { id: '7' };
  // Starts without a stored password, so that one found afterwards was put there by the login
  // under test.
  StorageMgr.instance.rm('userPassword');
  reply = null;
  requests = [];
  // Recording comes before answering, so a request counts even if it fails. For null the error is
  // a TypeError, as fetch throws when the network fails.
  vi.stubGlobal('fetch', async (request: Request) => {
    requests.push(request);
    if (reply === null) {
      throw new TypeError('nobody answers');
    }
    return new Response(reply);
  });
});

describe('requests', () => {
  // Taken while the tests are being collected, before beforeEach replaces the global. The last
  // step of the test below needs the real fetch to reach the practice server.
  const { fetch } = globalThis;
  let practice: Practice;
  // One server is started for the whole block, since its cases do not depend on each other.
  beforeAll(async () => {
    practice = await startPractice();
  });
  afterAll(() => practice.close());

  it.each(cases)('$head: $call', async ({ head, call, method, address, fields }) => {
    playOn(head);
    // reply is null here, so the call may fail. Only the request it sent is of interest, and the
    // catch prevents an unhandled rejection.
    run(call).catch(() => {});
    await settle();
    // Just the first request is looked at. For sdkLogin on PEMBA_IOS that is the one of
    // verifyToken; checkToken has a row of its own.
    const [request] = requests;
    const { host: server, pathname, search } = new URL(request.url);
    expect(`${request.method} ${server}${pathname}`).toBe(`${method} ${address}`);
    // Reads a copy, because the original is sent on further down and its body must still be unread
    // then.
    const form = await formOf(request.clone());
    // Compares lists, so a missing, additional or misplaced field fails just like a wrong value.
    expect(form.map(([name, value]) => `${name}=${value}`)).toEqual(fill(fields, form));

    // The practice server checks names, order and signs by itself. It has no second port.
    if (server.includes(':')) {
      // Concerns the roles of the regional edition, which are asked for at port 5280 of a game
      // server.
      return;
    }
    // From here on a real exchange takes place, which could wait forever on a clock that stands
    // still.
    vi.useRealTimers();
    // Keeps method and body of the recorded request, and changes only the server it goes to.
    const answer = await fetch(new Request(practice.address + pathname + search, request));
    expect(answer.status).toBe(200);
    expect(console.warn).not.toHaveBeenCalled();
  });
});

/** Present result of a call. */
async function outcomeOf(call: string): Promise<object> {
  // Stays like this if the promise has not settled after settle. A login that is meant to keep
  // waiting can thus be checked without running into a timeout.
  let outcome: object = { waits: true };
  run(call).then(
    (gives) => {
      outcome = { gives };
    },
    (fails) => {
      outcome = { fails };
    },
  );
  // Must come after both handlers are attached and before the return, or each call would seem to
  // wait.
  await settle();
  return outcome;
}

describe('answers', () => {
  const NO_LIST = { servers: [], last_servers: [] };
  const ACCOUNT = { username: 'u9', uid: 5, password: 'pw', servers: ['3'] };
  const LOGIN = { code: 0, loginName: 'u9', accountUniqueId: 5, lastServers: ['3'], msg: 'hi' };
  // Called without data, the answer has no data field at all, since JSON.stringify drops undefined
  // values.
  const ok = (data?: unknown) => JSON.stringify({ status: 0, info: 'hi', data });
  const no = JSON.stringify({ status: 3, info: 'no' });

  // Each row has the head, the call, the text of the answer or null, and the outcome. A refusal is
  // still an answer and gives a result. An unreadable or missing answer leaves the DASK password
  // login waiting, while its server list and the login by one key fail.
  it.each([
    ['DASK Browser', 'login(u1,pw)', ok(ACCOUNT), { gives: { ...LOGIN, data: ACCOUNT } }],
    ['DASK Browser', 'login(u1,pw)', no, { gives: { code: 3, msg: 'no' } }],
    ['DASK Browser', 'login(u1,pw)', HTML, { waits: true }],
    ['DASK Browser', 'login(u1,pw)', null, { waits: true }],
    ['DASK Browser', 'register(1,2,3)', ok(ACCOUNT), { gives: { ...LOGIN, lastServers: [] } }],
    ['DASK Browser', 'loginByOneKey(1)', null, { fails: [] }],
    ['DASK Browser', 'getServerList()', no, { gives: {} }],
    ['DASK Browser', 'getServerList()', HTML, { fails: [] }],
    ['DASK Browser', 'getNotice(DASK)', no, { gives: [] }],
    ['DASK_APPSTORE iOS', 'getServerList()', no, { gives: {} }],
    ['DASK_APPSTORE iOS', 'getServerList()', ok({}), { fails: [] }],
    ['DASK_APPSTORE iOS', 'isShowGuestOrAccount()', ok(), { gives: true }],
    ['DASK_APPSTORE iOS', 'isShowGuestOrAccount()', '', { gives: false }],
    ['DASK_APPSTORE iOS', 'isShowGuestOrAccount()', null, { fails: false }],
    ['VEXA Browser', 'getServerList()', no, { gives: NO_LIST }],
    ['VEXA Browser', 'getServerRoles(server)', no, { gives: { status: 3, info: 'no' } }],
    [
      'Nuvo_IOS iOS',
      'getServerList()',
      '{"status":"0","data":{"servers":[1]}}',
      { gives: NO_LIST },
    ],
    [
      'TW Android',
      'getServerList()',
      '[{"port":1}]',
      { gives: { ...NO_LIST, servers: [{ port: 9890 }] } },
    ],
    [
      'TW Android',
      'login(Me,pw)',
      '{"loginname":"t9"}',
      {
        gives: {
          code: 0,
          msg: '',
          data: { loginname: 't9' },
          loginName: 'Me',
          accountUniqueId: 't9',
          userName: 't9',
        },
      },
    ],
    ['TW Android', 'login(Me,pw)', '{"msg":"no"}', { gives: { code: -1, msg: 'no' } }],
    ['TW Android', 'login(Me,pw)', HTML, { gives: { code: -1, msg: '登录失败，请重试' } }],
  ])('%s: %s, answered %s', async (head, call, text, outcome) => {
    // reply is set after the edition and before the call, which reads it when its request is sent.
    playOn(head);
    reply = text;
    expect(await outcomeOf(call)).toEqual(outcome);
    // Object wraps results such as true, on which "in" would throw. A row counts as a login if its
    // expected result has a loginName.
    const isLogin = 'gives' in outcome && 'loginName' in Object(outcome.gives);
    // A login must leave the digest of the password, anything else must leave none. For
    // register(1,2,3) the stored one belongs to pw from the answer, not to the typed 2.
    expect(StorageMgr.instance.get('userPassword')).toBe(isLogin ? md5('pw') : null);
  });

  // Runs the whole table in one test, so that the log holds the output of all editions when it is
  // searched.
  it('logs nothing that is secret', async () => {
    for (const { head, call } of cases) {
      playOn(head);
      // A successful answer takes logins further than a failed one, past the point where the
      // password from the answer is handled.
      reply = ok(ACCOUNT);
      run(call).catch(() => {});
      await settle();
    }
    // The replacement for the app records every call.
    const own = vi
      .mocked(console.log)
      .mock.calls.filter(([from]) => !/^(iOS|Android): /.test(from));
    // Looks for the password itself, the beginning of its digest, the beginning of the application
    // key and any sign.
    expect(JSON.stringify(own)).not.toMatch(/pw|8fe4c114|0123456789abcdef|sign=/);
  });
});

describe('what the app tells', () => {
  // Goes in through SDKMgr as a text of JSON, so reading the text and finding the channel are
  // tested along with it.
  const tell = (result: object) => SDKMgr.sdkLoginResult(JSON.stringify(result));
  const outside = { unionid: 'un', openid: 'op' };

  it('logs a player in through WeChat and then through QQ, if both know him', () => {
    for (const head of ['DASK Android', 'DASK_APPSTORE iOS', 'VEXA Android']) {
      playOn(head);
      // Emptied for each edition, because beforeEach runs once for the test and not for each turn
      // of the loop.
      requests = [];
      tell({ code: 1001, ...outside, wxAppId: 'wx', qqAppId: 'qq' });
      tell({ code: 1001, ...outside, wxAppId: null });
      // The two results together must cause exactly two requests. The second has no app id to log
      // in with besides the null for WeChat.
      expect(requests).toHaveLength(2);
    }
  });

  // Lists edition, code and the texts expected. The same code may differ between editions: 2002
  // shows a text on DASK and nothing on Nuvo_IOS. Code 1000 causes no request on REZORURIZUV,
  // whose channel only looks for failures, and the unknown 4711 is passed over.
  it.each([
    ['DASK Android', 2002, ['已取消登录']],
    ['TW Android', 2001, ['登录被拒绝']],
    ['Nuvo_IOS iOS', 2000, ['登录失败，请重试']],
    ['Nuvo_IOS iOS', 2002, []],
    ['REZORURIZUV Android', 1000, []],
    ['DASK Android', 4711, []],
  ])('on %s: %s shows %s', (head, code, texts) => {
    playOn(head);
    tell({ code });
    // Compares all calls with their arguments, so a second text or an additional argument would
    // fail.
    expect(toast.mock.calls).toEqual(texts.map((text) => [text]));
    expect(requests).toEqual([]);
  });

  it('hands an outside login to the login flow, and a refusal to the player', async () => {
    playOn('VEXA Android');
    // Replaced so that the flow ends here. The test wants to see what is handed over, not what
    // Login does with it.
    const result = vi.spyOn(Login.instance, 'loginResult').mockImplementation(() => {});
    // The account stands in info, where _logInOutside of the maker's edition looks for it.
    reply = '{"status":0,"info":{"username":"u9","password":"pw"}}';
    tell({ code: 1002, ...outside, qqAppId: 'qq' });
    await settle();
    // The id is the name again, because the answer has no uid.
    const login = { code: 0, loginName: 'u9', accountUniqueId: 'u9' };
    expect(result.mock.calls).toEqual([[login, LOGIN_TYPE.QQ]]);
    expect(StorageMgr.instance.get('userPassword')).toBe(md5('pw'));

    playOn('DASK_APPSTORE iOS');
    // The status is 0 and there is an account in data, but info holds a text. The text has to win
    // and reach the player as a warning.
    reply = '{"status":0,"info":"no","data":{"username":"u8"}}';
    tell({ code: 1002, ...outside, qqAppId: 'qq' });
    await settle();
    expect(toast).toHaveBeenCalledWith('no', HYPER_TEXT_TYPE.WARNING);
  });

  it('waits for the real name of a player who has not given it', async () => {
    playOn('PEMBA_IOS iOS');
    const ask = vi.spyOn(SDKMgr.instance, 'sdkRealNameAuth');
    // One answer serves both services: verifyToken needs the uid, checkToken userinfo and idInfo.
    // Status 1 is what checkToken accepts.
    const data = { uid: 'g9', userinfo: { username: 'u9' }, idInfo: { verifyStatus: 1 } };
    reply = JSON.stringify({ status: 1, data });
    tell({ code: 1000, token: 't1' });
    await settle();
    expect(ask).toHaveBeenCalledOnce();
    // The guid has been taken over although the login stopped, while loginname still has its value
    // from the reset.
    expect(account).toMatchObject({ guid: 'g9', loginname: 'u1' });

    data.idInfo.verifyStatus = 2;
    // Has to be written again, since reply is a text and does not follow the change to data.
    reply = JSON.stringify({ status: 1, data });
    tell({ code: 1000, token: 't1' });
    await settle();
    // The answer names no servers, so serverId keeps the 7 it had.
    expect(account).toMatchObject({ loginname: 'u9', username: 'u9', serverId: '7' });
    expect(UIManager.instance.show).toHaveBeenCalledWith(
      ViewModule.MAIN_VIEW,
      ViewShowType.REPLACE_ALL,
    );
  });
});

describe('payments', () => {
  // The tests add a "/" to the role's name, which encodeURI would not touch. It therefore appears
  // as "/" in the signs and as %2F in the addresses.
  const NAME = encodeURI('刘备');
  // Joins appid 1, u1, pw, gameid 9, server 7 and the time, the values that also stand in
  // DASK_PHONE.
  const SIGN = md5(`1u1pw971700000000${keys.app}`);
  // Android signs the role's name unencoded and the platform last. The sign for iOS in the next
  // line has loginname twice, the encoded name and the fixed words vexa and ios.
  const ANDROID_SIGN = md5(`U1u1刘备/71700000000VEXA${keys.mobilePay}`);
  const IOS_SIGN = md5(`u1u1${NAME}/zol71700000000vexaios${keys.mobilePay}`);
  const DASK_PHONE = `http://publisher/mobileapi/pay/appid/1/username/u1/password/pw/gameid/9/serverid/7/comment/corvel,android/time/1700000000/sign/${SIGN}/x/1`;
  const VEXA_PHONE = `http://maker/Mobpay/index//serverid/7/gameid/zol/username/U1/login_name/u1/role_name/${NAME}%2F/agent`;

  // The addition "/x/1" has to end up behind the sign where a page takes one. The regional pages
  // ignore it, as their getPayUrl has no parameter, and REZORURIZUV has no page because its app
  // takes the money.
  it.each([
    ['DASK Browser', 'http://publisher/pay/index/game/9/s/7/loginname/u1/x/1'],
    ['DASK iOS', DASK_PHONE],
    ['DASK Android', `${DASK_PHONE}/aid/1001`],
    ['VEXA Browser', 'http://maker/pay/index/game/zol/s/7/loginname/u1/x/1'],
    ['VEXA Android', `${VEXA_PHONE}/VEXA/client/android/time/1700000000/sign/${ANDROID_SIGN}/x/1`],
    ['VEXA iOS', `${VEXA_PHONE}/vexa/client/ios/time/1700000000/sign/${IOS_SIGN}/x/1`],
    ['REZORURIZUV Android', ''],
    ['TW Android', 'http://regional/Mobile/pay.html?gc=zol&sv=7'],
    ['ZIDIZIRUD Android', 'http://regional/shop/bill.do'],
  ])('%s pays at %s', (head, address) => {
    playOn(head);
    // The slash would split the segment in the address if it were not escaped.
    account.role.accName = '刘备/';
    // Put into the storage directly, since no login runs here and DASK's phone page carries the
    // password.
    StorageMgr.instance.set('userPassword', 'pw');
    expect(account.server.channelHandler.getPayUrl('/x/1')).toBe(address);
  });

  // Covers the three ways to attach fields: as segments, behind an existing "?", and with a "?" of
  // their own.
  it.each([
    ['DASK Browser', 'http://publisher/pay/index/game/9/s/7/loginname/u1/x/1/y/2'],
    ['TW Android', 'http://regional/Mobile/pay.html?gc=zol&sv=7&x=1&y=2'],
    ['ZIDIZIRUD Android', 'http://regional/shop/bill.do?x=1&y=2'],
  ])('%s sells gifts at %s', (head, address) => {
    playOn(head);
    expect(account.server.channelHandler.getOrderUrl('/x/1/y/2')).toBe(address);
  });

  it('asks the App Store for what it sells', () => {
    playOn('DASK_APPSTORE iOS');
    // Replaced to catch the orders before they reach the app.
    const order = vi.spyOn(SDKMgr.instance, 'sdkPay').mockImplementation(() => {});
    const store = AppStorePlatform.Instance(AppStorePlatform);
    store.pay(6.9);
    // Finds no package at this price and must order nothing, like the unknown gift 'none' below.
    // Five calls therefore leave three orders.
    store.pay(7);
    store.pay(0, '10019');
    // A gift id may come as a number, and the order still has to carry it as text.
    store.pay(0, 1809);
    store.pay(0, 'none');
    expect(order.mock.calls.flat()).toEqual([
      '{"num":6.9,"giftid":"","product":"145708410060"}',
      '{"num":0,"giftid":"10019","product":"582006"}',
      '{"num":0,"giftid":"1809","product":"1500180172335"}',
    ]);
    const products = JSON.parse(SDKMgr.getAppleStoreProducts());
    // The list begins with the 6 packages of gold, the pass and the 10 price steps for gifts.
    // Products beyond these 17 may follow, among them the one checked next.
    expect(products.slice(0, 17)).toEqual(AppStorePlatform.getProducts());
    expect(products).toContain('150018017');
  });

  it('reports a receipt until somebody has taken it, also after a restart', async () => {
    playOn('DASK_APPSTORE iOS');
    // Receipts outlive a test in the storage, and beforeEach does not remove them. One left behind
    // would be reported here as well.
    StorageMgr.instance.rm('unreported_receipts');
    SDKMgr.sdkLoginResult('{"code":3000,"receipt":"r1","ext":""}');
    await settle();
    // Imitates a new start of the app by creating the channel again, which makes it report what
    // the storage still holds. Another player is logged in by then, so an equal form proves that a
    // receipt stays with its buyer.
    const restart = async () => {
      requests = [];
      account.loginname = 'somebody else';
      new DaskAppStore();
      await settle();
      return Promise.all(requests.map((request) => request.text()));
    };
    // reply is still null, so this first report fails and the receipt has to be kept.
    const [form] = await Promise.all(requests.map((request) => request.text()));
    expect(form).toContain('login_name=u1');
    expect(await restart()).toEqual([form]);
    // Any answer counts as taken, even one that cannot be read. The next restart still sends the
    // receipt, because it learns of the answer only afterwards, and the one after that sends
    // nothing.
    reply = HTML;
    expect(await restart()).toEqual([form]);
    expect(await restart()).toEqual([]);
  });
});

// Pairs each class with the codes of the editions it serves, separated by spaces.
it.each([
  [Dask, 'NONE DASK DASK99 DASK1344Pre LOCAL_TEST CORVELUC DASK_TEST_IOS TEST'],
  [DaskAppStore, 'DASK_APPSTORE DASK_APPSTORE_TEST'],
  [Vexa, 'VEXA'],
  [VexaPlatform, 'VEXAPLATFORM REZORURIZUV VEXAOPPO VEXAHTC TESTFORCEUPDATE ZOLGOOGLE'],
  [TW, 'TW ZIDIZIRUD'],
  [Nuvo_IOS, 'Nuvo_IOS'],
  [NuvoZF_IOS, 'NuvoZF_IOS'],
  [Pemba_IOS, 'PEMBA_IOS'],
])('$name serves %s', (channel, codes) => {
  for (const code of codes.split(' ')) {
    // Compares the class itself, so a subclass or a sibling with the same base, such as Vexa for
    // VexaPlatform, would not pass.
    expect(ChannelFactory.getChannel(code as ChannelEnum).constructor).toBe(channel);
  }
});
