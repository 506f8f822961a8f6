/*
 * Ranks the kinds of soldiers by speed and records which beats which; `Troop` turns these into its
 * speed and an attack bonus.
 */
import { SoldierArmEnum as Arm } from '@/core/enum/BattleEnum';

/**
 * The index is the pace, from 0 for `GIANT` to 7 for `CAVALRY`.
 */
const SLOWEST_FIRST = [
  Arm.GIANT,
  Arm.SWORD,
  Arm.SPEAR,
  Arm.SHIP,
  Arm.CROSSBOW,
  Arm.BOW,
  Arm.BEAST,
  Arm.CAVALRY,
];
/**
 * Advantage runs one way: `CAVALRY` gains against `BOW`, but `BOW` loses nothing against
 * `CAVALRY`.
 */
const PREY: Readonly<Record<Arm, readonly Arm[]>> = {
  [Arm.SWORD]: [Arm.SPEAR],
  [Arm.SPEAR]: [Arm.CAVALRY],
  [Arm.BOW]: [Arm.SWORD],
  [Arm.CAVALRY]: [Arm.BOW, Arm.CROSSBOW],
  [Arm.CROSSBOW]: [Arm.SWORD],
  [Arm.BEAST]: [Arm.CAVALRY],
  [Arm.SHIP]: [Arm.BOW],
  [Arm.GIANT]: [Arm.SWORD],
};

export const beats = (arm: Arm, other: Arm): boolean => PREY[arm].includes(other);

export const isShooter = (arm: Arm): boolean => arm === Arm.BOW || arm === Arm.CROSSBOW;

/** Speed of a kind of soldiers; the highest acts first. */
export const paceOf = (arm: Arm): number => SLOWEST_FIRST.indexOf(arm);
