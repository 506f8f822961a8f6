import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import type { Realm } from './Realm';
import { type Judge, NO_REPORT } from './War';
import type { Warlord } from './Warlord';

/** How much more often the stronger troop wins. */
const EDGE = 3;
/** Each fight won in a row costs men, until a troop has only so many left and falls back on its reserve. */
const LOSS = 0.06;
const LEAST = 0.1;

/** What is left of a troop after its last fights. */
const shareLeft = ({ wins }: Warlord): number => Math.max(LEAST, 1 - LOSS * wins);

function armyInWar(warlord: Warlord): Army {
  const army = armyOf(warlord.player, warlord.formation);
  const units = army.units.map((unit) => ({
    ...unit,
    curSoldierNum: Math.ceil(unit.curSoldierNum * shareLeft(warlord)),
  }));
  return { ...army, units };
}

/** Fights that players take part in or look at are real battles, which can be watched; the dice decide all others. */
export function judgeFor(battlefield: Battlefield, realm: Pick<Realm, 'dice' | 'players'>): Judge {
  const isSeen = ({ place }: Warlord) =>
    realm.players.some((one) => one.watched === place && one.isThere(Date.now()));
  return (attacker, defender) => {
    if (!attacker.send && !defender.send && !isSeen(attacker)) {
      const [own, other] = [attacker, defender].map((one) => shareLeft(one) * one.level ** EDGE);
      return { isWon: realm.dice.chance(own / (own + other)), reportId: NO_REPORT };
    }
    const [army, enemy] = [attacker, defender].map(armyInWar);
    const { result, reportId } = battlefield.fight(army, enemy, {
      kind: ReportFieldTypeEnum.PVP_WORLD_CITY_BATTLE,
    });
    return { isWon: result === BattleResultEnum.WIN, reportId };
  };
}
