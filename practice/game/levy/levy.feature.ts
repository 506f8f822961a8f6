/*
 * Serves one player's requests about levies: loading the figures, the daily levy, the forced levy
 * paid with gold, and the decision of an event. Open events and popularity live in the closure of
 * the feature, while the numbers of levies are kept in the player's counters of the day. Both
 * kinds of levy run through the same function, which pays out the silver and may add gold and an
 * event. Deciding an event removes it from the list, changes popularity and pays its reward.
 */
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { amountOfEvent, priceOfForcedLevy, silverOfLevy } from '@/rules/levy';
import { TechId } from '@/rules/technology';
import { CollectionEventConfig } from '@/static_data/CollectionEventConfig';
import { sum } from '@/utils/sum';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import { mintOf, prosperityOf, skillShareOf } from '../main_city/cityFigures';
import type { Player } from '../Player';
import { table } from '../table';
import { shareOfCorps } from '../technology/technologies';
import { worldOf } from '../world/world';

/**
 * Limit for ordinary levies only; a forced levy has a counter of its own and is limited by its
 * price.
 */
const LEVIES = 10;
/** Largest number of open events, one for each village round the city. */
const MOST_EVENTS = 5;
/** Number of events each morning; later one levy in two adds another. */
const MORNING_EVENTS = 2;
const RARITY = 2;
/** Id of the refugees, the first event of a new lord. */
const REFUGEES = 1;
/** One levy in this many brings additional gold. */
const GOLD_RARITY = 8;
const FOUND_GOLD = 2;
/** Popularity at first, its limit, and its change by a forced levy. */
const [FIRST_POPULARITY, MOST_POPULARITY, FORCED] = [70, 100, -2];
const HOUSES = [BuildEnum.HOUSE, 40, 41, 42];

const events = table(CollectionEventConfig);
const eventIds = Object.keys(events.json).map(Number);

/** Bonuses of the lord's buildings, skills and technologies for levies. */
function figuresOf(player: Player) {
  const { buildings, level, techs } = player;
  // A building without an entry counts at the level of the lord. Houses of levels 10, 10, 11 and
  // 12 then give 43 / 4 = 10.75, which is floored to 10.
  const levelOf = (id: number) => buildings.get(id) ?? level;
  return {
    accountLevel: levelOf(BuildEnum.COIN_STORE),
    collectionTechLevel: techs.get(TechId.LEVY) ?? 0,
    coinageLevel: mintOf(player),
    prosperity: prosperityOf(player),
    residentLevelNum: Math.floor(sum(HOUSES.map(levelOf)) / HOUSES.length),
    collectionAdd: 0,
    investmentAdd: 0,
    collectMasterAdd:
      skillShareOf(player, EFFECT_TYPE.LEVY_PERCENT) +
      shareOfCorps(player, EFFECT_TYPE.LEVY_PERCENT),
    smeltMasterAdd: skillShareOf(player, EFFECT_TYPE.SMELT),
  };
}

