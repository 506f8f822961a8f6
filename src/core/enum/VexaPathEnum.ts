/** Folders that hold one folder for each feature. */
export enum VexaPathEnum {
  PREFAB_UI = 'prefabs/modules/',
  SPRITE_UI = 'images/modules/',
  JSON_UI = 'json/modules/',
}
