import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { armyOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import type { Realm } from './Realm';
import { type Judge, NO_REPORT } from './War';

/** How much more often the stronger troop wins. */
const EDGE = 3;

/** Troops of players fight real battles, which can be watched; a throw of the dice decides between all others. */
export const judgeFor =
  (battlefield: Battlefield, { dice }: Pick<Realm, 'dice'>): Judge =>
  (attacker, defender) => {
    if (!attacker.send && !defender.send) {
      const [own, other] = [attacker, defender].map(({ level }) => level ** EDGE);
      return { isWon: dice.chance(own / (own + other)), reportId: NO_REPORT };
    }
    const [own, other] = [attacker, defender].map(({ player, formation }) =>
      armyOf(player, formation),
    );
    const { result, reportId } = battlefield.fight(own, other, { kind: ReportFieldTypeEnum.PVP });
    return { isWon: result === BattleResultEnum.WIN, reportId };
  };
