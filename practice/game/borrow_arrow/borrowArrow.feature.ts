/*
 * Runs the boat event for one player: voyages earn merit, merit buys goods, and the total earned
 * decides on a prize. The state lives in the closure and is shared by all handlers; `begin` resets
 * it for each run, except for the boat, whose experience lasts. Handlers that depend on the day
 * call `turnDay` before they read the voyages left. Both ways of sailing end in `comeHome`, which
 * books the result and sends it.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  costOfSails,
  DIVINATION_PRICE,
  FREE_SAILS,
  forecastOf,
  HELM_PRICE,
  MOST_SAILS,
} from '@/rules/borrowArrow';
import { festival, type Run, rewardOf, runOf } from '../activity/festivals';
import { homeOf } from '../arena/arenaRecords';
import { roll } from '../dice';
import { Boat } from './Boat';
import { EXTRAS, OFFER } from './offer';
import { rivalsIn } from './rivals';

const TYPE = ACTIVITY_TYPE.CHEATING_BOAT;
/** Days after the event on which merit can still be spent. */
const MARKET_DAY = 1;
const EXTRA_CHANCE = 0.25;
/** Number of players in the ranking. */
const LISTED = 50;

const gold = (value: number) => ({ costType: Kind.GOLD, value });

/** Event with voyages that collect arrows for merit. */
export default festival(
  TYPE,
  '草船借箭',
  (player, service) => {
    // The variables below belong to this player alone. `merit` is what can be spent and `earned`
    // only grows during a run, so purchases never lower the rank.
    const { claim, send, pay, gain, today } = service;
    const boat = new Boat(player.isVeteran);
    const taken = new Map<number, number>();
    let day = 0;
    let sailed = 0;
    let bought = 0;
    let forecast = 0;
    let merit = 0;
    /** Merit earned in the event, including what is spent; it decides on the rank. */
    let earned = 0;
    let run: Run | undefined;
    let isPaid = false;

    /** Number of voyages left today; none after the end of the event. */
    const left = () => (runOf(TYPE) ? FREE_SAILS + bought - sailed : 0);
    /** Adds the voyages of a new day; bought ones stay. */
    const turnDay = () => {
      if (day !== today()) {
        // Free voyages are used up before bought ones, and unused free ones expire. With 2 bought
        // and 4 made, 1 is left, so 1 bought voyage passes to the new day; with 2 bought and 1
        // made, both do.
        bought = Math.min(bought, FREE_SAILS + bought - sailed);
        sailed = 0;
      }
      day = today();
    };

    const standing = () => {
      const rivals = run ? rivalsIn(run) : [];
      // Only rivals with more merit rank higher, so a tie goes to the player. Rank 0 means that
      // nothing was earned and the player is not ranked.
      const rank = earned > 0 ? 1 + rivals.filter(({ value }) => value > earned).length : 0;
      return { rivals, rank };
    };
    /** Pays the reward for the rank after the event. */
    const settle = () => {
      const { rank } = standing();
      // The first row that fits both conditions wins, so the rows must run from best to worst.
      // Rank 2 with 5000 merit misses the 6000 for rank 3 and gets the prize for rank 10.
      const prize = OFFER.rank.find((row) => rank <= row.rank && earned >= row.limitPoints);
      // Set before the early return, so that a player without a prize is also settled only once.
      isPaid = true;
      if (rank === 0 || !prize) return;
      player.mailbox.post({
        type: MAIL_TYPE.MAIL_TYPE_SYS,
        title: '草船借箭',
        content: `　　江上雾散。主公共得军功${earned}，位列第${rank}名。\n　　曹丞相遣人来讨箭，诸葛先生答曰：借时未说几时还。\n　　薄礼随信奉上。`,
        goods: prize.reward.map(rewardOf),
      });
    };

    const tell = () => {
      turnDay();
      // The first report after the end of the event triggers the payment; if none is asked for,
      // `begin` settles the old run.
      if (!isPaid && !runOf(TYPE)) settle();
      send(Protocol.S_2_C_BORROW_ARROWS_INFOS, {
        sailNum: FREE_SAILS + bought - left(),
        arrowNum: 0,
        calculate: forecast,
        exp: boat.exp,
        intergate: merit,
        buySailNum: bought,
      });
    };
    const tellExchanges = () => {
      const exchangeInfos = [...taken].map(([id, count]) => ({ id, count }));
      send(Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_INFOS, { intergate: merit, exchangeInfos });
    };

    const comeHome = (arrows: number) => {
      // This also shuffles the banks for the next voyage, so the arrows must be fetched before it,
      // and the old forecast is void.
      const { status, merit: won } = boat.bringHome(arrows);
      const extra = Math.random() < EXTRA_CHANCE ? EXTRAS[roll(EXTRAS.length)] : undefined;
      sailed++;
      forecast = 0;
      merit += won;
      earned += won;
      if (extra) gain(rewardOf(extra));
      const [costType, value, num] = extra ?? [0, 0, 0];
      send(Protocol.S_2_C_BORROW_ARROWS_BACK, {
        ...{ status, sailNum: sailed, intergate: merit, exp: boat.exp, addIntergate: won },
        ...{ costType, value, num },
      });
    };

    // A refused request is answered with the player's present state.

    claim(Protocol.C_2_S_BORROW_ARROWS_INFOS, tell);
    claim(Protocol.C_2_S_BORROW_ARROWS_SAIL, ({ level: bank }) => {
      turnDay();
      // The check with `in` refuses a bank outside the list, for which there would be no fog to
      // fetch from.
      if (left() <= 0 || !(bank in boat.banks)) return tell();
      const arrowNum = boat.fetch(bank);
      send(Protocol.S_2_C_BORROW_ARROWS_SAIL, { arrowNum, level: bank });
      comeHome(arrowNum);
    });
    claim(Protocol.C_2_S_BORROW_ARROWS_AUTO, () => {
      turnDay();
      // Payment stands last in the condition, so a player without voyages is not charged.
      if (left() <= 0 || !pay(gold(HELM_PRICE))) return tell();
      comeHome(boat.fetch(boat.bestBank));
    });
    claim(Protocol.C_2_S_BORROW_ARROWS_CALCUL, () => {
      // A forecast that still holds is not sold twice; it is cleared by the next voyage.
      if (forecast || !runOf(TYPE) || !pay(gold(DIVINATION_PRICE))) return tell();
      forecast = forecastOf(boat.banks);
      send(Protocol.S_2_C_BORROW_ARROWS_CALCUL, { calculate: forecast });
    });
    claim(Protocol.C_2_S_BORROW_ARROWS_BUY_TIMES, ({ num }) => {
      // The price depends on `bought`, so the new day has to be applied before it is calculated.
      turnDay();
      const isSold = num > 0 && num <= MOST_SAILS && runOf(TYPE);
      if (!isSold || !pay(gold(costOfSails(bought, num)))) return tell();
      bought += num;
      send(Protocol.S_2_C_BORROW_ARROWS_BUY_TIMES, { buySailNum: bought });
    });

    claim(Protocol.C_2_S_BORROW_ARROWS_EXCHANGE_INFOS, tellExchanges);
    claim(Protocol.C_2_S_BORROW_ARROWS_EXCHANGE_AWARD, ({ index, num }) => {
      const goods = OFFER.exchange.find((one) => one.index === index);
      // The limit applies to all purchases of a run together: with 18 of 20 taken, 2 more pass and
      // 3 are refused.
      const count = (taken.get(index) ?? 0) + num;
      const isSold = goods && num > 0 && count <= goods.exchangeCount;
      if (!isSold || merit < goods.military * num) return tellExchanges();
      merit -= goods.military * num;
      taken.set(index, count);
      const [kind, id, each] = goods.reward;
      gain(rewardOf([kind, id, each * num]));
      send(Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD, { index, count, intergate: merit });
    });
    claim(Protocol.C_2_S_BORROW_ARROWS_Rank, () => {
      const { rivals, rank: selfRank } = standing();
      const own = { name: player.name, serverName: homeOf(service), value: earned };
      // The rivals are sorted by merit, so `selfRank - 1` is exactly the player's place. Cutting
      // the list afterwards can drop the player, whose rank is still sent separately.
      const all = selfRank > 0 ? rivals.toSpliced(selfRank - 1, 0, own) : rivals;
      const rankInfos = all.slice(0, LISTED).map((one, index) => ({ ...one, rank: index + 1 }));
      send(Protocol.S_2_C_BORROW_ARROWS_RANK, { selfRank, selfValue: earned, rankInfos });
    });

    return {
      offer: () => OFFER,
      tell,
      begin() {
        // The old run must be settled before its merit and its `run` are overwritten, or its prize
        // would be lost.
        if (!isPaid) settle();
        isPaid = false;
        run = runOf(TYPE);
        day = today();
        [sailed, bought, forecast, merit, earned] = [0, 0, 0, 0, 0];
        taken.clear();
      },
    };
  },
  () => runOf(TYPE, MARKET_DAY),
);
