import { Account } from '@/cache/account/Account';
import type { Role } from '@/cache/role/Role';
import { VexaPath } from '@/config/VexaPath';
import { BuildEnum } from '@/core/enum/BuildEnum';
import type { CDTimeEnum } from '@/core/enum/GameEnum';
import { type DEV_STRENGTH, MAX_LIMIT, OFFICIAL_FUNCTION } from '@/core/enum/TypeEnum';
import { experienceForLevel } from '@/rules/battleExperience';
import { campCapacity } from '@/rules/battleSoldiers';
import { priceOfLevel } from '@/rules/buildings';
import { priceOfTime } from '@/rules/countdowns';
import { priceOfDevelopment } from '@/rules/development';
import type { Attributes } from '@/rules/generalStrength';
import { roomForFlags } from '@/rules/items';
import { experienceOfLord } from '@/rules/lordSkills';
import { priceOfOrders } from '@/rules/orders';
import { capacityForFood, capacityForSilver, silverInStore } from '@/rules/stores';
import type { OfficerRow } from '@/static_data/PrestigeConfigJson';
import { StaticData } from '@/static_data/StaticData';
import { generalPower } from './fightPower';

/** The portrait that stands in for none. */
const DEFAULT_PORTRAIT = { kind: 1, id: 27 };
/** Portraits of kinds above this one are the lord's own. */
const LAST_GENERAL_KIND = 2;

/** Prices, caps, needs and rates that the client shows or checks before it asks the server. */
export class Formula {
  private static _loggedPower = 0;

  // ---- Gold prices ----------------------------------------------------------------------------

  /** The gold that clears a countdown: one for every started span of the countdown's kind. */
  static getKillCDGold(type: CDTimeEnum, seconds: number): number {
    const span = StaticData.instance.types.getTypesByKeyAndIdent('CDGold', type);
    return priceOfTime(seconds, span?.value);
  }

  /** Price of the next military orders by the number of purchases. */
  static getBuyOrderCost(times: number): number {
    return priceOfOrders(times);
  }

  static devCost(strength: DEV_STRENGTH): number {
    return priceOfDevelopment(strength, buildingLevel(BuildEnum.MAIN_CITY));
  }

  // ---- Buildings ------------------------------------------------------------------------------

  /** The money for the next building level. */
  static buildLevelUpMoney(coefficient: number, level: number, cost: number): string {
    return String(priceOfLevel({ coefficient, cost }, level + 1));
  }

  /** The money for the next five levels. */
  static buildLevelUp5Money(coefficient: number, level: number, cost: number): string {
    let sum = 0;
    for (let step = 0; step < 5; step++) {
      sum += Number(Formula.buildLevelUpMoney(coefficient, level + step, cost));
    }
    return String(sum);
  }

  // ---- Caps -----------------------------------------------------------------------------------

  static getMaxCoin(): number {
    const { COIN_STORE, CARGO_WHARF } = BuildEnum;
    return capacityForSilver(buildingLevel(COIN_STORE), buildingLevel(CARGO_WHARF));
  }

  /** The coins that one storage building of a level holds. */
  static _getMaxCoin(level: number): number {
    return silverInStore(level);
  }

  static foodUpLimit(): number {
    const { level, mainCity } = player();
    const haven = mainCity.getBuildLevelById(mainCity.getBuildIdByBuildType(BuildEnum.HAVEN));
    return capacityForFood(level, haven);
  }

  static maxSoldierNum(buildingLevel: number): number {
    return campCapacity(buildingLevel);
  }

  /** Largest number of battle flags. */
  static maxFlagNum(): number {
    return roomForFlags(player().level);
  }

  // ---- Offices --------------------------------------------------------------------------------

  /** Largest number of farm fields. */
  static getFieldNums(): number {
    return allowedByOffice(OFFICIAL_FUNCTION.FIELD_NUM);
  }

  /** Largest number of silver mines. */
  static getOreNums(): number {
    return allowedByOffice(OFFICIAL_FUNCTION.ORE_NUM);
  }

  /** The first office that allows more fields. */
  static getNextFieldOfficial(count: number): OfficerRow | undefined {
    return nextOffice(OFFICIAL_FUNCTION.FIELD_NUM, count);
  }

