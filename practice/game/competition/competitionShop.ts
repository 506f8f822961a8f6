/*
 * Builds a shop feature from a set of terms, so that shops differ just in purse, goods and
 * requests. A purchase is checked against level, rank and points, then paid, counted and answered
 * with the new count. A refused purchase is answered with the whole history, which brings the
 * client back in line.
 */
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import { festival, makeRun, rewardOf } from '../activity/festivals';
import type { Feature } from '../feature';
import { Competition, type Points } from './Competition';
import type { Good } from './competitionGoods';

/**
 * The ident is a key of the goods table and also the lowest level that may buy there; the index is
 * a position in that key's list.
 */
interface Wish {
  readonly ident: number;
  readonly index: number;
}

interface Terms {
  readonly activityType: ACTIVITY_TYPE;
  readonly name: string;
  readonly purse: keyof Points;
  readonly goods: Readonly<Record<number, readonly Good[]>>;
  readonly history: RequestId<object>;
  readonly exchange: RequestId<Wish>;
}

/** Permanent run, since the shop is always open. */
const always = makeRun(0, 0, 3650);

/** Shop for points of competitions. */
export const competitionShop = (terms: Terms): Feature =>
  festival(
    terms.activityType,
    terms.name,
    (player, service) => {
      const { on, send, gain } = service;
      const { activityType, purse, goods } = terms;
      // Purchases are counted by the identity of the row object, so the goods table must keep its
      // rows and not rebuild them.
      const made = new Map<Good, number>();
      const competition = () => Competition.of(service);
      const tellHistory = () => {
        const all = Object.entries(goods).flatMap(([ident, rows]) =>
          rows.map((good, index) => ({ ident: Number(ident), index, num: made.get(good) ?? 0 })),
        );
        const itemInfo = all.filter(({ num }) => num > 0);
        const rank = competition().rankOf(player);
        send(Protocol.S_2_C_COMPETITION_EXCHANGEINFO, { activityType, rank, itemInfo });
      };

      on(terms.history, tellHistory);
      on(terms.exchange, ({ ident, index }) => {
        const good = goods[ident]?.[index];
        // A rank of 0 means no rank. As infinity it fails a limit such as 10, whereas 0 <= 10
        // would let unranked players buy.
        const rank = competition().rankOf(player) || Number.POSITIVE_INFINITY;
        const points = competition().pointsOf(player);
        const isAllowed = player.level >= ident && (!good?.rank || rank <= good.rank);
        if (!good || !isAllowed || points[purse] < good.price) {
          tellHistory();
          return;
        }
        // The price is taken from the object that was checked above, with no writing back, so
        // pointsOf has to hand out the player's live points.
        points[purse] -= good.price;
        made.set(good, (made.get(good) ?? 0) + 1);
        gain(rewardOf(good.reward));
        const num = made.get(good) ?? 0;
        send(Protocol.S_2_C_COMPETITION_EXCHANGE, { activityType, ident, index, num });
      });

      return { offer: () => goods };
    },
    () => always,
  );
