/** Who asks for a general to be chosen. */
export enum ARENA_CHOOSE_GENERAL_TYPE {
  HUNTING = 1,
  ARENA = 2,
}
