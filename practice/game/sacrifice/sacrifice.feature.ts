/*
 * Runs the event for one player. Gifts are paid from his goods and recorded by `give`; the
 * rankings, the nations' totals and his own points are worked out anew from those records whenever
 * they are needed. Just the points spent, the goods taken, the chests opened and the state of the
 * prize are kept here, for the run that `begin` has set. That run stays for a closing day after
 * the last gifts, when the shop and the chests still work and the prize falls due.
 */
import { ACTIVITY_TYPE, COUNTRY_TYPE, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CLOSING_TIME, OPEN_LIMIT_LV } from '@/rules/sacrifice';
import { festival, type Run, rewardOf, runBefore, runOf } from '../activity/festivals';
import { homeOf } from '../arena/arenaRecords';
import { donorsOf, give, givenBy } from './donors';
import { OFFER, portionOf } from './offer';

const TYPE = ACTIVITY_TYPE.SACRIFICE;
/** Days after the last gifts on which points can still be spent and chests opened. */
const CLOSING_DAY = 1;
/** Number of former runs in the ranking. */
const FORMER_RUNS = 2;
/** Portions of each gift that a lord can give in a day. */
const PORTIONS = 10;
/** Number of listed donors for each nation. */
const LISTED = 20;

const { SHU, WU, WEI } = COUNTRY_TYPE;

