import { Account } from '@/cache/account/Account';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { MathUtil } from '@/utils/MathUtil';
import { Walk } from './Walk';
import type { WarMap } from './WarMap';

/** Largest distance of a target, in roads. */
const RANGE = 8;
/** Share of defenders to attackers below which a troop's own city needs help. */
const NEED = 0.6;

/** One of the nearest cities with a fight, apart from the excluded ones; 0 for none. */
export function chooseTarget(map: WarMap, from: number, leftOut: ReadonlySet<number>): number {
  const { countryId } = Account.get().role;
  const isTarget = (cityId: number): boolean => {
    const city = map.getCityInfo(cityId);
    const players = map.getCityPlayerInfo(cityId);
    const isHostile = city?.canAttack && city.countryId !== countryId && !city.isProtected;
    const isInNeed = players?.country_id === countryId && needsHelp(players);
    const isWanted = !leftOut.has(cityId) && (isHostile || isInNeed);
    return Boolean(isWanted) && new Walk(from, cityId).isPossible;
  };
  for (const ring of StaticData.instance.redLandMap.searchCityList(from, RANGE)) {
    const targets = ring.filter(isTarget);
    if (targets.length) {
      return targets[MathUtil.randomRangeInt(0, targets.length - 1)];
    }
  }
  return 0;
}

function needsHelp(players: Answers['S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH']): boolean {
  const { country_id, shu_num, wu_num, wei_num } = players;
  const numbers: Partial<Record<number, number>> = {
    [COUNTRY_TYPE.SHU]: shu_num,
    [COUNTRY_TYPE.WU]: wu_num,
    [COUNTRY_TYPE.WEI]: wei_num,
  };
  const defenders = numbers[country_id] ?? 0;
  const attackers = shu_num + wu_num + wei_num - defenders;
  return attackers > 0 && defenders / attackers < NEED;
}
