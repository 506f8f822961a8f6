import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { PeerList } from '@/cache/connection/PeerList';
import { VexaPath } from '@/config/VexaPath';
import { ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import type { MapTroopRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import type BattleReport from './BattleReport';
import { StaticDataUtil } from './StaticDataUtil';

/** Ids come out of chats and mails, too; nothing else may get into an address. */
const REPORT_ID = /^[0-9a-z]+$/i;
/** The host of a report service, with or without its port. */
const HOST = /^[\w.-]+(:\d+)?$/;

/** Battlegrounds of some kinds of battles. */
const PLACES: Partial<Record<number, string>> = {
  [ReportFieldTypeEnum.PVP_CONQUER]: 'city',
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
  [ReportFieldTypeEnum.PVE_ELITE]: 'pass',
  [ReportFieldTypeEnum.PVE_SCOURGE]: 'pass',
  // The stones of the eight troops stand on a river's shoals.
  [ReportFieldTypeEnum.PVE_ASTROLOGY]: 'river',
  [ReportFieldTypeEnum.PVE_TRIALS_TOWER]: 'mountain',
  [ReportFieldTypeEnum.PVE_ANCIENT_CITY]: 'desert',
  [ReportFieldTypeEnum.PVP_ATHLETICS]: 'camp',
  [ReportFieldTypeEnum.PVP_CROSS_INS]: 'camp',
  [ReportFieldTypeEnum.PVE_WORLD_BOSS]: 'demon',
};
/** Open ground and these look different all year; others have a light of their own. */
const SEASONAL = ['', 'camp', 'city', 'field', 'mountain', 'pass', 'river'];

interface Fight extends Pick<BattleReport, 'kind'> {
  readonly defenser?: Pick<BattleReport['defenser'], 'name'>;
}

/** Addresses of battle reports, and places of the battles. */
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

  /** The land round a battle, in the season that the player's city shows. */
  static getSingleBattleBgPath({ kind, defenser }: Fight): string {
    const isCampaign = kind === ReportFieldTypeEnum.PVE;
    const place = PLACES[kind] ?? (isCampaign ? landOf(defenser?.name ?? '') : '');
    const season = SEASONAL.includes(place) ? StaticDataUtil.SEASON[GameData.instance.season] : '';
    return VexaPath.BATTLE_BG + [place, season].filter(Boolean).join('_');
  }

  /** The picture of a land that belongs to one troop alone; "" for open ground, which changes with the seasons. */
  static getOwnLandPath({ land = '' }: Pick<MapTroopRow, 'land'>): string {
    return SEASONAL.includes(land) ? '' : VexaPath.BATTLE_BG + land;
  }

  /**
   * Link to a report for the chat.
   * @param address the report service that has it; "" for that of the player's own server
   */
  static sendChatBattlePath(reportId: string, address = ''): string {
    return address
      ? `http://${address}/BattleReport/${reportId}`
      : PeerList.get().reportAddress(reportId, '', true);
  }
}

/** An enemy's own, or that of the chapter in which the player is. Elite ones have numbers of their own. */
function landOf(troop: string): string {
  const { curCampaignId, curCampaignType } = Account.get().role.campaign;
  const isElite = curCampaignType === CampaignTypeEnum.ELITE;
  const { campaign, instanceMap } = StaticData.instance;
  return isElite ? '' : (instanceMap.landOf(troop) ?? campaign.landOf(curCampaignId));
}
