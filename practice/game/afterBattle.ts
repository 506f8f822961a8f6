import { BattleReportTypeEnum } from '@/core/enum/BattleEnum';
import { EFFECT_TYPE, MAX_LIMIT } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { experienceForLevel } from '@/rules/battleExperience';
import { recoveredBy } from '@/rules/lordSkills';
import type { Losses } from '../battle/Army';
import type { PracticeLink } from '../link/PracticeLink';
import { isBeginner, learn, tellGenerals } from './general/generals';
import { tellBenefit } from './messages';
import type { Player } from './Player';
import { tellPower } from './power';
import { typeValue } from './table';
import { shareOfCorps } from './technology/technologies';

/** Share of the lost soldiers who return; the lord's skill adds to it. */
const WOUNDED = 0.3;
/** Number of battles against equals between two levels of a general. */
const BATTLES_FOR_LEVEL = 10;

/** Sends a battle to the player's screen. */
export const showBattle = (
  send: PracticeLink['send'],
  report_id: string,
  battle_type = BattleReportTypeEnum.SINGLE,
): void =>
  send(Protocol.S_2_C_BATTLE_RES, { battle_type, report_id, battle_cool_down: 0, server_id: '' });

/**
 * Applies a battle to the player's generals: the reserve replaces lost soldiers, and they gain
 * experience by the enemy's level.
 */
export function comeHome(
  player: Player,
  send: PracticeLink['send'],
  losses: Losses,
  foeLevel: number,
): void {
  const fighters = player.generals.filter(({ id }) => losses.has(id));
  const rate = typeValue('MaxLimit', MAX_LIMIT.GENERAL_UP_EXP_RATE);
  const lesson = Math.ceil(experienceForLevel(foeLevel, rate) / BATTLES_FOR_LEVEL);
  for (const general of fighters) {
    refill(player, general, losses.get(general.id) ?? 0);
    learn(player.level, general, lesson);
  }
  tellGenerals(send, ...fighters);
  tellBenefit(player, send);
  tellPower(player, send);
}

function refill(player: Player, general: GeneralInfo, loss: number): void {
  const points = player.skillPoints.get(EFFECT_TYPE.POSTWAR_RECOVER_PERCENT) ?? 0;
  const ofCorps = shareOfCorps(player, EFFECT_TYPE.POSTWAR_RECOVER_PERCENT);
  const wounded = Math.min(1, WOUNDED + recoveredBy(points) + ofCorps);
  general.current_soldiers -= Math.ceil(loss * (1 - wounded));
  fillRanks(player, general);
}

/** Refills a general's soldiers from the reserve; a beginner's soldiers are free. */
export function fillRanks({ info, level }: Player, general: GeneralInfo): void {
  if (isBeginner(level)) {
    general.current_soldiers = general.max_soldiers;
    return;
  }
  const recruits = Math.min(general.max_soldiers - general.current_soldiers, info.soldier_num);
  general.current_soldiers += recruits;
  info.soldier_num -= recruits;
}
