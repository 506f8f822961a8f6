import { BattleSideEnum, SoldierArmEnum } from '@/core/enum/BattleEnum';
import type { Point } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

const ON_FOOT = { file: 31, rank: 24 };
const WIDE = { file: 47, rank: 28 };
/** Offset of each nearer rank. */
const SLANT = 9;

export function armOf(soldierId: number): SoldierArmEnum {
  return StaticData.instance.soldier.getSoldierById(soldierId)?.type ?? SoldierArmEnum.SWORD;
}

/** Whether a soldier fights from afar. */
export function isArcher(soldierId: number): boolean {
  return [SoldierArmEnum.BOW, SoldierArmEnum.CROSSBOW, SoldierArmEnum.SHIP].includes(
    armOf(soldierId),
  );
}

/** Whether a soldier stands for two: horses, beasts and giants. */
export function needsRoom(soldierId: number): boolean {
  return [SoldierArmEnum.CAVALRY, SoldierArmEnum.BEAST, SoldierArmEnum.GIANT].includes(
    armOf(soldierId),
  );
}

/** Place of a soldier from 1 to 9 in his army: three ranks of three, the farthest first. */
export function placeInRanks(number: number, soldierId: number, side: BattleSideEnum): Point {
  const step = needsRoom(soldierId) ? WIDE : ON_FOOT;
  const rank = Math.floor((number - 1) / 3) - 1;
  const file = ((number - 1) % 3) - 1;
  const back = side === BattleSideEnum.LEFT ? -1 : 1;
  return { x: file * step.file + rank * SLANT * back, y: -rank * step.rank };
}
