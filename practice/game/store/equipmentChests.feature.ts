/*
 * Opens chests and hands out their contents. Closed chests can be opened several at a time and are
 * unpacked by certain and drawn rows, while chests with a choice give the one row that the player
 * names. Both ways read the contents first, then use up the chest, and only then give the rewards.
 */
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { MOST_CHESTS } from '@/rules/items';
import type { ChestRewardRow } from '@/static_data/EquipmentJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { drawByWeight, roll } from '../dice';
import { findItem, rewardsIn, rowOf, useItem } from '../equipment/items';
import { feature } from '../feature';

/** `rewardType` of certain contents; of all others the chest has one. */
const SURE = 1;

/** Types of chests without a choice. */
const CLOSED: readonly ITEM_TYPE[] = [ITEM_TYPE.ITEM_BOX, ITEM_TYPE.ITEM_LUCKY_BAG];

/** Chests in the bag, except for those that belong to another feature. */
export default feature((player, { on, send, gain }) => {
  // An id that the player does not own is of no type, so callers need no check of their own.
  const isOf = (id: number, types: readonly ITEM_TYPE[]) => {
    const item = findItem(player, id);
    return item !== undefined && types.includes(rowOf(item).type);
  };

  on(Protocol.C_2_S_USE_CHEST, ({ ep_db_id, num }) => {
    const contents = isOf(ep_db_id, CLOSED) ? rewardsIn(player, ep_db_id) : [];
    // useItem comes last, so that a chest without contents or too large a number uses up nothing.
    const isOpen =
      contents.length > 0 && num <= MOST_CHESTS && useItem(player, send, ep_db_id, num);
    // Each chest is unpacked separately, so three chests make three independent draws.
    const rewards = Array.from({ length: isOpen ? num : 0 }, () => unpack(contents)).flat();
    gain(...rewards);
    // A row without a count holds its amount in value, which the answer expects in num: value 500
    // is sent as value 0, num 500.
    send(Protocol.S_2_C_ACTIVITY_USE_CHEST, {
      rewards: rewards.map(({ costType: cost_type, value, num: count }) =>
        count ? { cost_type, value, num: count } : { cost_type, value: 0, num: value },
      ),
    });
  });

  /** Gives the chosen item of a chest; false for an invalid choice. */
  const choose = (id: number, type: ITEM_TYPE, index: number): boolean => {
    const choice = isOf(id, [type]) ? rewardsIn(player, id)[index] : undefined;
    // An index outside the contents yields no choice, and is refused before the chest is used.
    if (!choice || !useItem(player, send, id)) return false;
    gain(choice);
    return true;
  };
  on(Protocol.C_2_S_USE_SELECT_CHEST, ({ ep_db_id, index }) => {
    const isOpen = choose(ep_db_id, ITEM_TYPE.ITEM_EQUIP_STONE_BOX, index);
    if (isOpen) send(Protocol.S_2_C_USE_SELECT_CHEST, { ep_db_id, index });
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE, ({ eq_id, index }) => {
    const isOpen = choose(eq_id, ITEM_TYPE.ITEM_TOKEN_BOX, index);
    if (isOpen) send(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_CHEST_USE, { eq_id, index });
  });
});

function unpack(contents: readonly ChestRewardRow[]): RewardRow[] {
  const sure = contents.filter(({ rewardType }) => rewardType === SURE);
  const drawn = drawByWeight(contents.filter(({ rewardType }) => rewardType !== SURE));
  // Rows with a count are given as they are; for others the amount is drawn, with 10 to 12 as 10 +
  // roll(3).
  return [...sure, ...drawn].map(({ costType, value, num, minValue, maxValue }) =>
    num ? { costType, value, num } : { costType, value: minValue + roll(maxValue - minValue + 1) },
  );
}
