/*
 * Plays the greeting pictures through on a test stage: a case offers pictures as an activity,
 * brings the player into the city and taps whatever opens. Taps are recorded by a stub for
 * `window.open`. Stage, role and stub are shared, so they are reset before each case.
 */
import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, it, vi } from 'vitest';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { PatFaceInfo } from './ActivityInfos';

const OWN = [ChannelEnum.DASK];
const OTHER = [ChannelEnum.VEXA, 7];
const leadTo = vi.fn();

const { role, server } = await openTestStage();
vi.stubGlobal('window', { open: leadTo });

beforeEach(() => {
  leadTo.mockClear();
  role.resetVars();
});

/**
 * Keys start at 1, since the model counts up from 0 before it looks a picture up. A null leaves
 * its key without a picture, which ends the row: after 1, 2, null the fourth is not reached.
 */
const offer = (...plats: (PatFaceInfo['plat'] | null)[]) => {
  const pictures = plats.map((plat, index) => [
    index + 1,
    plat === null ? undefined : { imgId: '', plat, id: '0', url: `https://news/${index + 1}` },
  ]);
  beginActivity(server, ACTIVITY_TYPE.PATFACE, Object.fromEntries(pictures));
};
const enterCity = async () => {
  await openView(ViewModule.MAIN_CITY_VIEW);
  await settle();
};
const pictureNow = () => UIManager.instance.getView(ViewModule.PATFACE_VIEW)?.node;

/** Looks at all pictures, and gives what a tap on each leads to. */
async function lookThrough(): Promise<string[]> {
  leadTo.mockClear();
  for (let picture = pictureNow(); picture; picture = pictureNow()) {
    tap(picture.find('board/picture')!);
    await settle();
  }
  return leadTo.mock.calls.map(([address]) => String(address).at(-1)!);
}

it.each([
  { plats: [OWN, OWN, null, OWN], seen: ['1', '2'] },
  { plats: [OTHER, OWN], seen: ['2'] },
  { plats: [undefined, OTHER], seen: [] },
])('shows $seen of $plats, once', async ({ plats, seen }) => {
  offer(...plats);
  expect(pictureNow()).toBeUndefined();
  await enterCity();
  expect(await lookThrough()).toEqual(seen);
  // The index has left 0 by now, even where no picture was shown, so neither a check nor a new
  // offer starts the row again.
  role.patFace.checkShowPatface();
  offer(OWN);
  await settle();
  expect(pictureNow()).toBeUndefined();
});

it('keeps a picture away until the day is over if the player wants so', async () => {
  vi.setSystemTime(new Date(2027, 0, 5, 2));
  await enterCity();
  offer(OWN, OWN);
  await settle();
  tap(pictureNow()!.find('toggle')!);
  tap(pictureNow()!.find('board/btnClose')!);
  await settle();
  expect(await lookThrough()).toEqual(['2']);
  const again = async (hour: number) => {
    vi.setSystemTime(new Date(2027, 0, 5, hour));
    role.resetVars();
    offer(OWN, OWN);
    await settle();
    return lookThrough();
  };
  // The hidden picture is still away at 3 o'clock and back at 4, so the day does not change at
  // midnight.
  expect([await again(3), await again(4)]).toEqual([['2'], ['1', '2']]);
});
