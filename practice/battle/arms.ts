/** The arms of soldiers: the rows of "Soldier" in the types table. */
export enum Arm {
  SWORD = 1,
  SPEAR = 2,
  BOW = 3,
  HORSE = 4,
  CROSSBOW = 5,
  /** Only enemies lead those from here on: elephants and tigers, ships, giants. */
  BEAST = 6,
  SHIP = 7,
  GIANT = 8,
}

const SLOWEST_FIRST = [
  Arm.GIANT,
  Arm.SWORD,
  Arm.SPEAR,
  Arm.SHIP,
  Arm.CROSSBOW,
  Arm.BOW,
  Arm.BEAST,
  Arm.HORSE,
];
const PREY: Readonly<Record<Arm, readonly Arm[]>> = {
  [Arm.SWORD]: [Arm.SPEAR],
  [Arm.SPEAR]: [Arm.HORSE],
  [Arm.BOW]: [Arm.SWORD],
  [Arm.HORSE]: [Arm.BOW, Arm.CROSSBOW],
  [Arm.CROSSBOW]: [Arm.SWORD],
  [Arm.BEAST]: [Arm.HORSE],
  [Arm.SHIP]: [Arm.BOW],
  [Arm.GIANT]: [Arm.SWORD],
};

export const beats = (arm: Arm, other: Arm): boolean => PREY[arm].includes(other);

export const isShooter = (arm: Arm): boolean => arm === Arm.BOW || arm === Arm.CROSSBOW;

/** The higher, the sooner it strikes. */
export const paceOf = (arm: Arm): number => SLOWEST_FIRST.indexOf(arm);
