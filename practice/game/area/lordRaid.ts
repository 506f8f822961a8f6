/*
 * Decides whether one simulated lord may attack another and fights the battle without involving
 * the player. raidLord does not check canRaid itself, so callers have to ask first.
 */
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { armyOf } from '../../battle/armies';
import type { BattleOutcome } from '../../battle/Battlefield';
import type { Service } from '../feature';
import { ATTACKED, isProtected, protect, tellCity } from '../homes';
import type { Player } from '../Player';

export const canRaid = (attacker: Player, victim: Player): boolean =>
  victim.info.country_id !== attacker.info.country_id && !isProtected(victim);

/** Attack of one simulated lord on another. */
export function raidLord(attacker: Player, victim: Player, service: Service): BattleOutcome {
  const outcome = service.battlefield.fight(armyOf(attacker), armyOf(victim), {
    kind: ReportFieldTypeEnum.PVP_PLUNDER,
  });
  // Counted whatever the result, but only a defeat brings protection, so a lord who holds out can
  // be raided again.
  victim.today.add(ATTACKED);
  if (outcome.result === BattleResultEnum.WIN) protect(victim);
  tellCity(victim, service);
  return outcome;
}
