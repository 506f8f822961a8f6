/*
 * Opens a chest from which the player picks one general, and gives souls instead if he has met
 * that general before. All checks come before the chest is used up, so a refused choice costs
 * nothing and gets no answer.
 */
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SOULS_FOR_KNOWN_GENERAL } from '@/rules/generalChests';
import { findItem, rewardsIn, rowOf, useItem } from '../equipment/items';
import { feature } from '../feature';
import { isMet } from './generals';

/** Chests with a choice of generals; a known one is replaced by souls. */
export default feature((player, { on, send, gain }) => {
  on(Protocol.C_2_S_USE_GENERAL_CHEST, ({ ep_db_id, index }) => {
    const choice = rewardsIn(player, ep_db_id)[index];
    // Also stops an index outside the chest, for which choice is undefined.
    if (choice?.costType !== Kind.GENERAL) return;
    // Must be asked before the gain, which makes a new general known.
    const isKnown = isMet(player, choice.value);
    const chest = findItem(player, ep_db_id);
    const isFirst = chest && rowOf(chest).type === ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX;
    // A chest of the new role kind can't be turned into souls and is kept. useItem comes last, as
    // it spends the chest.
    if ((isKnown && isFirst) || !useItem(player, send, ep_db_id)) return;
    const num = isKnown ? SOULS_FOR_KNOWN_GENERAL : 0;
    gain(isKnown ? { costType: Kind.SOULWILL, value: num } : choice);
    send(Protocol.S_2_C_USE_GENERAL_CHEST, { ep_db_id, index, num });
  });
});
