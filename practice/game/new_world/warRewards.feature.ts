/*
 * Shows the player how the countries and their leading legions did in the war, and pays him one
 * reward for it after the fighting. The report and the claim use the same reward state, which
 * depends on his score, on whether a war is on, and on the record he was last rewarded for. A
 * claim joins a prize for his personal place with goods for the place and battle score of his
 * country.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CHEST, FREE_REWARD, PRICE_OF_REWARD, rangeOf, rewardOfCountry } from '@/rules/countryWar';
import { RedLandBattleRewards } from '@/static_data/RedLandBattleRewards';
import { feature } from '../feature';
import { table } from '../table';
import { clockOf } from './news';
import { realmOf, warlordOf } from './Realm';
import { placeOf, ranked } from './standings';
import type { WarRecord } from './WarRecord';

/** Number of legions named for each country. */
const NAMED = 3;
/** States of a reward. */
const REWARD = { none: 0, due: 1, claimed: 2 };

const prizes = table(RedLandBattleRewards);

/** Report of the last war, and the player's reward for it. */
export default feature((player, service) => {
  const { on, send, pay, gain } = service;
  const self = () => warlordOf(player, service);
  const realm = () => realmOf(player, service);
  /** War for which the player has had his latest reward. */
  let rewarded: WarRecord | undefined;

  /** Lords who have not fought in the war get nothing. */
  const stateOfReward = () => {
    const { isWar, record } = realm();
    if (!self()?.score || isWar) return REWARD.none;
    // Compares the record objects themselves, so the reward becomes due again as soon as the realm
    // has a new record.
    return rewarded === record ? REWARD.claimed : REWARD.due;
  };

  on(Protocol.C_2_S_NEWWORLD_LEGION_REPORT_INFO, () => {
    realm().live();
    const { record, calendar } = realm();
    const warlord = self();
    send(Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO, {
      rank: placeOf(warlord, realm()),
      has_reward: stateOfReward(),
      integral: warlord?.score ?? 0,
      player_rank_max: ranked(realm()).length,
      war_end_time: clockOf(calendar.warBefore(Date.now()).end),
      battle_report_ary: record.countries.map((country, place) => {
        const tally = record.tallyOf(country);
        // Filtering keeps the order of the record, so the legions named below are the country's
        // first ones there.
        const legions = record.legions.filter((legion) => legion.country === country);
        return {
          win_num: tally.won,
          failed_num: tally.lost,
          atk_wall_num: tally.walls,
          battle_integral: tally.battleScore,
          city_integral: tally.cityScore,
          occupy_city_num: tally.taken,
          occupied_city_num: tally.fallen,
          rank: place + 1,
          country_id: country,
          top_legion_ary: Array.from({ length: NAMED }, (_, index) => {
            // Undefined when the country has fewer legions. With a single one, the other two rows
            // get an empty name and 0 points, and the list keeps its length.
            const legion = legions[index];
            return {
              legion_name: legion?.name ?? '',
              integral: legion ? record.scoreOf(legion) : 0,
            };
          }),
        };
      }),
    });
  });

  on(Protocol.C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD, ({ use_gold }) => {
    const { record } = realm();
    const warlord = self();
    const price = { costType: Kind.GOLD, value: PRICE_OF_REWARD };
    // The order of the checks matters, because pay() takes the gold. It runs only if the reward is
    // due, the score is below FREE_REWARD and the player agreed to pay; if it fails, the reward
    // stays due.
    const isDue =
      warlord !== undefined &&
      stateOfReward() === REWARD.due &&
      (warlord.score >= FREE_REWARD || (use_gold > 0 && pay(price)));
    if (isDue) {
      rewarded = record;
      // Turns the personal place among all ranked lords into the type and value by which the prize
      // table is searched.
      const { type, value } = rangeOf(placeOf(warlord, realm()), ranked(realm()).length);
      // Counts from 1, so the second country in the record has place 2.
      const place = record.countries.indexOf(warlord.country) + 1;
      const score = record.tallyOf(warlord.country).battleScore;
      const { exploit, armySoul, gold, chests } = rewardOfCountry(place, score);
      gain(
        ...(prizes.getRankRewardObject(type, value)?.Reward ?? []),
        { costType: Kind.EXPLOIT, value: exploit },
        { costType: Kind.ARMYSOUL, value: armySoul },
        { costType: Kind.GOLD, value: gold },
        ...(chests ? [{ costType: Kind.EQUIPMENT, value: CHEST, num: chests }] : []),
      );
    }
    const result = isDue ? 0 : 1;
    send(Protocol.S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD, { result, use_gold });
  });
});
