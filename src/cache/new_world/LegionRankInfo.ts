/*
 * Holds one row of the list of legions, copied from the server's record, and works out from the
 * static technology table how many members the legion can have.
 */
import { LEGION_TECH } from '@/core/enum/LegionEnum';
import type { NationalWarLegion } from '@/network/protocol/ProtocolNewWorldLegion';
import { StaticData } from '@/static_data/StaticData';

/** A legion in the list of all legions. */
export class LegionRankInfo {
  legionId = 0;
  countryId = 0;
  memberNum = 0;
  level = 0;
  contribution = 0;
  legionName = '';
  commanderName = '';
  commanderServer = '';
  /** Index in the whole list. */
  rank = 0;

  static from(record: NationalWarLegion, rank: number): LegionRankInfo {
    const info = new LegionRankInfo();
    info.parse(record);
    // The record contains no rank, so it is set separately, and a later `parse` leaves it
    // unchanged.
    info.rank = rank;
    return info;
  }

  /** Largest number of members at a level. */
  static getMaxMember(level: number): number {
    const row = StaticData.instance.tech.getItemById(LEGION_TECH.LEGION_LVL);
    const room = row?.Effect[0];
    // Grows evenly from the initial level: with base 20, increase 5 and initial level 1, level 4
    // gives 20 + 5 * 3 = 35. A missing row or effect gives 0.
    return row && room ? room.baseValue + room.increase * (level - row.initLevel) : 0;
  }

  get maxMember(): number {
    return LegionRankInfo.getMaxMember(this.level);
  }

  parse(record: NationalWarLegion): void {
    this.legionId = record.legion_id;
    this.countryId = record.country_id;
    this.memberNum = record.member_num;
    this.level = record.level;
    this.contribution = record.contribution;
    this.legionName = record.legion_name;
    this.commanderName = record.commander_name;
    this.commanderServer = record.commander_server;
  }
}
