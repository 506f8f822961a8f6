/** Local-storage keys of the two volumes. */
export enum VolumeTypeEnum {
  BG = 'bg_volume',
  EFFECT = 'sfx_volume',
}
