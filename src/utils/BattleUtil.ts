import { PeerList } from '@/cache/connection/PeerList';
import { VexaPath } from '@/config/VexaPath';
import { ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import type BattleReport from './BattleReport';

/** Ids come out of chats and mails, too; nothing else may get into an address. */
const REPORT_ID = /^[0-9a-z]+$/i;
/** The host of a report service, with or without its port. */
const HOST = /^[\w.-]+(:\d+)?$/;

/** Where battles of some kinds are fought; all others on open ground in their season. */
const PLACES: Partial<Record<number, string>> = {
  [ReportFieldTypeEnum.PVP_OCCUPY_RES]: 'field',
  [ReportFieldTypeEnum.PVP_WORLD_CITY_RES]: 'field',
  [ReportFieldTypeEnum.PVP_WORLD_CITY_BATTLE]: 'city',
  [ReportFieldTypeEnum.PVP_CORPS]: 'city',
  [ReportFieldTypeEnum.PVP_CROPS_PERSON]: 'city',
  [ReportFieldTypeEnum.PVP_PLUNDER]: 'city',
  [ReportFieldTypeEnum.PVP_SHIP_UNDEFINE]: 'river',
  [ReportFieldTypeEnum.PVE_SHIP_UNDEFINE]: 'river',
  [ReportFieldTypeEnum.PVP_SEA_ROB]: 'river',
  [ReportFieldTypeEnum.PVE_KNIGHT_TOWER]: 'pass',
  [ReportFieldTypeEnum.PVE_TRIALS_TOWER]: 'mountain',
  [ReportFieldTypeEnum.PVE_ANCIENT_CITY]: 'desert',
  [ReportFieldTypeEnum.PVP_ATHLETICS]: 'camp',
  [ReportFieldTypeEnum.PVE_WORLD_BOSS]: 'night',
};
const SEASONS = ['spring', 'summer', 'autumn', 'winter'] as const;

/** Where the reports of battles lie, and where the battles were fought. */
export class BattleUtil {
  /**
   * The address of a report's file, or "" when there can be none. Whoever has the service's address from another
   * player's text must have looked it up among the known servers before.
   * @param address the report service that has it; "" for that of the player's own server
   */
  static getBattlePath(reportId: string, address = ''): string {
    if (!REPORT_ID.test(reportId)) {
      return '';
    }
    const peers = PeerList.get();
    if (!address) {
      return peers.reportAddress(reportId);
    }
    return HOST.test(address) ? peers.reportAddressAt(address, reportId) : '';
  }

  static getSingleBattleBgPath({ kind, reportId }: BattleReport): string {
    return VexaPath.BATTLE_BG + (PLACES[kind] ?? seasonOf(reportId));
  }

  /** By this a message in the chat points to a report. */
  static sendChatBattlePath(reportId: string): string {
    return PeerList.get().reportAddress(reportId, '', true);
  }
}

/** Reports begin with the day of the battle: the month is the second pair of digits, in hexadecimal. */
function seasonOf(reportId: string): string {
  const month = Number.parseInt(reportId.slice(2, 4), 16) || 1;
  return SEASONS[Math.floor(((month + 9) % 12) / 3)];
}
