/*
 * Keeps the player's collection of skins and lets generals wear them. Skins arrive through
 * `collect`, either from any gain of that kind or from a chest, and a duplicate turns into its
 * replacement goods. Wearing one changes the general's attributes, so the handler recalculates
 * them before it reports the general and the power. The shared state is `player.looks`, a set of
 * skin ids, beside the worn id in each general's record.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { BASE_LOOK } from '@/rules/heroLooks';
import { rewardsIn, useItem } from '../equipment/items';
import { feature } from '../feature';
import { tellPower } from '../power';
import { strengthen, tellGenerals } from './generals';
import { allLooks, gainsOfLooks, isLookOf } from './looks';

/** One in this many skins is missing in a veteran account. */
const LACKED = 3;

/** Skins of generals, found in chests. */
export default feature((player, { on, send, atLogin, gain, onGain }) => {
  const { generals, looks } = player;
  // Base looks are left out here, so they can be neither collected nor worn by their id.
  const forSale = allLooks.filter(({ skinType }) => skinType !== BASE_LOOK);
  if (player.isVeteran) {
    for (const [place, { ident }] of forSale.entries()) {
      // Places 0 and 1 are owned and 2 is missing, then 3 and 4 are owned and 5 is missing, and so
      // on.
      if (place % LACKED !== LACKED - 1) looks.add(ident);
    }
  }

  const tellLooks = () =>
    send(Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, { skinList: [...looks] });
  atLogin(tellLooks);

  /** Adds a skin; a known one is replaced by other goods. */
  const collect = (id: number) => {
    const look = forSale.find(({ ident }) => ident === id);
    if (!look) return;
    // Has to be read before the id is added, since the final message still needs to know whether
    // the skin was new.
    const isNew = !looks.has(id);
    if (isNew) {
      looks.add(id);
      tellLooks();
      tellPower(player, send);
    } else {
      gain(...(look.Reward ?? []));
    }
    send(Protocol.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE, { skin_id: id, is_skin: isNew ? 1 : 0 });
  };
  onGain(Kind.GENERAL_SKIN, collect);

  on(Protocol.C_2_S_USE_GENERAL_SKIN_CHEST, ({ ep_db_id, index }) => {
    // An index outside the chest yields undefined, which the next check turns away.
    const look = rewardsIn(player, ep_db_id)[index];
    // The kind is checked before `useItem`, so a wrong choice does not use up the chest.
    if (look?.costType !== Kind.GENERAL_SKIN || !useItem(player, send, ep_db_id)) return;
    send(Protocol.S_2_C_USE_GENERAL_SKIN_CHEST, { ep_db_id, index });
    collect(look.value);
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_SKIN_USE, ({ skinId, generalId }) => {
    const general = generals.find(({ id }) => id === generalId);
    const look = forSale.find(({ ident }) => ident === skinId);
    // The skin must be collected, belong to the same hero and not demand a higher quality than the
    // general has. Skin 0 skips all this, because it means taking the skin off.
    const mayWear =
      look &&
      looks.has(skinId) &&
      isLookOf(look, generalId) &&
      (general?.quality_type ?? 0) >= look.qualityType;
    if (!general || (skinId !== 0 && !mayWear)) return;
    general.general_skin_id = skinId;
    // Must follow the new skin id, which `strengthen` reads. Passing the lord's level lets a
    // beginner's general fill up his soldiers as well.
    strengthen(general, player.level);
    tellGenerals(send, general);
    tellPower(player, send);
    send(Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE, { skinId, generalId });
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_SKIN_LIST, ({ generalId }) => {
    const gains = [...gainsOfLooks(looks, generalId)];
    // The bonuses depend on the hero and the collection, so they are listed even for a general who
    // does not serve; his worn skin is then 0.
    send(Protocol.S_2_C_GENERAL_EXTRA_SKIN_LIST, {
      skinId: generals.find(({ id }) => id === generalId)?.general_skin_id ?? 0,
      generalId,
      allEffectList: gains.map(([effectId, effectValue]) => ({ effectId, effectValue })),
    });
  });
});
