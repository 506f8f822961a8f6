/*
 * Checks that recruited generals join the default formation while it has free places, and that a
 * higher drill ground opens a place for one who had to wait. The awaits let queued work run before
 * the members are read.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { Protocol } from '@/network/protocol/Protocol';
import generals from '../general/generals.feature';
import formations from './formations.feature';

test('recruits take the free places of the army, and wait for new ones', async () => {
  const { player, ask } = play([formations, generals]);
  const members = () => [...player.formations.get(player.defaultFormation)!.generals.values()];
  const recruit = async (general_id: number) => {
    player.recruits.set(general_id, { ...player.generals[0], id: general_id });
    ask(Protocol.C_2_S_RECRUIT_GENRAL, { general_id });
    await null;
  };
  // There are three places for the first general, 27 and 65, so 68 stays out.
  for (const id of [27, 65, 68]) await recruit(id);
  expect(members()).toEqual([player.generals[0].id, 27, 65]);

  player.buildings.set(BuildEnum.GROUND, 6);
  player.deeds.add('build');
  await null;
  expect(members()).toHaveLength(4);
});