/** Levies of the city, and the events that they cause. */
export default feature((player, { on, send, pay, gain, lords }) => {
  const { today, info } = player;
  // A new lord already has one event, so his first load normally draws just one more to reach the
  // morning's two.
  const eventId = player.isVeteran ? [] : [REFUGEES];
  let popularity = FIRST_POPULARITY;

  const please = (change: number) => {
    // Keeps popularity between 0 and 100: a forced levy at 1 leaves 0, not -1.
    popularity = Math.max(0, Math.min(popularity + change, MOST_POPULARITY));
  };
  /** Adds a random event, and returns its id, or 0. */
  const happen = (): number => {
    // Open events are left out, so none is in the list twice. With five open ones nothing is
    // drawn, and the id stays 0.
    const [id = 0] = draw(
      eventIds.filter((one) => !eventId.includes(one)),
      eventId.length < MOST_EVENTS ? 1 : 0,
    );
    if (id) eventId.push(id);
    return id;
  };
  // Fills the events up to two at the first load of a day. The mark is what keeps later loads from
  // replacing events that have been decided since. The loop needs at least two events in the table
  // to end.
  const wakeUp = () => {
    if (today.get('levy morning') > 0) return;
    today.add('levy morning');
    while (eventId.length < MORNING_EVENTS) happen();
  };

  // Undefined if the lord's area is not in the world; development and weekly prosperity then count
  // as 0.
  const home = () => worldOf(lords()).find(({ row }) => row.ident === info.world_area_id);
  const figures = () => ({
    ...figuresOf(player),
    popularity,
    // Merchants come only to developed areas.
    development: home()?.development[0] ?? 0,
  });
  const tell = () => {
    // Has to come first, since the answer lists the events that it may add.
    wakeUp();
    send(Protocol.S_2_C_LOAD_COLLECTION_INFO, {
      ...figures(),
      perDayCollectionTotalNum: LEVIES,
      perDayCollectionNum: today.get('levy'),
      forceCollectionNeedCoin: priceOfForcedLevy(today.get('forced levy')),
      eventId,
    });
  };
  on(Protocol.C_2_S_LOAD_COLLECTION_INFO, tell);

  const levy = () => {
    // These are the figures that the load answer carries too, so a levy agrees with what the
    // client has been shown.
    const silver = silverOfLevy(player.level, figures(), home()?.weekProsperity ?? 0);
    const money = player.withBonus(FS_INCOME_TYPE.FS_ADD_LEVY, silver);
    const isLucky = roll(GOLD_RARITY) === 0;
    gain({ costType: Kind.COIN, value: money });
    if (isLucky) gain({ costType: Kind.GOLD, value: FOUND_GOLD });
    player.deeds.add('levy');
    return {
      money,
      popularity,
      collectionTechLevel: Math.min(figures().collectionTechLevel, 127),
      // Like a result, 0 means yes.
      isHaveGoldenCoins: isLucky ? 0 : 1,
      isHaveContribute: 1,
      collectionEventId: roll(RARITY) === 0 ? happen() : 0,
    };
  };

  on(Protocol.C_2_S_COLLECTION, () => {
    // Beyond the tenth levy the client gets the current figures instead of a result, and no
    // counter changes.
    if (today.get('levy') >= LEVIES) {
      tell();
      return;
    }
    today.add('levy');
    send(Protocol.S_2_C_COLLECTION, { ...levy(), coolRefreshTime: 0 });
  });

  on(Protocol.C_2_S_FORCE_COLLECTION, () => {
    const forceCost = priceOfForcedLevy(today.get('forced levy'));
    if (!pay({ costType: Kind.GOLD, value: forceCost })) {
      tell();
      return;
    }
    today.add('forced levy');
    // The silver is reckoned with the popularity before the loss: at 70 the levy counts with 70,
    // and the next load shows 68.
    const gained = levy();
    please(FORCED);
    // Read again after the counter has gone up, so it is the price of the following forced levy.
    const nextForceCost = priceOfForcedLevy(today.get('forced levy'));
    send(Protocol.S_2_C_FORCE_COLLECTION, { ...gained, forceCost, nextForceCost });
  });

  on(Protocol.C_2_S_EVENT_SELECT, ({ selectEventId, index }) => {
    // The event is given by its place in the list from 0, the option by its number from 1. If
    // either does not exist, nothing changes and the answer is 1.
    const option = events.getItemById(eventId[index])?.Option[selectEventId - 1];
    if (option) {
      // Once removed, the event cannot be decided again, and those behind it move up one place.
      eventId.splice(index, 1);
      please(option.popularity);
      // The scaled amounts go into copies, which leaves the rows of the static table as they are.
      gain(...option.Reward.map((one) => ({ ...one, value: amountOfEvent(one, player.level) })));
    }
    send(Protocol.S_2_C_EVENT_SELECT, { ret: option ? 0 : 1 });
  });
});
