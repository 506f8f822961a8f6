/*
 * Tests offices, nobility and the prestige from duels by playing the features with a practice
 * player. Requests go through ask(), and a refusal shows either as a failure code or as the lack
 * of the expected answer.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import corps from '../crops/corps.feature';
import generals from '../general/generals.feature';
import { officeExpOf, officeOf, offices } from './offices';
import officesFeature from './offices.feature';
import protection from './protection.feature';

const LAST = 786_818;

test('prestige and the experience in office always mean the same office', () => {
  const { player } = play([]);
  expect([officeOf(player), officeExpOf(player)]).toEqual([undefined, 0]);
  for (const { prestige } of offices.official) {
    // Tries each office exactly at its threshold and a little above it.
    for (const more of [0, 99]) {
      // Adds the difference to what the player has, so he ends with exactly prestige + more.
      player.goods.add(Kind.PRESTIGE, prestige + more - player.goods.get(Kind.PRESTIGE));
      expect(offices.getOfficerByExp(officeExpOf(player))).toBe(officeOf(player));
    }
  }
});

test('an office pays once a day, raises the fight power, and brings its general', () => {
  const { player, ask } = play([officesFeature, generals]);
  const draw = () => ask(Protocol.C_2_S_DRAW_SALARY, {}).get(Protocol.S_2_C_DRAW_SALARY);
  const recruit = (index: number) =>
    ask(Protocol.C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, { index }).get(
      Protocol.S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL,
    );
  // Without prestige there is no office: the salary answers with a failure, while the recruiting
  // request brings no message of its own kind.
  expect([draw(), recruit(1)]).toEqual([{ ret: 1 }, undefined]);
  player.goods.add(Kind.PRESTIGE, 65_052);
  expect(player.powerShares.officialRate).toBe(officeOf(player)?.atkDamageRate);
  const silver = player.goods.get(Kind.COIN);
  expect([draw(), draw()]).toEqual([{ ret: 0 }, { ret: 1 }]);
  expect(player.goods.get(Kind.COIN) - silver).toBe(officeOf(player)?.salary);
  // Only the first request succeeds. The second names an office that has already brought its
  // general, and neither refusal sends a recruiting message.
  expect([recruit(1), recruit(1), recruit(2)]).toEqual([
    { index: 1, general_id: 14 },
    undefined,
    undefined,
  ]);
  expect(player.generals.some(({ id }) => id === 14)).toBe(true);
});

test('who holds the last office rises with the duels that he wins, as far as the week allows', () => {
  const { player, ask } = play([protection]);
  const look = () =>
    ask(Protocol.C_2_S_BATTLE_PROTECT_INFO, {}).get(
      Protocol.S_2_C_BATTLE_PROTECT_INFO,
    ) as Answers['S_2_C_BATTLE_PROTECT_INFO'];
  const claim = () =>
    ask(Protocol.C_2_S_BATTLE_PROTECT_LEVEL_REWARD, {}).get(
      Protocol.S_2_C_BATTLE_PROTECT_LEVEL_REWARD,
    );
  const claimWeek = () =>
    ask(Protocol.C_2_S_BATTLE_PROTECT_WEEK_REWARD, {}).get(
      Protocol.S_2_C_BATTLE_PROTECT_WEEK_REWARD,
    );
  player.goods.add(Kind.PRESTIGE, LAST);
  // This win comes before the main city is raised, and the next check expects that it earned no
  // experience.
  player.onDuel?.(true);
  // No reward is available yet, and no red dot is shown.
  expect(look()).toMatchObject({ level: 0, exp: 0, level_reward: 0, week_reward: 1 });
  expect([claim(), claimWeek()]).toEqual([undefined, undefined]);

  player.buildings.set(BuildEnum.MAIN_CITY, 250);
  // The same lord now has a gift to take at level 0, so the last level taken reads -1.
  expect(look()).toMatchObject({ level: 0, level_reward: -1, week_reward: 0 });
  for (let fight = 0; fight < 200; fight++) player.onDuel?.(true);
  // Levels use up exp but not the week's total: of 4800 earned, 640 are left, so the four levels
  // took 4160.
  expect(look()).toMatchObject({ week_exp: 4800, level: 4, exp: 640 });
  // One claim covers the levels from 0 to 4 together, which leaves nothing for the second.
  expect([claim(), claim()]).toEqual([{ draw_level: 0, cur_level: 4 }, undefined]);
  expect(claimWeek()).toMatchObject({ money: 28_000, item_id: 1222 });
  expect(claimWeek()).toBeUndefined();
});

test('the corps adds to the prestige of a duel', () => {
  const { player } = play([protection, corps], true);
  const gainOf = (level: number) => {
    player.corps!.studies.set(34, { level, progress: 0 });
    const before = player.goods.get(Kind.PRESTIGE);
    player.onDuel?.(true);
    return player.goods.get(Kind.PRESTIGE) - before;
  };
  // Dividing the two gains removes the basic prestige of a duel, so only the factor of the study
  // at level 100 remains: 30% more than at level 0.
  expect(gainOf(100) / gainOf(0)).toBeCloseTo(1.3);
});
