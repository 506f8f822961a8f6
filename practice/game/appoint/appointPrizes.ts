/*
 * Turns a row of a prize table into a concrete reward for one lord. Rows without a wish pass
 * through almost unchanged, while the others become an attribute stone or, in the final pool, a
 * weapon drawing or a piece of one. Country and wish decide which weapon a drawing belongs to.
 */
import { AppointType } from '@/core/enum/TavernEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { WISHED_DRAWINGS, wishedStone } from '@/rules/appoint';
import type { PrizeRow } from '@/static_data/AppointNewJson';
import { AttrStoneJson } from '@/static_data/AttrStoneJson';
import type { ExclusiveWeaponRow } from '@/static_data/ExclusiveWeaponData';
import { ExclusiveWeaponDrawingJson } from '@/static_data/ExclusiveWeaponDrawingJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { rowsOf } from '../../tables';
import { draw, roll } from '../dice';
import type { Player } from '../Player';
import { table } from '../table';

/** Number of pieces in a drawing. */
export const WHOLE = 4;

const { json: stones } = table(AttrStoneJson);
const drawings = table(ExclusiveWeaponDrawingJson);
/**
 * Keeps only weapons with an empty or zero weaponType and a drawing, since findDrawing needs a
 * drawingId to build its reward.
 */
const weapons = Object.values(rowsOf<ExclusiveWeaponRow>('ExclusiveWeapon', 'Weapon')).filter(
  ({ weaponType, drawingId }) => !weaponType && drawingId,
);

/** Weapons for lords of a country. */
const weaponsOf = (country: number) =>
  weapons.filter((weapon) => !weapon.country || weapon.country === country);

/** Generals whose weapons lords of a country can wish for. */
export const wishableGenerals = (country: number): number[] =>
  weaponsOf(country).map(({ generalId = 0 }) => generalId);

/** Reward for a prize, adapted to the lord's country and wish. */
export const findPrize = (prize: PrizeRow, wished: number, lord: Player): RewardRow => {
  if (!('wish' in prize)) {
    const { costType, value, num } = prize;
    // A missing or zero num is left out of the reward instead of being sent as 0.
    return num ? { costType, value, num } : { costType, value };
  }
  // The wish field has two meanings: in the final pool it is the size handed to findDrawing,
  // elsewhere an argument for choosing the stone.
  return prize.type === AppointType.BT_FINAL
    ? findDrawing(prize.wish, wished, lord)
    : {
        costType: Kind.ATTSTONE,
        value: wishedStone(stones, wished, prize.wish)?.ident ?? 0,
        num: 1,
      };
};

/** Whole drawing or piece, usually of the wished general's weapon. */
export function findDrawing(size: number, wished: number, { info }: Player): RewardRow {
  const wanted = weapons.find(({ generalId }) => generalId === wished);
  // A whole drawing follows the wish without a roll; a piece does so only if the roll is below
  // WISHED_DRAWINGS.
  const isWanted = size === WHOLE || roll(100) < WISHED_DRAWINGS;
  const [any] = draw(weaponsOf(info.country_id), 1);
  // Without a matching wish, the random weapon of the lord's country steps in.
  const { drawingId = 0 } = (isWanted && wanted) || any;
  // The piece ids stand in one text, so '1031,1032' becomes [1031, 1032].
  const pieces = drawings.getItemById(drawingId)?.needDrawing?.split(',').map(Number) ?? [];
  const [value] = size === WHOLE ? [drawingId] : draw(pieces, 1);
  return { costType: Kind.EX_DRAWING, value, num: 1 };
}
