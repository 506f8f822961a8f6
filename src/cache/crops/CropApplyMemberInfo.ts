/** An applicant of the player's corps. */
export class CropApplyMemberInfo {
  name = '';
  level = 0;
  prestige = 0;
  contribute = 0;
  province_id = 0;
  area_zone_index = 0;

  /** Whether his details have come or are on their way. */
  isLoaded = false;
  isStartLoad = false;

  constructor(public acc_id = 0) {}
}
