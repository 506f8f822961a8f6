import '@/cache/role/roleModels';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { HotUpdate } from '@/cache/hot_update/HotUpdate';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { host, NativeStandIn, screen } from '@/engine';
import { Login } from '@/login/Login';
import { StorageMgr } from '@/login/StorageMgr';
import { Connection } from '@/network/Connection';
import { ErrorManager } from './ErrorManager';
import { SDKMgr } from './SDKMgr';
import { UpdateManager } from './UpdateManager';

const { DASK, DASK_APPSTORE, VEXA, VEXAVIVO } = ChannelEnum;
let sdk: SDKMgr;
let app: NativeStandIn;

/** A client that has only just started in an app. */
function startIn(system: 'Android' | 'iOS', answers: NativeStandIn['answers'] = {}): void {
  app = new NativeStandIn(system);
  Object.assign(app.answers, answers);
  vi.spyOn(app, 'call');
  host.native = app;
  // The manager is a singleton; without this reset it would keep what it learned from the previous
  // app, such as the edition.
  Reflect.set(SDKMgr, '_instance', null);
  sdk = SDKMgr.instance;
}

const callsOf = (method: string) =>
  vi.mocked(app.call).mock.calls.filter(([, name]) => name === method);

beforeAll(() => {
  screen.root.addComponent(UpdateManager);
});

beforeEach(() => {
  vi.restoreAllMocks();
});

it('answers for the app in a browser', () => {
  host.native = null;
  sdk = SDKMgr.instance;
  expect([sdk.getPlatform(), sdk.getGameVersionName(), sdk.getEquipmentId()]).toEqual([
    DASK,
    '3.0.1.0',
    '',
  ]);
  expect(sdk.getLoginName()).toMatch(/^[0-9A-F]{32}$/);
  expect(sdk.sdkSubmitError('{}')).toBe(false);
});

it('asks Android once for its edition, and iOS each time', () => {
  startIn('Android', { getChannelPlatform: 'CORVEL' });
  expect([sdk.getPlatform(), sdk.getPlatform()]).toEqual([DASK, DASK]);
  expect(callsOf('getChannelPlatform')).toHaveLength(1);
  startIn('iOS', { getPlatform: DASK_APPSTORE });
  expect([sdk.getPlatform(), sdk.isAppStore()]).toEqual([DASK_APPSTORE, true]);
  expect(callsOf('getPlatform')).toHaveLength(2);
});

// The ad id decides for DASK alone: VEXAVIVO asks even with an empty one, and VEXA does not ask
// even with the id that makes DASK do so.
it.each([
  [VEXAVIVO, '', true],
  [DASK, '112898', true],
  [DASK, '108981', false],
  [VEXA, '112898', false],
])('asks for permissions first in %s with ad id "%s": %s', (edition, getCorvelAid, isAsked) => {
  startIn('Android', { getChannelPlatform: edition, getCorvelAid });
  expect(sdk.needPrivacyFirst()).toBe(isAsked);
});

it('goes on without what a device cannot tell', () => {
  startIn('Android', {
    getOaid: () => {
      throw new Error('none');
    },
  });
  expect(sdk.getOaid()).toBe('');
});

it('forgets the account that the player has left in the app', () => {
  startIn('iOS');
  const gotoLogin = vi.spyOn(Login.instance, 'gotoLogin').mockImplementation(() => {});
  const send = vi.spyOn(Connection.get(), 'send');
  StorageMgr.instance.set('loginName', 'zhao');
  SDKMgr.nativeExchangeAccount();
  expect(send).not.toHaveBeenCalled();
  expect(StorageMgr.instance.get('loginName')).toBeNull();
  expect(gotoLogin).toHaveBeenCalledOnce();
});

// With four values the fourth is the content, and the name joins the third, two spaces and at most
// ten characters of the fourth, so `ABCDEFGHIJKL` is cut after `J`. With two values, each goes on
// its own line under the name `error`.
it.each([
  [['file', 3, 'M', 'ABCDEFGHIJKL'], { content: 'ABCDEFGHIJKL', name: 'M  ABCDEFGHIJ' }],
  [['file', 3, 'M', 'ABC'], { content: 'ABC', name: 'M  ABC' }],
  [['a', 'b'], { content: 'a\nb\n', name: 'error' }],
])('reports the script error %j, without starting an update', (values, report) => {
  startIn('Android', { getGameVersionName: '3.0.2', getChannelPlatform: VEXA });
  new ErrorManager()._handleError(...values);
  const [[, , text]] = callsOf('submitError');
  expect(JSON.parse(text)).toEqual({ ...report, version: '3.0.2--VEXA-1334' });
  expect(HotUpdate.hasInit).toBe(false);
});
