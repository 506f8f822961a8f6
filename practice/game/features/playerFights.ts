import { BattleFailedEnum, BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { armyOf } from '../../battle/armies';
import { comeHome, showBattle } from '../afterBattle';
import { feature } from '../feature';
import { secondsUntil } from '../time';

/** The merit of a victory, for each level of the enemy. */
const MERIT_OF_LEVEL = 5;

/** The player's attacks on other lords, by name. Those who come back find their losses. */
export default feature((player, { on, send, gain, battlefield, everyone, lords }) => {
  on(Protocol.C_2_S_REQUEST_BATLE_PVP, ({ attacked_name }) => {
    const refuse = (failed_res: BattleFailedEnum) =>
      send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
    const seat = everyone().find((one) => one.player.name === attacked_name);
    const enemy = seat?.player ?? lords().find(({ name }) => name === attacked_name);
    const army = armyOf(player);
    if (army.units.length === 0) {
      refuse(BattleFailedEnum.NOT_ENOUGH_SOLDIER);
      return;
    }
    // Nobody can be found who is not there, or under protection, or the player himself.
    const protection = enemy?.countdowns.get(CDTimeEnum.PROTECTED);
    if (!enemy || enemy === player || secondsUntil(protection) > 0) {
      refuse(BattleFailedEnum.IN_PROTECTTIME);
      return;
    }
    const merit = { costType: Kind.MILITARY, value: MERIT_OF_LEVEL * enemy.level };
    const spoilsOf = (result: BattleResultEnum) => (result === BattleResultEnum.WIN ? [merit] : []);
    const outcome = battlefield.fight(army, armyOf(enemy), {
      kind: ReportFieldTypeEnum.PVP,
      rewards: spoilsOf,
    });
    comeHome(player, send, outcome.attacker, enemy.level);
    comeHome(enemy, seat?.send ?? (() => {}), outcome.defender, player.level);
    gain(...spoilsOf(outcome.result));
    showBattle(send, outcome.reportId);
  });
});
