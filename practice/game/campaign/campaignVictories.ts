/*
 * Works out what a campaign victory is worth and records it. Before a battle `withFestival` raises
 * the merit among the spoils; afterwards `gradeOf` rates the losses, `bookVictory` stores the
 * result and opens new chapters, and `tellDrops` puts the spoils into the message. Lasting changes
 * go into the player's `beaten` and `counterpart_loc`, and the client is told of each addition.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { BattleDropedInfo } from '@/network/protocol/ProtocolBattle';
import type { RewardRow } from '@/static_data/RewardRow';
import { sum } from '@/utils/sum';
import type { Army, Losses } from '../../battle/Army';
import type { PracticeLink } from '../../link/PracticeLink';
import { skillShareOf } from '../main_city/cityFigures';
import type { Player } from '../Player';
import { shareOfCorps } from '../technology/technologies';
import { chaptersAfter } from './chapters';
import { noteVictory } from './victories';

const GRADES = CommonConfig.EVALUATE_ARY.length;

export interface Won {
  readonly chapter: number;
  readonly npcId: number;
  readonly grade: number;
}

/** Counts a victory, and opens the next places on the map. */
export function bookVictory(player: Player, send: PracticeLink['send'], won: Won): void {
  const { chapter, npcId, grade } = won;
  // Every victory is counted, while `pass` acts on the first one over an enemy alone.
  noteVictory(player, chapter, npcId, grade);
  pass(player, send, chapter, npcId);
  player.deeds.add('victory');
}

function pass(
  { beaten, info }: Player,
  send: PracticeLink['send'],
  chapter: number,
  npcId: number,
): void {
  const all = beaten.get(chapter) ?? new Set();
  // Repeated victories stop here, so the client hears of an enemy once.
  if (all.has(npcId)) return;
  beaten.set(chapter, all.add(npcId));
  send(Protocol.S_2_C_ADD_PASS_NPCID, { instance_id: chapter, npc_id: npcId });
  // `chaptersAfter` names all chapters open at this point, including earlier ones. After the 12th
  // enemy of chapter 1 it gives 2, 60 and 201, but 60 was opened by the 11th and is dropped here.
  const opened = chaptersAfter(chapter, all).filter((id) => !info.counterpart_loc.includes(id));
  if (opened.length === 0) return;
  info.counterpart_loc.push(...opened);
  send(Protocol.S_2_C_ADD_NEW_INSTANCE, { instance_id_ary: opened });
}

/** Grade from 1, the best, by the share of lost soldiers. */
export function gradeOf({ units }: Army, losses: Losses): number {
  // Must not be 0, or the division fails to give a grade; `attack` refuses an army without units
  // beforehand. With five grades, 30 lost of 100 soldiers would give 1 + floor(0.3 * 4) = 2, and
  // the worst grade needs the loss of all.
  const before = sum(units.map(({ curSoldierNum }) => curSoldierNum));
  return 1 + Math.floor((sumOf(losses) / before) * (GRADES - 1));
}

export const sumOf = (losses: Losses): number => sum(losses.values());

/** Spoils with the merit bonuses of festivals, corps and skills. */
export function withFestival(player: Player, spoils: readonly RewardRow[]): RewardRow[] {
  const { BATTLE_ACHIEVEMENT_PERCENT: effect } = EFFECT_TYPE;
  // The shares are added, not multiplied: 0.1 from the corps and 0.05 from skills make a rate of
  // 1.15. The festival bonus then applies to the raised value.
  const rate = 1 + shareOfCorps(player, effect) + skillShareOf(player, effect);
  return spoils.map((one) =>
    one.costType === Kind.MILITARY
      ? { ...one, value: player.withBonus(FS_INCOME_TYPE.FS_ADD_BATTLE_GESTE, one.value * rate) }
      : one,
  );
}

/** Spoils in the format of the battle's message. */
export function tellDrops(rewards: readonly RewardRow[]): BattleDropedInfo {
  const drops = new BattleDropedInfo();
  // Merit adds up over several rows; for the other kinds the message has one place, so a later row
  // replaces an earlier one.
  for (const { costType, value, num = 0 } of rewards) {
    if (costType === Kind.MILITARY) drops.geste += value;
    if (costType === Kind.EQUIPMENT) drops.item_id = value;
    if (costType === Kind.PURPLE_JADE || costType === Kind.ORANGE_JADE) {
      Object.assign(drops, { jade_type: costType, jade_num: value });
    }
    // For materials and skill cards `value` is the id and `num` the amount, whereas for jade
    // `value` is the amount itself.
    if (costType === Kind.MATERIAL) {
      Object.assign(drops, { material_id: value, material_num: num });
    }
    if (costType === Kind.SKILL_CARD) {
      Object.assign(drops, { skill_card_id: value, skill_card_num: num });
    }
  }
  return drops;
}
