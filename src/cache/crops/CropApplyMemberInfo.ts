/** A lord who would like to join the corps. */
export class CropApplyMemberInfo {
  name = '';
  level = 0;
  prestige = 0;
  contribute = 0;
  province_id = 0;
  area_zone_index = 0;

  /** His details are there, or have been asked for. */
  isLoaded = false;
  isStartLoad = false;

  constructor(public acc_id = 0) {}
}
