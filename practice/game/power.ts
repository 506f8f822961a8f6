import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { strengthOf } from '@/rules/generalStrength';
import { isOfBattle, SHARE_OF_POINT } from '@/rules/lordSkills';
import { SoldierJson } from '@/static_data/SoldierJson';
import { sum } from '@/utils/sum';
import type { PracticeLink } from '../link/PracticeLink';
import type { Item } from './equipment/Item';
import { effectOf } from './equipment/items';
import { powerOfWeapon } from './equipment/weapons';
import { powerOfStamps } from './etched_house/stamps';
import { powerOfBonds } from './general/bonds';
import { powerOfLooks } from './general/looks';
import { fightersOf } from './general/troops';
import type { Player } from './Player';
import { table } from './table';
import { armsOf } from './technology/technologies';

const soldiers = table(SoldierJson);
/** Fight power for each point in a rate of a general's soldiers. */
const POWER_OF_RATE = 200;
/** Fight power for each attribute from refining. */
const POWER_OF_ATTRIBUTE = 300;

/**
 * Sends the fight power of all generals, including recruitable ones. The client itself follows
 * later changes of the shared bonuses.
 */
export function tellPower(player: Player, send: PracticeLink['send']): void {
  const { formations, defaultFormation, generals, recruits, powerShares } = player;
  const generalPowerInfos = [...generals, ...recruits.values()].map((general) => ({
    generalId: general.id,
    value: wholePowerOf(player, general),
  }));
  const fighters = [...(formations.get(defaultFormation)?.generals.values() ?? [])];
  const allPowerVal = generalPowerInfos
    .filter(({ generalId }) => fighters.includes(generalId))
    .reduce((sum, { value }) => sum + value, 0);
  send(Protocol.S_2_C_RANK_POWER_ATTRI_INFO, { ...powerShares, allPowerVal, generalPowerInfos });
}

/**
 * Factor of the fight power from the lord's skills and technologies. It is not part of `powerOf`,
 * since battles apply it separately.
 */
function strengthOfLord(player: Player): number {
  const points = [...player.skillPoints].filter(([effect]) => isOfBattle(effect));
  const ofSkills = SHARE_OF_POINT * sum(points.map(([, count]) => count));
  const ofTechs = sum(armsOf(player).map(({ gain }) => gain));
  return (1 + ofSkills) * (1 + ofTechs);
}

/** Fight power from the soldiers' rates, which battles apply separately too. */
function powerOfSoldiers({ eliteForces }: Player, general: GeneralInfo): number {
  const force = eliteForces.get(general.military_id);
  const rates = force
    ? SoldierJson.FIGHT_ATTR_ARY.map((rate) => force.rates[rate])
    : soldiers.getSoldierFightAttrAry(fightersOf(general));
  return POWER_OF_RATE * sum(rates);
}

const powerOfRefining = ({ refined }: Item): number =>
  POWER_OF_ATTRIBUTE * refined.filter(({ type }) => type > 0).length;

export const powerOf = (player: Player, general: GeneralInfo): number =>
  withShares(player, ownWithGear(player, general));

/** Fight power of a general as his lord sees it, with what battles apply separately. */
export const wholePowerOf = (player: Player, general: GeneralInfo): number => {
  const own = ownWithGear(player, general) + powerOfSoldiers(player, general);
  return withShares(player, own * strengthOfLord(player));
};

function ownWithGear(player: Player, general: GeneralInfo): number {
  const worn = player.items
    .filter(({ generalId }) => generalId === general.id)
    .reduce(
      (sum, item) => sum + effectOf(item).value + powerOfStamps(item) + powerOfRefining(item),
      0,
    );
  return (
    strengthOf(general) +
    worn +
    powerOfBonds(general) +
    powerOfLooks(player.looks, general.id) +
    powerOfWeapon(player, general.id)
  );
}

/** Adds the shares that count for every general, in the way in which the client exchanges them. */
function withShares({ powerShares: shares }: Player, own: number): number {
  const amount =
    shares.medalVal +
    shares.confidantVal +
    shares.generalSoulVal +
    shares.horseEqAttr +
    shares.horseExAttr +
    shares.techValue +
    shares.bookVal;
  const rate =
    shares.medalRate +
    shares.techRate +
    shares.wifeRate +
    shares.officialRate +
    shares.horseRateAttr +
    shares.houseRate +
    shares.bookRate;
  return Math.round(own * (1 + rate) + amount);
}
