/*
 * Pays a lord gold for the cities his country holds, either when he claims it after a war or with
 * the letter that closes a season. Both ways compare and set the same mark, the record of the war
 * last paid for, so no war is paid twice. A new war brings a new record, which makes the next
 * claim possible.
 */
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { plainText } from '@/utils/plainText';
import { feature } from '../feature';
import { nameOf } from './nations';
import { clockOf } from './news';
import { realmOf, warlordOf } from './Realm';
import type { Holding, Reckoning } from './Reckoning';
import type { WarRecord } from './WarRecord';

const [LARGE, SMALL, PASS] = [3, 4, 5];
/** Gold from a city for each lord of its country after a war, by its type. */
const TAXES: Readonly<Record<number, number>> = { [LARGE]: 6, [SMALL]: 2, [PASS]: 4 };

/**
 * Taxes of the country's cities, paid once after each war. The season's results come with the last
 * ones.
 */
export default feature((player, service) => {
  const { on, send, gain } = service;
  const self = () => warlordOf(player, service);
  const realm = () => realmOf(player, service);
  /** War for which the player has had his latest taxes. */
  let taxed: WarRecord | undefined;
  // Season whose results have been dealt with, so that later signs of life don't post the letter
  // again.
  let reckoned: Reckoning | undefined;

  const countOf = (type: number, holdings: Iterable<Holding> = realm().cities.values()) =>
    [...holdings].filter(({ country, row }) => country === self()?.country && row.cityType === type)
      .length;
  // With 2 large cities, 3 small ones and 1 pass this gives 2 * 6 + 3 * 2 + 1 * 4 = 22 gold.
  const taxesOf = (holdings?: Iterable<Holding>) =>
    [LARGE, SMALL, PASS].reduce((gold, type) => gold + TAXES[type] * countOf(type, holdings), 0);

  on(Protocol.C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, () => {
    realm().live();
    send(Protocol.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, {
      is_draw: Number(taxed === realm().record),
      l_num: countOf(LARGE),
      s_num: countOf(SMALL),
      p_num: countOf(PASS),
      war_end_time: clockOf(realm().calendar.warBefore(Date.now()).end),
    });
  });

  on(Protocol.C_2_S_NEWWORLD_GET_CITY_REWARD, () => {
    const { record, isWar } = realm();
    const gold = self() && !isWar && taxed !== record ? taxesOf() : 0;
    // A claim that yields nothing leaves the war unmarked, so one made too early, during the war,
    // doesn't cost him the taxes.
    if (gold > 0) {
      taxed = record;
      gain({ costType: Kind.GOLD, value: gold });
    }
    const is_draw = Number(taxed === record);
    send(Protocol.S_2_C_NEWWORLD_GET_CITY_REWARD, { is_draw, gold });
  });

  /** Sends the season's results to players who were absent when it ended. */
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    const { reckoning, record } = realm();
    if (!reckoning || reckoning === reckoned) return;
    reckoned = reckoning;
    if (!self()) return;
    // Counts the cities as they were held at the season's end, because the new season has already
    // given them back to their first owners.
    const gold = taxed === record ? 0 : taxesOf(reckoning.holdings);
    taxed = record;
    player.mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_SYS,
      title: '赛季论功',
      content: letterOf(reckoning, gold > 0),
      goods: gold > 0 ? [{ costType: Kind.GOLD, value: gold }] : [],
    });
  });
});

function letterOf({ season, countries, legion }: Reckoning, hasTaxes: boolean): string {
  const places = countries.map(({ country, count }) => `${nameOf(country)}国得城${count}座`);
  return [
    `“${season}”落幕：${places.join('，')}。`,
    ...(legion ? [`末战首功，${plainText(legion)}。`] : []),
    hasTaxes ? '最后一笔城税随信奉上。' : '城税早已入库。',
    '旗帜尽收，城池归零，恩怨不归零。',
    '',
    '军功簿书记 敬上',
  ].join('\n');
}