  static getNextOreOfficial(count: number): OfficerRow | undefined {
    return nextOffice(OFFICIAL_FUNCTION.ORE_NUM, count);
  }

  // ---- Experience and rates -------------------------------------------------------------------

  /** The experience that the lord needs at a level. */
  static getMasterTotalExp(level: number): number {
    return experienceOfLord(level);
  }

  static getGeneralUpgradeExp(level: number): number {
    const limit = StaticData.instance.types.getMaxLimitById(MAX_LIMIT.GENERAL_UP_EXP_RATE);
    return experienceForLevel(level, limit?.value ?? 0);
  }

  static getBlessLevel(mainCityLevel: number): number {
    if (mainCityLevel < 150) {
      return 500;
    }
    return Math.min(500 + 500 * Math.floor((mainCityLevel - 141) / 10), 6_500);
  }

  static getBlessRate(mainCityLevel: number, blessLevel: number): number {
    if (mainCityLevel <= 150) {
      return 0.8;
    }
    if (mainCityLevel <= 200) {
      return 120 / mainCityLevel;
    }
    if (mainCityLevel <= 270) {
      const stage = 1_600 * Math.floor((mainCityLevel - 1) / 10);
      return 120 / mainCityLevel + (1.2 * blessLevel) / (stage + blessLevel);
    }
    const passed = 0.5 * (mainCityLevel - 270);
    return 120 / 270 + (7_800 - 1.2 * passed) / (48_100 - passed);
  }

  static getNobilityRate(protectionLevel: number): number {
    const level = protectionLevel + 1;
    const step = level % 10 ? 10 : 11;
    if (level <= 30) {
      return 0.002 * level + 0.012 * (1 - Math.floor(level / step));
    }
    if (level <= 70) {
      const steps = 0.003 * Math.floor((level - 31) / step);
      return 0.003 * level - 0.05 - steps - 0.005 * Math.floor((level - 30) / 10);
    }
    return level <= 100 ? 0.166 + 0.003 * (level - 70) : 0.256;
  }

  // ---- Portraits ------------------------------------------------------------------------------

  /** The path of a portrait; an id of 0 stands for the default one. */
  static generalIcon(kind: number, id: number): string | null {
    const portrait = id ? { kind, id } : DEFAULT_PORTRAIT;
    const { majestyHead, general } = StaticData.instance;
    const table = portrait.kind > LAST_GENERAL_KIND ? majestyHead : general;
    const row = table.getItemById(portrait.id);
    return row && VexaPath.IMAGES_UI + row.icon.slice(0, -'.png'.length);
  }

  // ---- Fight power ----------------------------------------------------------------------------

  /** The power of the default formation; 0 until every feature has reported its share. */
  static computeTotalPower(): number {
    const role = player();
    const formation = role.canComputeFight() && role.formation.getDefaultFormation();
    if (!formation) {
      return 0;
    }
    const powers = [...formation.generals.values()].map((id) => ({
      general: id,
      power: Formula.computeGeneralPower(id),
      server: role.general.generalForceMap.get(id),
    }));
    const total = powers.reduce((sum, { power }) => sum + power, 0);
    // Some callers ask in every frame, so only a new total is logged.
    if (total !== Formula._loggedPower) {
      Formula._loggedPower = total;
      console.log('total power', total, powers, 'server', role.general.fightForceAttrs);
    }
    return total;
  }

  /** The server's figure for a general, carried on by what has changed on this side since. */
  static computeGeneralPower(
    id: number,
    record: Attributes | undefined = player().general.getGeneralById(id),
  ): number {
    return generalPower(player(), id, record);
  }
}

function player(): Role {
  return Account.get().role;
}

function buildingLevel(id: BuildEnum): number {
  return player().mainCity.getBuildLevelById(id);
}

/** The number that the player's office allows, 1 without an office. */
function allowedByOffice(kind: OFFICIAL_FUNCTION): number {
  const { prestigeInfo } = player();
  return prestigeInfo ? StaticData.instance.prestigeConfig.allowedBy(prestigeInfo.exp, kind) : 1;
}

function nextOffice(kind: OFFICIAL_FUNCTION, count: number): OfficerRow | undefined {
  return StaticData.instance.prestigeConfig.official.find(({ Function: functions }) => {
    const first = functions?.[0];
    return first?.funcType === kind && first.value > count;
  });
}
