/*
 * Lets a general's soldiers put on and take off owned skins, and adds new ones from chests. A skin
 * has an id of its own that takes the place of the plain soldier's id, so the set of worn skins
 * and the ids in the general have to change together. Power is told anew after soldiers are
 * dressed or undressed.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { replaceSoldiers } from '@/rules/soldiers';
import { rewardsIn, useItem } from '../equipment/items';
import { feature } from '../feature';
import { tellPower } from '../power';
import { allSkins, plainOf, troopsOf } from './troops';

/** One in this many skins belongs to a veteran account. */
const COLLECTED_IN = 2;
const WORN = 1;
const TAKEN_OFF = 0;

/** Skins of soldiers: owned and worn ones. */
export default feature((player, { on, send }) => {
  const find = (id: number) => player.generals.find((general) => general.id === id);
  if (player.isVeteran) {
    for (const [place, { id }] of player.generals.entries()) {
      const { skins } = troopsOf(player, id);
      // Generals in even places get the even skin ids and the others the odd ones: 902 goes to
      // place 0 but not to place 1.
      for (const skin of allSkins) if ((skin + place) % COLLECTED_IN === 0) skins.add(skin);
    }
  }

  on(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO, ({ general_id }) => {
    const { skins, wornSkins } = troopsOf(player, general_id);
    send(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { general_id, skins: [...skins] });
    send(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, {
      general_id,
      skins: [...wornSkins],
    });
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION, ({ general_id, skin_id }) => {
    const general = find(general_id);
    const troops = troopsOf(player, general_id);
    if (!general || !troops.skins.has(skin_id) || troops.wornSkins.has(skin_id)) return;
    const origin_skin_id = troops.wear(skin_id);
    // The general holds the old skin's id if one was worn, else the plain id: putting 902 on bare
    // soldiers replaces 202.
    replaceSoldiers(general, origin_skin_id || plainOf(skin_id), skin_id);
    tellPower(player, send);
    send(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, {
      general_id,
      skin_id,
      origin_skin_id,
      battle_id: general.battle_soldier_id,
      b_action: WORN,
    });
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL, ({ general_id, skin_id }) => {
    const general = find(general_id);
    // The deletion is also the check, as it yields false for a skin that is not worn.
    if (!general || !troopsOf(player, general_id).wornSkins.delete(skin_id)) return;
    replaceSoldiers(general, skin_id, plainOf(skin_id));
    tellPower(player, send);
    send(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, {
      general_id,
      skin_id: plainOf(skin_id),
      origin_skin_id: skin_id,
      battle_id: general.battle_soldier_id,
      b_action: TAKEN_OFF,
    });
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE, ({ ep_db_id, index, general_id }) => {
    const reward = rewardsIn(player, ep_db_id)[index];
    const { skins } = troopsOf(player, general_id);
    const isNew = reward?.costType === Kind.SOLDIER_SKIN && !skins.has(reward.value);
    // useItem comes last because it spends the chest: an owned skin, an index without a reward or
    // an unknown general ends the request before that.
    if (!isNew || !find(general_id) || !useItem(player, send, ep_db_id)) return;
    skins.add(reward.value);
    const answer = { ep_db_id, index, general_id };
    send(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE, answer);
  });
});
