/*
 * Keeps the skins that the player owns, the one his city wears, and its flag. Each new skin passes
 * through one function, which also renews the bonus in the player's power shares. A chosen skin is
 * announced to everyone together with the place of the city, while the list of owned skins goes to
 * the player alone.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CityFacadeJson } from '@/static_data/CityFacadeJson';
import { sum } from '@/utils/sum';
import { rewardsIn, useItem } from '../equipment/items';
import { feature } from '../feature';
import { tellCity } from '../homes';
import { addressOf } from '../new_world/quarters';
import { table } from '../table';

const facades = table(CityFacadeJson);

/**
 * Appearance of the player's city on the maps: its flag and skins, which give the generals bonuses.
 */
export default feature((player, service) => {
  const { on, send, onGain, everyone } = service;
  const { cityLook, info, powerShares } = player;
  const owned = new Set<number>();

  const own = (id: number) => {
    owned.add(id);
    // The sum is built anew from the whole set, so getting a skin twice adds nothing. Increases
    // are thousandths: 50 and 30 give a rate of 0.08.
    const increases = [...owned].map((one) => facades.getItemById(one)?.increase ?? 0);
    powerShares.houseRate = sum(increases) / 1000;
  };
  const sendSkins = () =>
    send(Protocol.S_2_C_CITY_SKIN_INFO, {
      default_id: cityLook.skin,
      skin_infos: [...owned].join(','),
    });

  for (const id of player.isVeteran ? [1, 2, 4, 5] : [1]) own(id);
  onGain(Kind.CITYFACADE, (id) => {
    own(id);
    sendSkins();
  });

  on(Protocol.C_2_S_CITY_SKIN_INFO, sendSkins);
  on(Protocol.C_2_S_CITY_SKIN_SELECT, ({ ident }) => {
    // 0 can be chosen without owning it. Any other skin that is not owned leaves the present one,
    // which is then announced again.
    if (ident === 0 || owned.has(ident)) cityLook.skin = ident;
    const place = addressOf(player, service) ?? {
      area_id: info.world_area_id,
      area_page: info.area_id,
      seq_no: player.citySlot,
    };
    for (const seat of everyone()) {
      const news = { accid: player.id, ident: cityLook.skin, ...place };
      seat.send(Protocol.S_2_C_CITY_SKIN_SELECT, news);
    }
  });

  on(Protocol.C_2_S_CITY_SKIN_CHEST_USE, ({ ep_db_id, index }) => {
    const skin = rewardsIn(player, ep_db_id)[index];
    // The choice is checked before the chest is used up, so an index without a skin does not cost
    // the chest.
    if (skin?.costType !== Kind.CITYFACADE || !useItem(player, send, ep_db_id)) return;
    own(skin.value);
    send(Protocol.S_2_C_CITY_SKIN_CHEST_USE, { ep_db_id, index });
    sendSkins();
  });

  on(Protocol.C_2_S_CHANGE_PALYER_FLAG, ({ flag }) => {
    // A blank flag falls back to the first character of the player's name.
    cityLook.flag = flag.trim() || player.name[0];
    tellCity(player, service);
  });
});
