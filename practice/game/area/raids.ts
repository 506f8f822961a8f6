import { BattleFailedEnum, BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { BUILTIN_TASK_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { armyOf } from '../../battle/armies';
import type { BattleOutcome } from '../../battle/Battlefield';
import { timesOf } from '../activity/serverEvent';
import { comeHome, showBattle } from '../afterBattle';
import type { Service } from '../feature';
import { ATTACKED, isProtected, protect, tellCity } from '../homes';
import type { Player } from '../Player';
import { tellCountdowns } from '../role/countdowns';
import { endOf, secondsUntil } from '../time';
import { reportRaid } from './raidLetters';

/** Merit of a victory for each of the enemy's levels. */
const MERIT_OF_LEVEL = 5;
/** Seconds until the army can attack again. */
const ATTACK_COOLDOWN = 300;

/** Attacks another lord's city, or sends the reason for a refusal. */
export function raid(
  player: Player,
  enemy: Player | undefined,
  service: Service,
): BattleResultEnum | null {
  // The enemy must exist, be unprotected, and not be the player himself.
  if (!enemy || enemy === player || isProtected(enemy)) {
    const failed_res = BattleFailedEnum.IN_PROTECTTIME;
    service.send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
    return null;
  }
  const outcome = fightLord(player, enemy, ReportFieldTypeEnum.PVP_PLUNDER, service);
  if (!outcome) return null;
  const { result } = outcome;
  enemy.today.add(ATTACKED);
  player.deeds.add('raid');
  if (result === BattleResultEnum.WIN) protect(enemy);
  tellCity(enemy, service);
  enemy.mailbox.post(reportRaid(player, enemy, outcome, 0));
  return result;
}

/** Fights a lord, if the army is ready, and shows the battle. */
export function fightLord(
  player: Player,
  enemy: Player,
  kind: ReportFieldTypeEnum,
  service: Service,
): BattleOutcome | null {
  if (!march(player, service)) return null;
  const outcome = clash(player, enemy, kind, service);
  showBattle(service.send, outcome.reportId);
  return outcome;
}

/** Fights a lord, and applies the losses and the merit. */
export function clash(
  player: Player,
  enemy: Player,
  kind: ReportFieldTypeEnum,
  { send, gain, battlefield, everyone }: Service,
  army = armyOf(player),
): BattleOutcome {
  const times = timesOf(BUILTIN_TASK_TYPE.ATTACK_OTHER);
  const merit = { costType: Kind.MILITARY, value: MERIT_OF_LEVEL * enemy.level * times };
  const spoilsOf = (result: BattleResultEnum) => (result === BattleResultEnum.WIN ? [merit] : []);
  const outcome = battlefield.fight(army, armyOf(enemy), { kind, rewards: spoilsOf });
  const seat = everyone().find((one) => one.player === enemy);
  comeHome(player, send, outcome.attacker, enemy.level);
  comeHome(enemy, seat?.send ?? (() => {}), outcome.defender, player.level);
  gain(...spoilsOf(outcome.result));
  return outcome;
}

/** Takes a military order and starts the army's waiting time, or sends the reason for a refusal. */
export function march(player: Player, { send, pay }: Service): boolean {
  const refuse = (failed_res: BattleFailedEnum) => {
    send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
    return false;
  };
  if (armyOf(player).units.length === 0) return refuse(BattleFailedEnum.NOT_ENOUGH_SOLDIER);
  const isTired = secondsUntil(player.countdowns.get(CDTimeEnum.MILITARY)) > 0;
  if (isTired || !pay({ costType: Kind.ORDERS, value: 1 })) {
    return refuse(BattleFailedEnum.NUMS_OVER);
  }
  player.countdowns.set(CDTimeEnum.MILITARY, endOf(ATTACK_COOLDOWN));
  tellCountdowns(player, send);
  return true;
}
