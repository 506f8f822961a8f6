import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { armyOf } from '../../battle/armies';
import type { BattleOutcome } from '../../battle/Battlefield';
import type { Service } from '../feature';
import { ATTACKED, tellCity } from '../homes';
import type { Player } from '../Player';
import { endOf, secondsUntil } from '../time';

/** Seconds for which a beaten lord is protected. */
const PROTECTION = 3600;

export const canRaid = (attacker: Player, { info, countdowns }: Player): boolean =>
  info.country_id !== attacker.info.country_id &&
  secondsUntil(countdowns.get(CDTimeEnum.PROTECTED)) === 0;

/** Attack of one simulated lord on another. */
export function raidLord(attacker: Player, victim: Player, service: Service): BattleOutcome {
  const outcome = service.battlefield.fight(armyOf(attacker), armyOf(victim), {
    kind: ReportFieldTypeEnum.PVP_PLUNDER,
  });
  victim.today.add(ATTACKED);
  if (outcome.result === BattleResultEnum.WIN) {
    victim.countdowns.set(CDTimeEnum.PROTECTED, endOf(PROTECTION));
  }
  tellCity(victim, service);
  return outcome;
}
