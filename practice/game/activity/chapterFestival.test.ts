/*
 * Plays the chapter activity through its messages, with the campaign loaded beside it. A listener
 * keeps the latest day value in `told`, while `enter` asks for the chapter and `grow` changes the
 * level and then sends a keep-alive, so that the server notices the change. The steps build on one
 * another and must stay in this order.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_ActivityDay } from '@/network/protocol/ProtocolActivity';
import campaign from '../campaign/campaign.feature';
import chapter from './festivalChapter.feature';
import { runOf } from './festivals';

const { INSTANCE_ACTIVITY } = ACTIVITY_TYPE;

test('an activity opens a chapter that fits the lord, and brings its enemies back with each run', () => {
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  const { player, ask, listen } = play([chapter, campaign]);
  let told = 0;
  listen((id, values) => {
    if (id === Protocol.S_2_C_ACTIVITY_DAY) told = (values as Protocol_S2C_ActivityDay).value;
  });
  /** Enters the chapter, and returns its beaten enemies. */
  const enter = () => {
    const answers = ask(Protocol.C_2_S_ACTIVITY_INSTANCE_INFO, {
      activity_type: INSTANCE_ACTIVITY,
    });
    return answers.get(Protocol.S_2_C_ACTIVITY_INSTANCE_INFO);
  };
  const grow = (level: number) => {
    player.buildings.set(BuildEnum.MAIN_CITY, level);
    ask(Protocol.C_2_S_KEEP_ALIVE, {});
  };
  grow(73);
  // At level 73 neither chapter fits, so the request gets a day message with -1 instead of chapter
  // info.
  expect([enter(), told]).toEqual([undefined, -1]);
  grow(74);
  expect([enter(), told]).toEqual([{ instance_id: 150, npc_id_ary: [] }, 150]);
  expect(player.info.counterpart_loc).toContain(150);
  grow(120);
  // Nobody entered here: the keep-alive in `grow` alone must announce the harder chapter.
  expect(told).toBe(166);

  player.beaten.set(166, new Set([16601]));
  expect(enter()).toMatchObject({ npc_id_ary: [16601] });
  // `endTime` is in seconds and the clock in milliseconds; one second past the end brings on the
  // next run.
  vi.setSystemTime((runOf(INSTANCE_ACTIVITY)!.endTime + 1) * 1000);
  ask(Protocol.C_2_S_KEEP_ALIVE, {});
  expect(enter()).toMatchObject({ npc_id_ary: [] });
});
