/*
 * Answers the requests of one activity by changing the `StarBox` in the holder and then sending
 * its state through `tell`. A successful draw is the exception, answered with its own message. The
 * holder is shared with whoever else was given it, so handlers read `holder.box` afresh on each
 * request instead of keeping the box.
 */
import type { StarActivity } from '@/cache/seven_star_box/StarBox';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { costOfKeys, MAX_KEY_VAL } from '@/rules/sevenStars';
import { festival, rewardOf, runOf } from '../activity/festivals';
import type { Feature } from '../feature';
import { OFFER, PLACES, PRICES } from './offer';
import { StarBox } from './StarBox';

/** A player's state in the activity. */
export interface Holder {
  box: StarBox;
}

/**
 * Requests of the box or the dial. `isMeant` says whether a request that names no activity is for
 * this one. A refused request is answered with the player's present state.
 */
export const starActivity = (
  type: StarActivity,
  name: string,
  holder: Holder,
  isMeant: () => boolean,
): Feature =>
  festival(type, name, (_player, { on, send, pay, gain, today }) => {
    // Day on which the free key was last given; 0 before the first.
    let keyDay = 0;

    const tell = () => {
      const { box } = holder;
      // The first request of a day brings a free key.
      if (runOf(type) && keyDay !== today()) {
        keyDay = today();
        box.keys++;
      }
      send(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, {
        activityType: type,
        times: box.keys,
        exp: box.spent,
        payExp: 0,
        buyTimes: box.bought,
        openIndex: box.waiting,
        payOpenIndex: 0,
        integral: box.points,
        cfgList: [...box.choices],
      });
    };

    on(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, ({ activityType }) => {
      if (activityType === type) tell();
    });

    on(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_TIMES, ({ activityType, times }) => {
      if (activityType !== type) return;
      const { box } = holder;
      const isSold = runOf(type) && times > 0 && times <= MAX_KEY_VAL;
      // The price depends on the keys bought before, so it is worked out before `bought` grows.
      // The whole batch is paid for or none of it.
      const value = isSold ? costOfKeys(PRICES, box.bought, times) : 0;
      if (isSold && pay({ costType: Kind.GOLD, value })) {
        box.keys += times;
        box.bought += times;
        box.spent += value;
      }
      // The answer may include the free key too: a first request of the day that buys 3 keys for
      // an empty box reports 4.
      tell();
    });

    on(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST, ({ activityType, index }) => {
      if (activityType !== type) return;
      const value = runOf(type) ? holder.box.open(index) : 0;
      // A chest that yields 0 gives nothing, and the player just gets the state.
      if (value > 0) gain({ costType: Kind.GOLD, value });
      tell();
    });

    on(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG, ({ posInfo }) => {
      if (!isMeant()) return;
      if (runOf(type)) holder.box.choose(posInfo);
      tell();
    });

    on(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD, () => {
      if (!isMeant()) return;
      const { box } = holder;
      if (!runOf(type) || box.keys <= 0) return tell();
      const index1 = box.draw();
      // The draw decides the place, and the player's choice decides the prize there: place 4 with
      // choice 2 wins `PLACES[4].prizes[2]`.
      const index2 = box.choices[index1];
      gain(rewardOf(PLACES[index1].prizes[index2]));
      send(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD, { index1, index2, integral: box.points });
    });

    return {
      offer: () => OFFER,
      tell,
      begin() {
        // Replacing the box inside the shared holder drops keys, choices and points for every user
        // of it. With `keyDay` back at 0, a new run brings a free key even on a day that already
        // had one.
        holder.box = new StarBox();
        keyDay = 0;
      },
    };
  });
