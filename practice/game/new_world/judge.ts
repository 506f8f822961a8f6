import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import type { Realm } from './Realm';
import { type Judge, NO_REPORT } from './War';
import type { Warlord } from './Warlord';

/** Exponent of the level in a simulated fight. */
const LEVEL_EXPONENT = 3;
/** Share of soldiers that each consecutive victory costs, and the smallest share that remains. */
const LOSS = 0.06;
const LEAST = 0.1;

/** Share of a troop's soldiers after its last victories. */
const shareLeft = ({ wins }: Warlord): number => Math.max(LEAST, 1 - LOSS * wins);

function armyInWar(warlord: Warlord): Army {
  const army = armyOf(warlord.player, warlord.formation);
  const units = army.units.map((unit) => ({
    ...unit,
    curSoldierNum: Math.ceil(unit.curSoldierNum * shareLeft(warlord)),
  }));
  return { ...army, units };
}

/**
 * Decides a fight: by a real battle with a report if a player takes part or watches, otherwise by
 * dice.
 */
export function judgeFor(battlefield: Battlefield, realm: Pick<Realm, 'dice' | 'players'>): Judge {
  const isSeen = ({ place }: Warlord) =>
    realm.players.some((one) => one.watched === place && one.isThere(Date.now()));
  return (attacker, defender) => {
    if (!attacker.send && !defender.send && !isSeen(attacker)) {
      const [own, other] = [attacker, defender].map(
        (one) => shareLeft(one) * one.level ** LEVEL_EXPONENT,
      );
      return { isWon: realm.dice.chance(own / (own + other)), reportId: NO_REPORT };
    }
    const [army, enemy] = [attacker, defender].map(armyInWar);
    const { result, reportId } = battlefield.fight(army, enemy, {
      kind: ReportFieldTypeEnum.PVP_WORLD_CITY_BATTLE,
    });
    return { isWon: result === BattleResultEnum.WIN, reportId };
  };
}
