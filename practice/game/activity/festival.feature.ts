/*
 * Raises some kinds of income during the festival and turns the player's deeds into points, which
 * pay for random gifts. The points are recomputed from the deed counts through a `Tally`, so that
 * just the number of drawn gifts is stored here. A new deed leads to a fresh info message if it
 * changed the points. `begin` restarts the points, the draws and the bonuses together; they must
 * stay in step, because the waiting gifts are the difference of the first two.
 */
import { FESTIVAL_GIFT_TYPE, FESTIVAL_STAT_ENUM, FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_LoadFestivalInfo } from '@/network/protocol/ProtocolActivity';
import type { Deed } from '@/static_data/TaskGoal';
import { roll } from '../dice';
import { now } from '../time';
import { festival, runOf } from './festivals';
import { Tally } from './Tally';

const NAME = '新春庙会';
const { FS_ADD_BATTLE_GESTE, FS_ADD_GENERAL_TRAIN, FS_ADD_ORDER, FS_COUNT } = FS_INCOME_TYPE;
const { FS_GF_GESTE, FS_GF_SOUL, FS_GF_SILVER, FS_GF_ORDER } = FESTIVAL_GIFT_TYPE;

/** Additional income during the festival, as fractions. */
const BONUSES = new Map([
  [FS_ADD_BATTLE_GESTE, 0.2],
  [FS_ADD_GENERAL_TRAIN, 0.5],
  [FS_ADD_ORDER, 0.25],
]);

/** Festival points by deed. */
const POINTS: Partial<Record<Deed, number>> = {
  login: 40,
  victory: 2,
  elite: 4,
  raid: 3,
  arena: 4,
  occupy: 3,
  build: 3,
  develop: 3,
  patrol: 2,
  harvest: 2,
  draft: 2,
  drill: 1,
  feast: 3,
  talk: 1,
  forge: 1,
  research: 3,
};
/**
 * A login and three victories make 40 + 3 * 2 = 46 points, which is floor(46 / 20) = 2 gifts; the
 * other 6 points count toward the next one.
 */
const POINTS_PER_GIFT = 20;

const GIFTS = [
  { type: FS_GF_GESTE, kind: Kind.MILITARY, base: 500, perLevel: 20 },
  { type: FS_GF_SOUL, kind: Kind.SOULWILL, base: 100, perLevel: 4 },
  { type: FS_GF_SILVER, kind: Kind.COIN, base: 2000, perLevel: 1000 },
  { type: FS_GF_ORDER, kind: Kind.ORDERS, base: 10, perLevel: 0 },
];

/** Great festival with higher income, and gifts for points. */
export default festival(ACTIVITY_TYPE.FESTIVAL, NAME, (player, service) => {
  const { on, claim, gain, send, today } = service;
  const { deeds, bonuses } = player;
  const points = new Tally(() =>
    Object.entries(POINTS).reduce((sum, [deed, each]) => sum + each * deeds.ever(deed as Deed), 0),
  );
  let drawn = 0;
  // Points in the last message to the client, by which `onAdd` sees whether there is news.
  let told = 0;
  const waiting = () => Math.floor(points.count / POINTS_PER_GIFT) - drawn;
  const tell = () => {
    told = points.count;
    const { endTime = 0 } = runOf(ACTIVITY_TYPE.FESTIVAL) ?? {};
    send(Protocol.S_2_C_LOAD_FESTIVAL_INFO, {
      name: NAME,
      pic_name: '',
      current_integral: told,
      current_gift_count: waiting(),
      remain_time: Math.max(0, endTime - now()),
      add: Array.from({ length: FS_COUNT }, (_, kind) => bonuses.get(kind) ?? 0),
    });
  };

  // Outside the festival the client still gets an answer, with the default values of the message.
  on(Protocol.C_2_S_LOAD_FESTIVAL_INFO, () => {
    if (today() > 0) tell();
    else send(Protocol.S_2_C_LOAD_FESTIVAL_INFO, new Protocol_S2C_LoadFestivalInfo());
  });
  // Deeds without an entry in `POINTS` leave the count as it was and cause no message.
  deeds.onAdd(() => {
    if (today() > 0 && points.count !== told) tell();
  });
  claim(Protocol.C_2_S_DRAW_FESTIVAL_GIFT, () => {
    if (waiting() <= 0) {
      const nothing = { ret: ServerRetEnum.FAILED, gift_type: 0, gift_value: 0 };
      send(Protocol.S_2_C_DRAW_FESTIVAL_GIFT, nothing);
      return;
    }
    // The gift is counted as drawn before it is handed out, so `waiting` is already right if the
    // gain leads to another message.
    drawn++;
    const { type: gift_type, kind, base, perLevel } = GIFTS[roll(GIFTS.length)];
    // At level 50 the silver gift is 2000 + 1000 * 50 = 52,000, while orders stay at 10 on all
    // levels.
    const gift_value = base + perLevel * player.level;
    gain({ costType: kind, value: gift_value });
    send(Protocol.S_2_C_DRAW_FESTIVAL_GIFT, { ret: ServerRetEnum.SUCCESS, gift_type, gift_value });
  });

  return {
    announce(isOn) {
      const state = isOn ? FESTIVAL_STAT_ENUM.FS_START : FESTIVAL_STAT_ENUM.FS_END;
      send(Protocol.S_2_C_FESTIVAL_STAT, { state, name: NAME });
    },
    begin() {
      points.begin();
      drawn = 0;
      // The bonuses go first, so that without a current run the early return leaves the player
      // with none.
      bonuses.clear();
      if (!runOf(ACTIVITY_TYPE.FESTIVAL)) return;
      for (const [kind, share] of BONUSES) bonuses.set(kind, share);
    },
  };
});
