/*
 * Decides which portraits the lord may show and keeps the ids of those bought and found. `mayShow`
 * is asked at each choice, so a new general, a higher VIP level or a new purchase counts at once.
 * Both lists go to the client at login; later additions by purchase or chest are told one by one.
 */
import { GeneralAvatarTypeEnum } from '@/core/enum/GeneralEnum';
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_PORTRAIT } from '@/rules/portraits';
import { MajestyHeadJson } from '@/static_data/MajestyHeadJson';
import { rewardsIn, useItem } from '../equipment/items';
import { feature } from '../feature';
import { portraitOf } from '../homes';
import { table } from '../table';

const { INIT_GENERAL, GREEN_GENERAL } = GeneralAvatarTypeEnum;
/** Kind of portraits that come with a VIP level; others are bought or found in chests. */
const PRIVILEGE = 3;

const heads = table(MajestyHeadJson);

/** Portrait of the lord: a general's, or one of his own. */
export default feature((player, { on, send, atLogin, pay, onGain }) => {
  const { info, generals } = player;
  const bought = new Set<number>();
  const found = new Set<number>();

  const mayShow = (type: number, id: number): boolean => {
    if (type === INIT_GENERAL) return id === info.init_general_id;
    if (type === GREEN_GENERAL) {
      return generals.some((one) => one.id === id && one.quality_type > QUALITY_TYPE.QUALITY_2);
    }
    const head = heads.getAvatarByTypeAndIdent(type, id);
    // An unknown portrait makes this false, so the id then has to be among those bought or found.
    const isPrivilege = head?.type === PRIVILEGE && head.level <= info.vip_level;
    return isPrivilege || bought.has(id) || found.has(id);
  };

  atLogin(() => {
    send(Protocol.S_2_C_MASTER_SEND_IMG, portraitOf(player));
    send(Protocol.S_2_C_MASTER_IMG_BUY_LIST, { img_list: [...bought] });
    send(Protocol.S_2_C_MASTER_IMG_CHEST_LIST, { img_list: [...found] });
  });
  on(Protocol.C_2_S_MASTER_LOAD_HEAD_PORTRAIT, () => {
    const portrait_type = [INIT_GENERAL, GREEN_GENERAL, PRIVILEGE];
    send(Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, { portrait_type });
  });

  on(Protocol.C_2_S_MASTER_SET_HEAD_PORTRAIT, ({ img_type, img_id }) => {
    // A refused choice changes nothing, and the answer shows the portrait still in use.
    if (mayShow(img_type, img_id)) player.portrait = { img_type, img_id };
    send(Protocol.S_2_C_MASTER_SEND_IMG, portraitOf(player));
  });

  on(Protocol.C_2_S_MASTER_IMG_BUY, ({ img_id }) => {
    // Tested before `pay`, so a portrait already bought isn't charged again.
    const isForSale = heads.getItemById(img_id)?.type !== PRIVILEGE && !bought.has(img_id);
    if (!isForSale || !pay({ costType: Kind.GOLD, value: PRICE_OF_PORTRAIT })) return;
    bought.add(img_id);
    send(Protocol.S_2_C_MASTER_IMG_BUY, { img_id });
  });

  onGain(Kind.MAJESTY_HEAD, (id) => found.add(id));
  on(Protocol.C_2_S_MASTER_CHEST_USE, ({ ep_db_id, index }) => {
    const head = rewardsIn(player, ep_db_id)[index];
    // `useItem` stands last, so a wrong index or a chest without a portrait at that place is
    // refused before the item is used.
    if (head?.costType !== Kind.MAJESTY_HEAD || !useItem(player, send, ep_db_id)) return;
    found.add(head.value);
    send(Protocol.S_2_C_MASTER_CHEST_USE, { ep_db_id, index, img_id: head.value });
  });
});
