import { expect, it, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { HotUpdate } from '@/cache/hot_update/HotUpdate';
import { ViewModule } from '@/core/enum/ViewModule';
import { host, NativeStandIn, screen } from '@/engine';
import { Init } from './Init';
import { UIManager } from './UIManager';
import { UpdateManager } from './UpdateManager';

it('lets nothing leave an Android phone before the player has agreed, and then goes on', () => {
  host.native = new NativeStandIn('Android');
  screen.root.addComponent(UpdateManager);
  const report = vi.fn();
  Object.assign(Account.get().server.channelHandler, { sendEquipmentInfo: report });
  const update = vi.spyOn(HotUpdate.prototype, 'init').mockImplementation(() => {});
  const show = vi.spyOn(UIManager.instance, 'show').mockImplementation(() => {});

  new Init()['_enter']();
  const [[view, , , accept]] = show.mock.calls;
  expect(view).toBe(ViewModule.LOGIN_AGREEMENT_VIEW);
  expect([report.mock.calls.length, update.mock.calls.length]).toEqual([0, 0]);
  // Accepting stores the mark and runs `_enter` again, which now passes the consent check and goes
  // on to the report and the update.
  (accept as () => void)();
  expect([report.mock.calls.length, update.mock.calls.length]).toEqual([1, 1]);
});
