/*
 * Keeps a list of timed offers for one player, extends it as the player's level and stage of
 * supremacy rise, and settles payments for them. Login and keep-alive requests both run renew,
 * which opens offers for new rows or, once a day, reopens an old one. The purchase callback then
 * checks a payment against the same map, and turns it into gold if the offer no longer holds.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { PushGift } from '@/network/protocol/ProtocolActivity';
import { rewardOf, tellOffer } from '../activity/festivals';
import { draw } from '../dice';
import { feature } from '../feature';
import { GOLD_RATE } from '../recharge/paidGold';
import { now } from '../time';
import { LEVEL_GIFTS, RULER_GIFTS } from './pushGifts';

const activityType = ACTIVITY_TYPE.PUSH_GIFT;
const HOUR = 3600;
const MONTH = 30 * 24 * HOUR;
/** Number of offers of each kind for a player who has already passed many levels. */
const LATEST = 3;

const FROM_LEVEL = 6;

type Row = (typeof LEVEL_GIFTS | typeof RULER_GIFTS)[number];

/** Gifts for money, offered for some hours at certain levels. Each day one returns. */
export default feature((player, { on, send, atLogin, gain, onPurchase }) => {
  // Offers by gift id, with start in seconds and number bought. Entries stay after they expire,
  // which is how offerNew knows the gifts it has already handled.
  const offers = new Map<number, PushGift>();
  const reached = (): Row[][] =>
    player.level < FROM_LEVEL
      ? []
      : [
          LEVEL_GIFTS.filter(({ limitlevel }) => limitlevel <= player.level),
          RULER_GIFTS.filter(({ rulerlevel }) => rulerlevel <= player.supremacyStage),
        ];
  const countOf = ({ giftId }: Row) => offers.get(giftId)?.count ?? 0;
  const isLeft = (row: Row) => countOf(row) < row.buyCount;
  const isOnOffer = (row: Row) =>
    isLeft(row) && now() <= (offers.get(row.giftId)?.startTime ?? 0) + row.time * HOUR;

  // The count is carried over, so a returning gift can't be bought more often than buyCount in
  // total.
  const offer = (row: Row, startTime = now()) =>
    offers.set(row.giftId, { id: row.giftId, startTime, count: countOf(row) });

  /** Offers the gifts for newly reached levels. */
  const offerNew = (rows: readonly Row[]): boolean => {
    const fresh = rows.filter(({ giftId }) => !offers.has(giftId));
    // A start of 0 marks older gifts as known but expired. At level 100 nine level gifts are
    // fresh: six expire at once, and those of levels 70, 80 and 100 open.
    for (const row of fresh.slice(0, -LATEST)) offer(row, 0);
    for (const row of fresh.slice(-LATEST)) offer(row);
    return fresh.length > 0;
  };
  /** Offers an expired gift again if no other is open. */
  const offerAgain = (rows: readonly Row[]): boolean => {
    // Sold out gifts are left out of the draw; if none remains, row is undefined and nothing
    // changes.
    const [row] = rows.some(isOnOffer) ? [] : draw(rows.filter(isLeft), 1);
    if (row) offer(row);
    return row !== undefined;
  };
  const renew = (): boolean => {
    // The counter must be read before it is raised, so that only the first call of a day counts as
    // new.
    const isNewDay = player.today.get('offers') === 0;
    player.today.add('offers');
    // Both lists have to be handled, so the results are collected first; stopping at the first
    // true would skip the ruler gifts.
    return reached()
      .map((rows) => offerNew(rows) || (isNewDay && offerAgain(rows)))
      .includes(true);
  };
  const tell = () =>
    send(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO, { pushGift: [...offers.values()] });

  const span = () => ({ startTime: player.createdAt, endTime: now() + MONTH });
  atLogin(() => {
    renew();
    send(Protocol.S_2_C_ACTIVITY_DAY, {
      ...span(),
      activityType,
      activityName: '限时礼包',
      value: 0,
    });
  });
  on(Protocol.C_2_S_ACTIVITY_INFO, (request) => {
    if (request.activityType === activityType) {
      tellOffer(send, activityType, span(), { level: LEVEL_GIFTS, ruler: RULER_GIFTS });
    }
  });
  on(Protocol.C_2_S_ACTIVITY_PUSH_GIFT_INFO, tell);
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (renew()) tell();
  });

  /** Gives gold for a payment that came too late, or for a gift that was already bought. */
  const refund = (gold: number) => {
    gain({ costType: Kind.GOLD, value: gold });
    player.mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_SYS,
      title: '礼包已下架',
      content: `主公付款时，所选礼包已经售罄或过期。所付款项已折为${gold}黄金，存入府库。`,
    });
    tell();
  };

  onPurchase(({ gold, gift }) => {
    const row = [...LEVEL_GIFTS, ...RULER_GIFTS].find(({ giftId }) => String(giftId) === gift);
    if (!row) return;
    const sold = offers.get(row.giftId);
    // A price of 30 needs at least 300 gold. Late, surplus or too small payments are refunded in
    // full as gold.
    if (!sold || !isOnOffer(row) || gold < row.price * GOLD_RATE) {
      refund(gold);
      return;
    }
    sold.count++;
    gain(...row.rewards.map(rewardOf));
    send(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_GAIN, {
      id: row.giftId,
      exp: player.paidGold,
      vipLv: player.info.vip_level,
    });
  });
});