/** Event in which the nations compete with gifts, and win chests for all their lords. */
export default festival(
  TYPE,
  '祭祀苍天',
  (player, service) => {
    const { claim, on, send, pay, gain, atLogin, everyone, lords } = service;
    const { today } = player;
    const nation = player.info.country_id;
    let run: Run | undefined;
    let spent = 0;
    const opened = new Set<number>();
    const taken = new Map<number, number>();
    // Whether the prize for `run` has been dealt with, also when there was none to post.
    let isPaid = false;
    /** Run that the client has requested; 0 for none. */
    let listed = 0;

    const donors = (country: number, of: Run) => {
      const others = everyone().map((seat) => seat.player);
      // The set drops the player when `everyone` has him too; twice in the list, his gifts would
      // count double.
      return donorsOf(country, of, lords(), [...new Set([player, ...others])]);
    };
    const totalOf = (country: number, of: Run) =>
      donors(country, of).reduce((sum, { points }) => sum + points, 0);
    const totals = () => {
      const earned = run ? givenBy(player, run) : 0;
      return { sacrificeNum: earned - spent, sacrificeAddNum: earned };
    };

    /** Sends the prize for a place among the greatest donors of the nation. */
    const settle = (of: Run) => {
      // Set before the place is known, so a lord outside the ten prizes isn't ranked again at each
      // keep-alive. Without a gift the place is -1, which finds no prize either.
      isPaid = true;
      const place = donors(nation, of).findIndex(({ lord }) => lord === player);
      const prize = OFFER.rank[place];
      if (!prize) return;
      player.mailbox.post({
        type: MAIL_TYPE.MAIL_TYPE_SYS,
        title: '祭祀苍天',
        content: `　　祭礼已毕，青烟散尽。\n　　主公献祭之诚，列本国第${place + 1}位，太常已录入祭册。\n　　上天回礼慢些，先由国库代付，请收。`,
        goods: prize.map(rewardOf),
      });
    };
    const settleInTime = () => {
      // `run` outlasts the time for gifts by the closing day, while `runOf(TYPE)` without that day
      // ends with it: the prize falls due between the two.
      if (run && !isPaid && !runOf(TYPE)) settle(run);
    };

    const periods = (): Run[] => {
      const runs = run ? [run] : [];
      // Puts older runs in front, so the list ends with the present one; without a run it stays
      // empty.
      for (let back = 0; back < FORMER_RUNS && runs.length > 0; back++)
        runs.unshift(runBefore(runs[0]));
      return runs;
    };
    const timesOf = ({ number, startTime, endTime }: Run) => ({
      activityIndex: number,
      beginTime: startTime,
      endTime: endTime + CLOSING_TIME,
    });
    const tellTimes = () =>
      send(Protocol.S_2_C_SACRIFICE_HEAVEN_TIME_LIST, { times: periods().map(timesOf) });

    const tellRanks = (of: Run) => {
      const activityIndex = of.number;
      send(Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK, {
        ...timesOf(of),
        weiPoint: totalOf(WEI, of),
        shuPoint: totalOf(SHU, of),
        wuPoint: totalOf(WU, of),
      });
      for (const countryId of [SHU, WU, WEI]) {
        // Ranks are given before the filter, so a player in place 35 is listed with 35 after the
        // first 20.
        const playerRank = donors(countryId, of)
          .map(({ lord, points }, index) => ({
            accid: lord.id,
            rank: index + 1,
            point: points,
            countryId,
            name: lord.name,
            serverIdLen: 0,
            serverId: [],
            serverName: homeOf(service),
          }))
          .filter(({ rank, accid }) => rank <= LISTED || accid === player.id);
        send(Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK, { activityIndex, countryId, playerRank });
      }
      send(Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END, { activityIndex });
    };

    const tell = () => {
      if (!run) return;
      settleInTime();
      send(Protocol.S_2_C_SACRIFICE_HEAVEN_INFO, {
        ...totals(),
        index: run.number,
        boxIndex: [...opened],
        shops: [...taken].map(([shopIndex, num]) => ({ shopIndex, num })),
      });
    };

    // A new login forgets the watched run, so rankings aren't sent until the client asks again.
    atLogin(() => {
      listed = 0;
    });
    // Sends the growing gifts of the others while the player watches.
    on(Protocol.C_2_S_KEEP_ALIVE, () => {
      settleInTime();
      if (run && listed === run.number) tellRanks(run);
    });

    claim(Protocol.C_2_S_SACRIFICE_HEAVEN_INFO, tell);
    claim(Protocol.C_2_S_SACRIFICE_HEAVEN_TIME_LIST, tellTimes);
    claim(Protocol.C_2_S_SACRIFICE_HEAVEN_OLD_ALL_RANK, ({ activityIdenx }) => {
      const asked = periods().find(({ number }) => number === activityIdenx);
      if (!asked) return;
      // `periods` holds the very object of `run`, so identity tells the present run from former
      // ones.
      if (asked === run) listed = run.number;
      tellRanks(asked);
    });

    // A refused request is answered with the player's present state.

    const findEntry = (itemType: number, itemId: number) =>
      OFFER.donate.find(({ rewards: [[kind, id]] }) => kind === itemType && id === itemId);
    // Counting by kind alone is enough, as each kind occurs once in `donate`.
    const portionsLeft = (itemType: number) => PORTIONS - today.get(`heaven ${itemType}`);

    claim(Protocol.C_2_S_SACRIFICE_HEAVEN_ITEM_NUM, ({ itemType, itemId }) => {
      const entry = findEntry(itemType, itemId);
      // At level 40 with 3 coin portions given today, 7 are left of 28,000 each: 196,000 coins, or
      // the stock if that is smaller.
      const room = entry ? portionsLeft(itemType) * portionOf(entry.rewards[0], player.level) : 0;
      if (room === 0) return tell();
      const itemValue = Math.min(room, player.goods.get(itemType));
      send(Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM, { itemType, itemId, itemValue });
    });
    claim(Protocol.C_2_S_SACRIFICE_HEAVEN_DONATE, ({ itemType, itemId, itemNum }) => {
      const entry = findEntry(itemType, itemId);
      // 84,000 coins at level 40 are 3 portions; a fraction, 0 or a negative amount is refused as
      // not whole.
      const portions = entry ? itemNum / portionOf(entry.rewards[0], player.level) : 0;
      const isWhole = portions > 0 && Number.isInteger(portions);
      const isTaken = portions <= portionsLeft(itemType) && player.level >= OPEN_LIMIT_LV;
      // Asked without the closing day, so gifts stop at the end of the run though `run` is still
      // set.
      const giving = runOf(TYPE) && run;
      const cost = { costType: itemType, value: itemNum };
      // `pay` comes last, as it takes the goods: whatever fails before it costs nothing.
      if (!entry || !isWhole || !isTaken || !giving || !pay(cost)) return tell();
      today.add(`heaven ${itemType}`, portions);
      give(player, giving, portions * entry.getDonate);
      send(Protocol.S_2_C_SACRIFICE_HEAVEN_DONATE, totals());
      tellRanks(giving);
    });
    claim(Protocol.C_2_S_SACRIFICE_HEAVEN_BUY, ({ shopIndex, num }) => {
      // The client counts goods from 1; an index outside the list finds nothing and is refused.
      const goods = OFFER.contributionExchange[shopIndex - 1];
      const itemNum = (taken.get(shopIndex) ?? 0) + num;
      const isSold = goods && Number.isInteger(num) && num > 0 && itemNum <= goods.exchangeCount;
      if (!isSold || totals().sacrificeNum < goods.military * num) return tell();
      // Purchases are counted apart from the earned points, which also decide the rank and so must
      // not shrink.
      spent += goods.military * num;
      taken.set(shopIndex, itemNum);
      const [kind, id, each] = goods.rewards[0];
      gain(rewardOf([kind, id, each * num]));
      send(Protocol.S_2_C_SACRIFICE_HEAVEN_BUY, { ...totals(), shopIndex, itemNum });
    });
    claim(Protocol.C_2_S_SACRIFICE_HEAVEN_REWARD_BOX, ({ box }) => {
      const chest = OFFER.nation.find(({ donate }) => donate === box);
      if (!run || !chest || opened.has(box) || totalOf(nation, run) < box) return tell();
      opened.add(box);
      gain(...chest.rewards.map(rewardOf));
      send(Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX, { box });
    });

    return {
      offer: () => OFFER,
      tell,
      begin() {
        // The old run must be settled before `run` is replaced, for a player who didn't appear in
        // its closing day.
        if (run && !isPaid) settle(run);
        run = runOf(TYPE, CLOSING_DAY);
        spent = 0;
        isPaid = false;
        opened.clear();
        taken.clear();
      },
    };
  },
  () => runOf(TYPE, CLOSING_DAY),
);
