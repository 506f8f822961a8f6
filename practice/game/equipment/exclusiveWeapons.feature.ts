/*
 * Handles the weapons that belong to single generals, and the drawings, pieces and stones that pay
 * for them. Each request is checked against the player's own data, then paid, and only then
 * changes anything; the answer reports the state afterwards. Upgrades store rank, level and skills
 * in player.weapons, while composing, decomposing and selling only move goods. A veteran account
 * gets its stock and forged weapons before the handlers are registered.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
import {
  COMMON_EXCLUSIVE_WEAPON_ID,
  commonDrawingsFor,
  nextStep,
  STONES_FOR_PIECE,
} from '@/rules/exclusiveWeapons';
import { ExclusiveWeaponDrawingJson } from '@/static_data/ExclusiveWeaponDrawingJson';
import { ExclusiveWeaponStructJson } from '@/static_data/ExclusiveWeaponStructJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';
import { forge, weaponOf, weaponsInUse } from './weapons';

const steps = table(ExclusiveWeaponStructJson);
const drawings = table(ExclusiveWeaponDrawingJson);
/**
 * piecesOf is hoisted but reads `drawings`, so this line must come after that table is created.
 */
const commonPieces = piecesOf(COMMON_EXCLUSIVE_WEAPON_ID);

/** Number of drawings in one message. */
const PAGE = 40;
/** Ranks and levels of a veteran account's weapons. */
const FORGED = [
  [6, 9],
  [4, 9],
  [3, 5],
  [1, 0],
] as const;

/** Ids of a drawing's pieces, from upper left to lower right. */
function piecesOf(drawing: number): number[] {
  // Unknown drawings and those without pieces give an empty list, which composing and decomposing
  // take as a refusal.
  return drawings.getItemById(drawing)?.needDrawing?.split(',').map(Number) ?? [];
}

const ofDrawing = (value: number, num = 1): RewardRow => ({
  costType: Kind.EX_DRAWING,
  value,
  num,
});
/**
 * Stones carry their amount in `value`, whereas drawings carry their id there and the amount in
 * `num`. Code that reads amounts must handle both forms.
 */
const ofStones = (value: number): RewardRow => ({ costType: Kind.EW_STONE, value });

/**
 * Exclusive weapons of generals, forged with drawings and stones, and the composition of drawings.
 */
