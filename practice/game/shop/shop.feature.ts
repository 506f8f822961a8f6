import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { ShopItemInfo } from '@/network/protocol/ProtocolShopItem';
import { amountOfGoods, DELIVERIES, isStamp, priceOfNewGoods, reducedPrice } from '@/rules/shop';
import { EquipmentJson } from '@/static_data/EquipmentJson';
import { ShopItemJson, type ShopItemRow } from '@/static_data/ShopItemJson';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { lastOf } from '../time';

const GOODS = 12;
/** Number of goods that are not equipment. */
const WARES = 8;
/** Highest level with its own equipment. */
const TOP_LEVEL = 140;
/** Largest difference between the level of the equipment and the lord's. */
const BELOW = 50;
const ABOVE = 10;
/** Possible discounts. */
const DISCOUNTS = [0, 0.1, 0.2, 0.3, 0.4, 0.5];
/** Name of the daily counter for paid refreshes. */
const REFRESHES = 'new goods';

const shop = table(ShopItemJson);
const equipment = table(EquipmentJson);
const rows = Object.values(shop.json);
const isGear = ({ resourceType, level }: ShopItemRow) => resourceType === Kind.EQUIPMENT && !level;

/** Item shop, whose goods change at fixed hours, and whenever the player pays for it. */
export default feature((player, { on, send, pay, gain }) => {
  let goods: ShopItemInfo[] = [];
  let discount_id = 0;
  let discount_value = 0;
  let deliveredAt = 0;

  const stock = () => {
    deliveredAt = lastOf(DELIVERIES);
    goods = chooseGoods(player);
    discount_value = DISCOUNTS[roll(DISCOUNTS.length)];
    discount_id = discount_value && goods[roll(goods.length)].id;
  };
  const tell = () => {
    if (deliveredAt !== lastOf(DELIVERIES)) stock();
    const buy_times = player.today.get(REFRESHES);
    send(Protocol.S_2_C_SHOP_ITEM_INFO, {
      buy_times,
      discount_id,
      discount_value,
      item_list: goods,
    });
  };
  const priceOf = ({ ident, buyType, buyCost }: ShopItemRow) => ({
    costType: buyType,
    value: ident === discount_id ? reducedPrice(buyCost, discount_value) : buyCost,
  });

  on(Protocol.C_2_S_SHOP_ITEM_INFO, tell);

  on(Protocol.C_2_S_SHOP_ITEM_REFRESH, () => {
    const value = priceOfNewGoods(player.today.get(REFRESHES));
    if (pay({ costType: Kind.GOLD, value })) {
      player.today.add(REFRESHES);
      stock();
    }
    tell();
  });

  /** A request for missing goods is answered with the present ones. */
  on(Protocol.C_2_S_SHOP_ITEM_BUY, ({ id }) => {
    const one = goods.find((item) => item.id === id && item.is_buy === 0);
    const row = shop.getItemById(id);
    if (!one || !row || deliveredAt !== lastOf(DELIVERIES) || !pay(priceOf(row))) {
      tell();
      return;
    }
    one.is_buy = 1;
    gain(lotOf(row, player.level));
    player.deeds.add('shop');
    send(Protocol.S_2_C_SHOP_ITEM_BUY, { id });
  });
});

function chooseGoods({ level }: Player): ShopItemInfo[] {
  const worn = Math.min(level, TOP_LEVEL);
  const gear = rows.filter((row) => {
    const needed = equipment.json[row.value]?.needLevel ?? 0;
    return isGear(row) && needed >= worn - BELOW && needed <= worn + ABOVE;
  });
  const wares = rows.filter((row) => !isGear(row) && level >= (row.level ?? 1));
  const chosen = different(draw(wares, wares.length)).slice(0, WARES);
  return draw([...chosen, ...draw(gear, GOODS - chosen.length)], GOODS).map((row) => {
    const { ident: id, resourceType: kind, value, num = value } = row;
    return { id, value: isStamp(kind) ? value : num, is_buy: 0 };
  });
}

/** Different goods; those sold for silver and for gold appear only once. */
function different(choices: readonly ShopItemRow[]): ShopItemRow[] {
  const byThing = new Map(choices.map((row) => [`${row.resourceType} ${row.value}`, row]));
  return [...byThing.values()];
}

/** Goods that the player gets for the price. */
const lotOf = ({ resourceType: costType, value, num }: ShopItemRow, level: number) =>
  num ? { costType, value, num } : { costType, value: amountOfGoods(costType, value, level) };
