import { Account } from '@/cache/account/Account';
import { PeerList } from '@/cache/connection/PeerList';
import type { View } from '@/core/common/View';
import { BattleFailedEnum, BattleReportTypeEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { SettingOpTypeEnum } from '@/core/enum/Setting';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { ResManager } from '@/core/manager/ResManager';
import type { ParamsOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { type AssetType, clock, storage } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type {
  Protocol_S2C_BattleDropedInfo,
  Protocol_S2C_BattleFailed,
  Protocol_S2C_BattleRes,
} from '@/network/protocol/ProtocolBattle';
import BattleReport from '@/utils/BattleReport';
import { BattleUtil } from '@/utils/BattleUtil';
import { warn } from '@/utils/warn';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Seconds after which a chosen report that does not play is given up. */
const PLAY_TIMEOUT = 3;
/** Screens on which a fight is watched, from loading its report to its result. */
const STAGES = [
  ViewModule.LOADING_REPORT_VIEW,
  ViewModule.BATTLE_VIEW,
  ViewModule.BATTLE_GROUP_VIEW,
  ViewModule.BATTLE_RESULT_VIEW,
  ViewModule.ARENA_CHALLENGE_UI,
] as const;

/**
 * The one way to see a battle: the server decides it and writes a report, the client fetches the report and plays
 * it. Answers of the server are played at once; lists, mails and chats replay what they name.
 */
export class Battle extends Model {
  /** While set, no report is played. The player's choice in the settings outlives the page. */
  static SKIP_ALL_REPORT = storage.getItem(SettingOpTypeEnum.SKIP_BATTLE_REPORT) === 'true';

  /** While set, answers of the server are kept but not played. */
  skipReport = false;

  /** The pictures that the battle of a single report has loaded ahead, with their types. */
  singleResMap: ReadonlyMap<string, AssetType> = new Map();

  private _lastBattleRes: Protocol_S2C_BattleRes | null = null;
  private _awaitedUntil = 0;
  /** Reports that are being fetched. */
  private _fetches = 0;
  /** Functions that show news after the fight's end is known. */
  private readonly _news: (() => void)[] = [];

  constructor() {
    super('Battle');
    this.hear(Protocol.S_2_C_BATTLE_RES, this._onBattleRes);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._onBattleFailed);
    this.hear(Protocol.S_2_C_BATTLE_DROPED_INFO, this._onBattleDropedInfo);
    this.on(EventEnum.BATTLE_SINGLE_EXIT, this.stopWaiting);
  }

  /** What a fight has brought is no news on another server. */
  override destroy(): void {
    UpdateManager.instance.unRegisterUpdate('Battle');
  }

  /** Waits for a fight that the player wants to watch, for some seconds at most. */
  awaitReport(seconds = PLAY_TIMEOUT): void {
    if (!Battle.SKIP_ALL_REPORT && !this.skipReport) {
      this._awaitedUntil = clock.now + 1000 * seconds;
    }
  }

  /** Whether he has still to see how a fight ends: until then nothing else may tell him. */
  get isAwaited(): boolean {
    return (
      clock.now < this._awaitedUntil ||
      this._fetches > 0 ||
      STAGES.some((view) => UIManager.instance.isOpenOrDue(view))
    );
  }

  /** Tells him something as soon as he has no fight to see to its end. */
  tellAfter(news: () => void): void {
    this._news.push(news);
    UpdateManager.instance.registerUpdate('Battle', this._tellNews);
    this._tellNews();
  }

  private readonly _tellNews = (): void => {
    if (!this.isAwaited) {
      UpdateManager.instance.unRegisterUpdate('Battle');
      for (const tell of this._news.splice(0)) {
        tell();
      }
    }
  };

  /** Ends the waiting for a fight that the player has seen or skipped. */
  stopWaiting(): void {
    this._awaitedUntil = 0;
  }

  /** Releases one reference to each of those pictures, for a caller that has taken all of them. */
  clearSingleRes(): void {
    for (const [path, type] of this.singleResMap) {
      ResManager.instance.releaseAssetByPath(path, type);
    }
  }

  /** Plays what the server has answered last. Ids without a date belong to no report. */
  playLastBattle(): void {
    if (!this._lastBattleRes) {
      return;
    }
    const { battle_type, report_id, server_id, server_id_len } = this._lastBattleRes;
    if (!Number.parseInt(report_id.slice(0, 4), 10)) {
      return;
    }
    const url = server_id_len > 0 ? PeerList.get().getPeerServerUrl(server_id) : '';
    if (battle_type === BattleReportTypeEnum.SINGLE) {
      this.showBattle(report_id, url, false);
    } else if (battle_type === BattleReportTypeEnum.GROUP) {
      this.showBattleGroup(report_id, url, false);
    } else if (battle_type === BattleReportTypeEnum.CHALLENGE) {
      this.showBattleChallenge(report_id, null, '', url);
    }
  }

  /**
   * Plays a battle of two sides.
   * @param url the report service that has the report; "" for that of the player's own server
   */
  showBattle(report_id: string, url = '', is_compress = false): void {
    const path = BattleUtil.getBattlePath(report_id, url);
    if (path) {
      const play = (report?: BattleReport) => {
        this._fetches--;
        if (report) {
          report.address = url;
        }
        // The player may have gone to another server meanwhile.
        if (Account.get().role.battle === this) {
          this.realShowBattle(is_compress, report);
        }
      };
      this._fetches++;
      BattleReport.load(path, play, is_compress);
    }
  }

  /** Plays a battle of two teams. */
  showBattleGroup(report_id: string, url = '', is_compress = true): void {
    if (report_id) {
      const { GROUP } = BattleReportTypeEnum;
      loadReport(ViewModule.BATTLE_GROUP_VIEW, GROUP, report_id, url, is_compress);
    }
  }

  /** Plays a duel of two generals; one that is being shown ends. */
  showBattleChallenge(
    report_id: string,
    target: View | null = null,
    player_report_id = '',
    url = '',
  ): void {
    if (report_id) {
      UIManager.instance.hide(ViewModule.ARENA_CHALLENGE_UI);
      UIManager.instance.show(
        ViewModule.ARENA_CHALLENGE_UI,
        null,
        null,
        report_id,
        target,
        player_report_id,
        url,
      );
    }
  }

  /** Plays a report that is there already; the loading screen says so when there is none. */
  realShowBattle(is_compress: boolean, br?: BattleReport): void {
    if (br && br.version < BattleReport.MIN_VERSION) {
      warn('bug.other4');
    } else {
      // An open battle makes room for the new one, and gives its pictures back before those are fetched.
      UIManager.instance.hide(ViewModule.BATTLE_RESULT_VIEW);
      UIManager.instance.hide(ViewModule.BATTLE_VIEW);
      const { SINGLE } = BattleReportTypeEnum;
      loadReport(ViewModule.BATTLE_VIEW, SINGLE, '', '', is_compress, br);
    }
  }

  private _onBattleRes(answer: Protocol_S2C_BattleRes): void {
    this._lastBattleRes = answer;
    if (Battle.SKIP_ALL_REPORT || this.skipReport) {
      console.log('skip report', Battle.SKIP_ALL_REPORT, this.skipReport);
    } else {
      this.awaitReport();
      this.playLastBattle();
    }
  }

  private _onBattleFailed({ failed_res }: Protocol_S2C_BattleFailed): void {
    this.stopWaiting();
    if (failed_res === BattleFailedEnum.BATTLE_START) {
      EventCenter.instance.emit(EventEnum.CORP_BATTLE_START);
    } else {
      warn(`battle.failed.text${failed_res}`);
    }
  }

  private _onBattleDropedInfo(drops: Protocol_S2C_BattleDropedInfo): void {
    if (drops.win_type === BattleResultEnum.WIN) {
      Account.get().role.campaign.parseReward(drops);
    }
  }
}

/** Opens a screen of battles behind the loading screen, which takes the parameters and fetches the report. */
function loadReport(view: ViewModule, ...params: ParamsOf<ViewModule.LOADING_REPORT_VIEW>): void {
  const { LOADING_REPORT_VIEW } = ViewModule;
  UIManager.instance.showByLoadingInfo(new LoadingInfo(view, null, LOADING_REPORT_VIEW, params));
}
