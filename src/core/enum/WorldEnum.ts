/** Objects of the world map. */
export enum WorldObjectType {
  CITY = 1,
  FARMLAND = 2,
  SILVER = 3,
  TOWER = 4,
  INSTANCE = 5,
  RAID = 6,
}
