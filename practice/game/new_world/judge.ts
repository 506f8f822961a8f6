import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { RedLandCityBuffJson } from '@/static_data/RedLandCityBuffJson';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import { sumUp } from '../../battle/ownEffects';
import { table } from '../table';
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

const buffs = table(RedLandCityBuffJson);

/** Bonus of a country's troops for its conquests in this war, as a fraction. */
function prideOf({ country }: Warlord, { isWar, record }: Pick<Realm, 'isWar' | 'record'>): number {
  const { cityScore } = record.tallyOf(country);
  return isWar ? (buffs.getBuffByScore(cityScore)?.value ?? 0) / 100 : 0;
}

function armyInWar(warlord: Warlord, pride: number): Army {
  const army = armyOf(warlord.player, warlord.formation);
  const units = army.units.map((unit) => ({
    ...unit,
    curSoldierNum: Math.ceil(unit.curSoldierNum * shareLeft(warlord)),
  }));
  const effects = sumUp([...army.effects, [EFFECT_TYPE.ALL_ATTACK_PERCENT, pride]]);
  return { ...army, units, effects };
}

/**
 * Decides a fight: by a real battle with a report if a player takes part or watches, otherwise by
 * dice.
 */
export function judgeFor(
  battlefield: Battlefield,
  realm: Pick<Realm, 'dice' | 'isWar' | 'players' | 'record'>,
): Judge {
  const isSeen = ({ place }: Warlord) =>
    realm.players.some((one) => one.watched === place && one.isThere(Date.now()));
  return (attacker, defender) => {
    if (!attacker.send && !defender.send && !isSeen(attacker)) {
      const [own, other] = [attacker, defender].map(
        (one) => (1 + prideOf(one, realm)) * shareLeft(one) * one.level ** LEVEL_EXPONENT,
      );
      return { isWon: realm.dice.chance(own / (own + other)), reportId: NO_REPORT };
    }
    const [army, enemy] = [attacker, defender].map((one) => armyInWar(one, prideOf(one, realm)));
    const { result, reportId } = battlefield.fight(army, enemy, {
      kind: ReportFieldTypeEnum.PVP_WORLD_CITY_BATTLE,
    });
    return { isWon: result === BattleResultEnum.WIN, reportId };
  };
}
