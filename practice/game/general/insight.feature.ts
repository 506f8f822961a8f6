/*
 * Feeds generals and turns a well-fed one into the next version of himself. Meals are counted per
 * general id and food style, apart from the general's record, and can be given back as long as he
 * has not risen. Rising takes payment for whatever food is still missing, then moves the same
 * object to a new id, so everything tied to the old id must be handed over or deleted along the
 * way.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_GeneralEpiphanyInfo } from '@/network/protocol/ProtocolGeneral';
import { INSIGHT_FOODS } from '@/rules/insight';
import { GeneralJson } from '@/static_data/GeneralJson';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';
import { isServing, removeGeneral, strengthen } from './generals';

const rows = table(GeneralJson);

/** Insight, which raises a general's quality after enough meals. */
export default feature((player, { on, send, pay, gain }) => {
  const { generals, goods, meals: eaten } = player;
  const eatenBy = (id: number, style: number) => eaten.get(id)?.get(style) ?? 0;
  const find = (id: number) => generals.find((general) => general.id === id);
  const foodOf = (wanted: number) => INSIGHT_FOODS.find(({ style }) => style === wanted);

  on(Protocol.C_2_S_GENERAL_EPIPHANY_INFO, ({ general_id }) => {
    const info = new Protocol_S2C_GeneralEpiphanyInfo();
    info.general_id = general_id;
    for (const { name, style, kind } of INSIGHT_FOODS) {
      // The field names are put together from the food's name: `_num` for the stock, `_exp` for
      // what he has eaten.
      info[`${name}_num`] = goods.get(kind);
      info[`${name}_exp`] = eatenBy(general_id, style);
    }
    send(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, info);
  });
  on(Protocol.C_2_S_GENERAL_EAT_FOOD, ({ general_id, style }) => {
    const food = foodOf(style);
    if (!food || !find(general_id)) return;
    // One request feeds all that is missing. Of 100 buns with none eaten it takes 100; asked
    // again, it takes 0 and just reports the state.
    const missing = (rows.json[general_id][food.name] ?? 0) - eatenBy(general_id, style);
    if (missing > 0 && pay({ costType: food.kind, value: missing })) {
      const meals = eaten.get(general_id) ?? new Map<number, number>();
      // `set` returns the inner map, so a first meal is stored under the general here too, and
      // only once it is paid.
      eaten.set(general_id, meals.set(style, eatenBy(general_id, style) + missing));
    }
    const food_exp = eatenBy(general_id, style);
    const food_num = goods.get(food.kind);
    send(Protocol.S_2_C_GENERAL_EAT_FOOD, { general_id, style, food_num, food_exp });
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD, ({ general_id, style }) => {
    const food = foodOf(style);
    if (!food) return;
    const value = eatenBy(general_id, style);
    // The whole amount returns to the stock, and the count for this style starts again from zero.
    if (value > 0) gain({ costType: food.kind, value });
    eaten.get(general_id)?.delete(style);
    const food_num = goods.get(food.kind);
    send(Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD, { general_id, style, food_num });
  });

  on(Protocol.C_2_S_GENERAL_EPIPHANY, ({ general_id }) => {
    const general = find(general_id);
    const row = rows.json[general_id];
    const next = rows.json[row?.nextId];
    // He cannot rise while the general he would become already serves, or two would share one id.
    if (!general || !next || isServing(player, next.ident)) return;
    const costs = INSIGHT_FOODS.map(({ name, style, kind }) => {
      return { costType: kind, value: (row[name] ?? 0) - eatenBy(general_id, style) };
    });
    // Everything missing is paid in one call. With 100 of 100 buns eaten, the buns come to 0 and
    // are filtered out, leaving meat and wine.
    if (!pay(...costs.filter(({ value }) => value > 0))) return;
    const { ident: id, skillId: skill_id, qualityType: quality_type } = next;
    // Needs the old id still in the record, by which it finds him in the list; the new id takes
    // over his items, places and ties.
    removeGeneral(player, general_id, id);
    // Changing the object instead of making a new one keeps his level, army level and whatever is
    // stored by the object itself.
    Object.assign(general, { id, skill_id, quality_type });
    // Comes after the new id, since the base values are looked up by it. Without a lord's level it
    // does not refill his soldiers.
    strengthen(general);
    generals.push(general);
    player.recruits.delete(id);
    eaten.delete(general_id);
    player.deeds.add('insight');
    // Must precede the message, which reports the main general.
    if (player.mainGeneral === general_id) player.mainGeneral = id;
    send(Protocol.S_2_C_GENERAL_EPIPHANY, {
      rm_general_id: general_id,
      main_general_id: player.mainGeneral,
      info: general,
    });
    tellPower(player, send);
  });
});
