import type { ProtocolCorpBattleMemberInfo } from '@/network/protocol/ProtocolWorld';

/** A member of a corps. */
export class CropMemberInfo {
  crops_id = 0;
  /** A `CropsPositionEnum`. */
  position_id = 0;
  level = 0;
  contribute = 0;
  /** Rank by contribution. */
  rank = 0;
  default_tech_id = 0;
  /** Area of his city, and its place there. */
  province_id = 0;
  area_zone_index = 0;
  /** In seconds since 1970. */
  last_log_off_time = 0;
  name = '';

  /** Whether his details have come or are on their way. */
  isLoaded = false;
  isStartLoad = false;

  constructor(public acc_id = 0) {}

  parseBattleSignInDetail(detail: ProtocolCorpBattleMemberInfo): void {
    this.position_id = detail.position_id;
    this.level = detail.grade;
    this.contribute = detail.contribute;
    this.rank = detail.rank;
    this.province_id = detail.province_id;
    this.area_zone_index = detail.area_zone_index;
    this.last_log_off_time = detail.last_logoff_time;
    this.name = detail.name;
    this.isLoaded = true;
  }
}
