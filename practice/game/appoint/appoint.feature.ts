/*
 * Runs the draws of three pools for silver, gold or tokens. A request is first paid for or found
 * to be free, then each prize is drawn with the pool's luck and wish, handed over and recorded in
 * an answer. That answer is kept until signs of life show that the link is working, and is
 * repeated if the player logs in again before. Daily counters live in `player.today`; luck, wishes
 * and the kept answer live in this feature's closure.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { AppointType } from '@/core/enum/TavernEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { AppointItem, type Protocol_S2C_APPOINT_ITEM } from '@/network/protocol/ProtocolAppoint';
import { EARLY_FINAL_LEVEL, FULL_LUCK, TEN, WISHES } from '@/rules/appoint';
import { AppointNewJson } from '@/static_data/AppointNewJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { drawByWeight, roll } from '../dice';
import { findItem, tellNewItem } from '../equipment/items';
import { feature } from '../feature';
import { tellResources } from '../messages';
import type { Player } from '../Player';
import { table } from '../table';
import { findDrawing, findPrize, WHOLE, wishableGenerals } from './appointPrizes';

const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;
const pools = table(AppointNewJson);

/** Names of the daily counters for draws paid with gold. */
const GOLD_TENS = 'appoint.tens';
/**
 * Counts single draws, not requests, and only those paid with gold; tokens leave it alone.
 */
const FINAL_PAID = 'appoint.paid';
const countOf = (pool: number) => `appoint.${pool}`;

/** Tokens and luck of a veteran account. */
const VETERAN = { tokens: 23, luck: { [BT_GOLD]: 64, [BT_FINAL]: 88 } };
/**
 * Number of draws of other lords at the start, and the probability of a new one between two
 * requests.
 */
const NEWS = 6;
const NEWS_CHANCE = 0.15;