export default feature((player, { on, send, pay, gain }) => {
  const { goods, generals, weapons } = player;
  const held = (drawing: number) => goods.get(Kind.EX_DRAWING, drawing);

  const weaponFor = (generalId: number) => weaponOf(generalId, player.children);

  if (player.isVeteran) {
    const owners = generals.filter(({ id }) => weaponFor(id)).map(({ id }) => id);
    FORGED.forEach(([rank, level], index) => {
      if (owners[index]) forge(player, owners[index], rank, level);
    });
    // The remainders give varied amounts, some of them zero: the owner at index 4 gets 28 % 23 = 5
    // drawings, and the one at index 1 gets 1, 2, 2 and 1 pieces for corners 0 to 3.
    owners.forEach((id, index) => {
      const drawing = weaponFor(id)?.drawingId ?? 0;
      goods.add(Kind.EX_DRAWING, (index * 7) % 23, drawing);
      piecesOf(drawing).forEach((piece, corner) => {
        goods.add(Kind.EX_DRAWING, (index + corner * corner) % 3, piece);
      });
    });
    goods.add(Kind.EX_DRAWING, 60, COMMON_EXCLUSIVE_WEAPON_ID);
    for (const piece of commonPieces) goods.add(Kind.EX_DRAWING, 5, piece);
  }

  on(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST, () =>
    send(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: weaponsInUse(player) }),
  );
  on(Protocol.C_2_S_EXCLUSIVE_WEAPON_MATERIAL, () => {
    const objects = goods.thingsOf(Kind.EX_DRAWING).map(([type, num]) => ({ type, num }));
    // With 90 kinds this sends 40, 40 and 10. Without drawings no page is sent, only the closing
    // message with the stones.
    for (let from = 0; from < objects.length; from += PAGE) {
      send(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, {
        objects: objects.slice(from, from + PAGE),
      });
    }
    send(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, { stone: goods.get(Kind.EW_STONE) });
  });

  // A general's weapon

  /** Price of the next step: the weapon's own drawings first, then common ones. */
  const costsOf = (general_id: number, drawingsNeeded: number, stones: number): RewardRow[] => {
    const drawing = weaponFor(general_id)?.drawingId || COMMON_EXCLUSIVE_WEAPON_ID;
    // A weapon that is itself made from common drawings counts as having none of its own, so the
    // same stock is not counted twice.
    const own = drawing === COMMON_EXCLUSIVE_WEAPON_ID ? 0 : held(drawing);
    const common = commonDrawingsFor(drawingsNeeded, own);
    // For five drawings with three of its own held, the rows are three own and two common. Rows
    // with a zero amount are dropped; `num ?? value` finds the amount in either form of row.
    return [
      ofDrawing(drawing, drawingsNeeded - common),
      ofDrawing(COMMON_EXCLUSIVE_WEAPON_ID, common),
      ofStones(stones),
    ].filter(({ value, num }) => (num ?? value) > 0);
  };
  const tellSkills = ({ general_id, skillId1, skillId2 }: exclusiveWeaponInfo) => {
    const skillIds = [skillId1, skillId2].filter((id) => id > 0);
    send(Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON, { general_id, skillIds });
  };
  on(Protocol.C_2_S_EXCLUSIVE_WEAPON_UPGRADE, ({ general_id, rank, level }) => {
    // A general without a forged weapon counts as rank 0 and level 0, from which the first step
    // leads to rank 1.
    const { ex_rank = 0, ex_level = 0 } = weapons.get(general_id) ?? {};
    const next = nextStep(steps, ex_rank, ex_level);
    const isOwner = generals.some(({ id }) => id === general_id) && weaponFor(general_id);
    // The client names the step it starts from, so a repeated request no longer matches after the
    // first has succeeded and is not charged again.
    const isMeant = rank === ex_rank && level === ex_level;
    const isOpen = player.level >= CommonConfig.EXCLUSIVE_WEAPON_OPEN_LEVEL;
    // The payment comes last in the chain, so nothing is spent when another condition fails.
    const success =
      isOwner &&
      isMeant &&
      isOpen &&
      next &&
      pay(...costsOf(general_id, next.drawings, next.stones));
    if (success) forge(player, general_id, next.rank, next.level);
    // Read again after forging, because the answer must show the new rank and level, or the
    // unchanged ones after a refusal.
    const now = weapons.get(general_id);
    send(Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE, {
      success: success ? 1 : 0,
      general_id,
      ex_rank: now?.ex_rank ?? 0,
      ex_level: now?.ex_level ?? 0,
    });
    if (!success) return;
    // The client does not know by itself that a skill which the new rank has brought is on.
    if (now) tellSkills(now);
    tellPower(player, send);
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_SET_WEAPON, ({ general_id, skillId, state }) => {
    const info = weapons.get(general_id);
    const weapon = weaponFor(general_id)?.copy();
    if (!info || !weapon) return;
    // The player's rank and level are set before the current skills are looked up below.
    Object.assign(weapon, { currentRank: info.ex_rank, currentLevel: info.ex_level });
    const track = ([1, 2] as const).find(
      (one) => weapon.getCurrentSkillData(one)?.skillId === skillId,
    );
    // A skill that is on neither track of the weapon changes nothing and gets no answer.
    if (!track) return;
    // Zero marks a track as switched off; tellSkills leaves such tracks out.
    info[`skillId${track}`] = state ? skillId : 0;
    tellSkills(info);
  });

  // Drawings

  on(Protocol.C_2_S_EXCLUSIVE_WEAPON_COMPOSE, ({ targetObject }) => {
    // Common pieces replace missing ones.
    const pieces = piecesOf(targetObject).map((piece, corner) =>
      held(piece) > 0 ? piece : commonPieces[corner],
    );
    const stones = drawings.getItemById(targetObject)?.needCost ?? 0;
    const costs = [...pieces.map((piece) => ofDrawing(piece)), ofStones(stones)];
    // Without the length check, an unknown drawing would have no pieces to pay for. If a piece and
    // its common replacement are both missing, the replacement is still among the costs and the
    // payment fails.
    const isMade = pieces.length > 0 && pay(...costs);
    if (isMade) gain(ofDrawing(targetObject));
    // The answer names the pieces used, so a common replacement appears at its corner; absent
    // corners are 0.
    const [s1 = 0, s2 = 0, s3 = 0, s4 = 0] = pieces;
    send(Protocol.S_2_C_EXCLUSIVE_WEAPON_COMPOSE, {
      success: isMade ? 1 : 0,
      target: targetObject,
      ...{ s1, s2, s3, s4 },
    });
  });
  on(Protocol.C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE, ({ targetObject }) => {
    const canGo = targetObject !== COMMON_EXCLUSIVE_WEAPON_ID && piecesOf(targetObject).length > 0;
    const isGone = canGo && pay(ofDrawing(targetObject));
    // Corner of which the player has the fewest pieces.
    const [get_object] = [...commonPieces].sort((one, other) => held(one) - held(other));
    // The sort works on a copy, since composing needs commonPieces in corner order. When counts
    // are equal, the earlier corner wins.
    if (isGone) gain(ofDrawing(get_object));
    send(Protocol.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE, {
      success: isGone ? 1 : 0,
      target_object: targetObject,
      get_object,
    });
  });
  on(Protocol.C_2_S_EXCLUSIVE_WEAPON_SELL, ({ ident, num }) => {
    const isPiece = drawings.getItemById(ident)?.weaponId !== undefined;
    // An amount of zero or less is refused before it can reach the payment.
    const isSold = isPiece && num > 0 && pay(ofDrawing(ident, num));
    if (isSold) gain(ofStones(num * STONES_FOR_PIECE));
    send(Protocol.S_2_C_EXCLUSIVE_WEAPON_SELL, { ident, num: isSold ? num : 0 });
  });
});
