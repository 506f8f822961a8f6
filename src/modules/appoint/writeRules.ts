/*
 * Builds the texts that explain a pool, its rules and the chances of its prizes, from the pool's
 * prize table. Both name prizes through `nameOf`, which reads the player's current wishes for some
 * of them, so the texts go stale when a wish changes.
 */
import { Account } from '@/cache/account/Account';
import { AppointType } from '@/core/enum/TavernEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { wishedStone } from '@/rules/appoint';
import type { PrizeRow } from '@/static_data/AppointNewJson';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

const CHANCE = 0x5fd08a;

/** Rules for luck and wishes in a pool, from its table. */
export function writeRules(pool: AppointType): string {
  const { appoint } = StaticData.instance;
  const sure = appoint.getPrizes(pool).find((prize) => prize.sure);
  return getText(`appoint.rule.${pool}`, appoint.getLuck(pool), sure ? nameOf(sure) : '');
}

/** Probabilities of a pool's prizes, one line for each. */
export function writeChances(pool: AppointType): string[] {
  const prizes = StaticData.instance.appoint.getPrizes(pool);
  const weights = new Map<string, number>();
  for (const prize of prizes) {
    const name = nameOf(prize);
    // Prizes of the same name share a line, so their weights are added; the map keeps the order in
    // which names first appear.
    weights.set(name, (weights.get(name) ?? 0) + prize.weight);
  }
  const sum = prizes.reduce((total, { weight }) => total + weight, 0);
  return [...weights].map(([name, weight]) => {
    // Rounds to one decimal: weight 1 of 300 gives Math.round(3.33) / 10 = 0.3. The rounded lines
    // need not add up to 100.
    const percent = Math.round((weight / sum) * 1000) / 10;
    return `${name} ${StringUtil.rich(`${percent}%`, CHANCE)}`;
  });
}

function nameOf(prize: PrizeRow): string {
  if (!('wish' in prize)) {
    // Pieces of equipment, and the four of a drawing, count as one.
    const isPiece = prize.costType === REWARD_GOODS_TYPE.EQUIPMENT;
    const { name } = getCostInfo(prize.costType, isPiece ? 0 : prize.value);
    // Cuts a final middle dot together with the single character after it, so names that differ
    // only there become one.
    return name.replace(/·.$/, '');
  }
  if (prize.type === AppointType.BT_FINAL) {
    return getText(prize.wish > 1 ? 'appoint.rule.whole' : 'appoint.rule.piece');
  }
  const { wishReward, goldWishReward } = Account.get().role.appoint;
  const wish = prize.type === AppointType.BT_GOLD ? goldWishReward : wishReward;
  return wishedStone(StaticData.instance.attrStone.json, wish, prize.wish)?.name ?? '';
}