/** Draws of the army office: three pools, the player's wishes, and the luck that fulfils them. */
export default feature((player, { on, send, atLogin, pay, gain, lords, everyone }) => {
  const { today } = player;
  // Copied, since draws change the luck and the constant serves every veteran.
  const luck: Record<number, number> = player.isVeteran ? { ...VETERAN.luck } : {};
  /** Wishes by pool; in the final one a general, whose weapon is wished. */
  const wishes: Record<number, number> = {};
  /** Last answer, kept until the link has surely delivered it. */
  let unseen: Protocol_S2C_APPOINT_ITEM | null = null;
  // Keep-alive messages since the last draw; `isBack` tells whether a login has come since then.
  let signsOfLife = 0;
  let isBack = false;
  let hasNews = false;
  if (player.isVeteran) player.appointTokens = VETERAN.tokens;

  // Prices

  const payTokens = (count: number): boolean => {
    // Tokens pay for the whole request or not at all; they are not mixed with gold.
    if (player.appointTokens < count) return false;
    player.appointTokens -= count;
    tellResources(player, send);
    return true;
  };

  const payFinal = (count: number): boolean => {
    // Checked before the tokens, so these do not open the pool early either.
    if (player.level < EARLY_FINAL_LEVEL) return false;
    if (payTokens(count)) return true;
    const { FINAL_APPOINT_COST, FINAL_APPOINT_TEN_COST, FINAL_APPOINT_MAX_NUM } = CommonConfig;
    const value = count === TEN ? FINAL_APPOINT_TEN_COST : FINAL_APPOINT_COST;
    // Ten draws have to fit as a whole: with 4 left, they are refused, not cut down to 4.
    const isAllowed = today.get(FINAL_PAID) + count <= FINAL_APPOINT_MAX_NUM;
    if (!isAllowed || !pay({ costType: Kind.GOLD, value })) return false;
    today.add(FINAL_PAID, count);
    return true;
  };

  const payGold = (count: number): boolean => {
    if (count === 1) return pay({ costType: Kind.GOLD, value: CommonConfig.GOLD_APPOINT_COST });
    // The price depends on the tens already bought today, so it is read before this one is
    // counted.
    const value = pools.getGoldTenCost(today.get(GOLD_TENS));
    if (!pay({ costType: Kind.GOLD, value })) return false;
    today.add(GOLD_TENS);
    return true;
  };

  const paySilver = (count: number): boolean => {
    const { SILVER_APPOINT_COST, SILVER_APPOINT_TEN_COST } = CommonConfig;
    const value = count === TEN ? SILVER_APPOINT_TEN_COST : SILVER_APPOINT_COST;
    return pay({ costType: Kind.COIN, value });
  };

  const payments: Record<number, (count: number) => boolean> = {
    [BT_SILVER]: paySilver,
    [BT_GOLD]: payGold,
    [BT_FINAL]: payFinal,
  };

  /**
   * Counts single draws, of which the first ones each day are free, and returns whether one has to
   * be paid.
   */
  const isPaid = (pool: number, count: number): boolean => {
    // Needed here too, because a free draw never reaches the level check in `payFinal`.
    const isOpen = pool !== BT_FINAL || player.level >= EARLY_FINAL_LEVEL;
    const isFree = count === 1 && isOpen && today.get(countOf(pool)) < pools.getFreeNum(pool);
    // A pool without an entry in `payments` cannot be paid for, so it is refused.
    if (!isFree && !payments[pool]?.(count)) return false;
    // Paid single draws are counted like free ones, tens are not, so a ten uses up no free draw.
    if (count === 1) today.add(countOf(pool));
    return true;
  };

  // Draws

  const drawOne = (pool: number): RewardRow => {
    const prizes = pools.getPrizes(pool);
    // Full luck narrows the choice to the sure prize; otherwise the weights decide.
    const isSure = (luck[pool] ?? 0) >= FULL_LUCK;
    const [prize] = isSure ? prizes.filter(({ sure }) => sure) : drawByWeight(prizes);
    // A sure prize resets the luck even if it came by chance. Draws of a ten run one after
    // another, so the luck gained in the third already counts for the fourth.
    luck[pool] = prize.sure ? 0 : Math.min(FULL_LUCK, (luck[pool] ?? 0) + pools.getLuck(pool));
    return findPrize(prize, wishes[pool] ?? 0, player);
  };

  /** Adds prizes to the log: equipment by its new item id, everything else by its kind. */
  const record = (prizes: readonly RewardRow[]): AppointItem[] => {
    const pieces = [...player.items];
    return prizes.map(({ costType: cost_type, value, num }) => {
      // Searches from the end, where the newest pieces are, and removes each match from the copy.
      // Two equal prizes with ids 7 and 8 are thus recorded as 8 and 7, not as 8 twice.
      const index = pieces.findLastIndex(({ kind }) => kind === value);
      const item_id = cost_type === Kind.EQUIPMENT ? pieces.splice(index, 1)[0].id : value;
      const what = num ? { item_id, value: num } : { item_id: 0, value };
      return Object.assign(new AppointItem(), { cost_type, ...what });
    });
  };

  const answer = (items: AppointItem[]): Protocol_S2C_APPOINT_ITEM => ({
    buy_num: today.get(countOf(BT_SILVER)),
    buy_num2: today.get(countOf(BT_GOLD)),
    buy_num3: today.get(countOf(BT_FINAL)),
    luck_value: luck[BT_FINAL] ?? 0,
    goldenLuckValue: luck[BT_GOLD] ?? 0,
    appoint_times: today.get(FINAL_PAID),
    tenGoldenTimes: today.get(GOLD_TENS),
    num: items.length,
    items,
  });

  on(Protocol.C_2_S_APPOINT_ITEM, ({ cost_type: pool, is_auto }) => {
    const count = is_auto ? TEN : 1;
    // A refused request is still answered, with an empty list and the current counters.
    const prizes = isPaid(pool, count) ? Array.from({ length: count }, () => drawOne(pool)) : [];
    // Has to precede `record`, which looks up the ids of the new equipment among the player's
    // items.
    gain(...prizes);
    unseen = answer(record(prizes));
    // Starts the wait anew: only a login or keep-alive after this answer says anything about its
    // delivery.
    isBack = false;
    signsOfLife = 0;
    send(Protocol.S_2_C_APPOINT_ITEM, unseen);
    player.deeds.add('appoint', prizes.length);
    for (const { costType, value, num = 1 } of prizes) {
      if (costType === Kind.EX_DRAWING && num === 1) tellAll(player, value);
    }
  });

  // State, and an answer that a lost link has dropped

  atLogin(() => {
    isBack = true;
  });
  on(Protocol.C_2_S_LOAD_APPOINT_INFO, () => {
    if (unseen && isBack) {
      // Equipment that the player still owns is announced again before the answer that names it by
      // id.
      for (const { cost_type, item_id } of unseen.items) {
        const item = cost_type === Kind.EQUIPMENT && findItem(player, item_id);
        if (item) tellNewItem(send, item);
      }
      send(Protocol.S_2_C_APPOINT_ITEM, unseen);
    }
    // Dropped after one repetition, or at once if there was no new login.
    unseen = null;
    send(Protocol.S_2_C_LOAD_APPOINT_INFO, {
      ...answer([]),
      general_id: wishes[BT_FINAL] ?? 0,
      wishReward: wishes[BT_SILVER] ?? 0,
      goldenWishReward: wishes[BT_GOLD] ?? 0,
    });
    // The first load brings a handful of draws by other lords; later ones come with the keep-alive
    // messages.
    if (!hasNews) for (let time = 0; time < NEWS; time++) tellOfLord();
    hasNews = true;
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // The second keep-alive after a draw drops the answer. After a login it is held until the
    // state is loaded, however many arrive.
    if (!isBack && ++signsOfLife > 1) unseen = null;
    if (hasNews && Math.random() < NEWS_CHANCE) tellOfLord();
  });

  // Wishes

  on(Protocol.C_2_S_EXCLUSIVE_WEAPON_APPOINT, ({ costType: pool, value }) => {
    // In the final pool 0 withdraws the wish, and any other value must be a general the player's
    // country may wish for. Elsewhere the wish is a number from 0 to WISHES - 1.
    const isThere =
      pool === BT_FINAL
        ? value === 0 || wishableGenerals(player.info.country_id).includes(value)
        : value >= 0 && value < WISHES;
    if (isThere) wishes[pool] = value;
    // A refused wish leaves the old one in place, and the answer shows the one that holds.
    send(Protocol.S_2_C_APPOINT_EXWEAPON_GENERAL, { costType: pool, value: wishes[pool] ?? 0 });
  });

  // Draws of other lords

  const newsOf = ({ name }: Player, exclusiveWeaponID: number) => ({
    appointExWeapons: [{ name, exclusiveWeaponID, value: 1 }],
  });

  const tellAll = (lord: Player, drawing: number) => {
    for (const seat of everyone()) {
      seat.send(Protocol.S_2_C_APPOINT_EXWEAPON, newsOf(lord, drawing));
    }
  };

  const tellOfLord = () => {
    const grown = lords().filter(({ level }) => level >= EARLY_FINAL_LEVEL);
    // With no lord of sufficient level the list is empty, `lord` is undefined and no news is sent.
    const lord = grown[roll(grown.length)];
    if (!lord) return;
    // Any roll but 0 looks for a single piece; the 0 looks for a whole one.
    const { value } = findDrawing(roll(5) ? 1 : WHOLE, 0, lord);
    send(Protocol.S_2_C_APPOINT_EXWEAPON, newsOf(lord, value));
  };
});
