/** Animation of a walking troop. */
export enum PathAnimStateEnum {
  FREE = 0,
  WALK = 1,
  STAY = 2,
  FINISH = 3,
}

/** Why a troop walks. */
export enum PathStrategyEnum {
  NORMAL = 1,
  AUTO_FIGHT = 2,
}
