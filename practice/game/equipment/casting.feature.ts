/*
 * Turns a piece of equipment into the item that its cast row names, for a price and up to two
 * materials. Everything is checked before the payment, and materials go only after it, so a
 * refused cast changes nothing and gets no answer.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { ItemCastJson } from '@/static_data/ItemCastJson';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';
import { findItem, takeItem } from './items';

const casts = table(ItemCastJson);

/** Casting of equipment into better items, which keep levels, rates and stamps. */
export default feature((player, { on, send, pay }) => {
  on(Protocol.C_2_S_ETCHED_HOUSE_CASTING, ({ srcEqid, materialId1, materialId2 }) => {
    const item = findItem(player, srcEqid);
    const cast = casts.getItemByOriginalId(item?.kind ?? 0);
    if (!item || item.isTemporary || !cast?.toItemId || cast.levelLimit > player.level) return;

    const wanted = [cast.itemId1, cast.itemId2];
    const stacks = [materialId1, materialId2].map((id) => findItem(player, id));
    const isReady = wanted.every((kind, place) => {
      const stack = stacks[place];
      // If both places want the same kind, this is 2, so one stack named twice must hold two
      // pieces.
      const count = wanted.filter((other) => other === kind).length;
      return kind === 0 || (stack?.kind === kind && !stack.isTemporary && stack.count >= count);
    });
    if (!isReady || !pay({ costType: cast.costType, value: cast.costValue })) return;

    wanted.forEach((kind, place) => {
      const stack = stacks[place];
      if (kind && stack) takeItem(player, stack);
    });
    // Only the kind changes, so the wearer and all improvements stay with the item.
    item.kind = cast.toItemId;
    send(Protocol.S_2_C_ETCHED_HOUSE_CASTING, {
      srcEqid,
      materialId1: cast.itemId1 ? materialId1 : 0,
      materialId2: cast.itemId2 ? materialId2 : 0,
      epId: item.id,
      epTemplateId: item.kind,
      epLevel: item.level,
    });
    if (item.generalId) tellPower(player, send);
  });
});
