import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { armyOf, duelistOf } from '../practice/battle/armies';
import type { Game } from '../practice/game/Game';
import type { Player } from '../practice/game/Player';

const SERVER = '1';
const SEED = 5;

/**
 * Lets the mightiest lords fight in every way, once with a player at their side, and gives the ids of the reports.
 * The fights are always the same.
 */
export function fightSamples(game: Game, player: Player) {
  const { battlefield } = game;
  const [one, other, ...others] = game.lordsOn(SERVER).slice(-7);
  const attackers = [player, one, other].map((lord) => armyOf(lord));
  const defenders = others.map((lord) => armyOf(lord));
  const merit = { type: Kind.MILITARY, nums: 500 };
  const spoils = { atkIndex: 0, nums: 1, rewardAry: [merit], equipId: 0, towerOrder: 0 };
  const [duelist, rival] = [one, other].map((lord) => duelistOf(lord, lord.generals[0].id));
  return {
    single: battlefield.fight(armyOf(one), armyOf(other), { seed: SEED }).reportId,
    group: battlefield.fightTeams(
      { name: '先锋军', armies: attackers },
      { name: '虎威营', armies: defenders },
      { seed: SEED, rewards: () => [spoils] },
    ).reportId,
    duel: battlefield.duel(duelist, rival, SEED).reportId,
  };
}
