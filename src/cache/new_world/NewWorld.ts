import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { NEW_WORLD_PALYER_STATUS, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { NEW_WORLD_LEVEL } from '@/rules/newWorld';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn, warnOf } from '@/utils/warn';
import { AutoFight } from './AutoFight';
import { Lands } from './Lands';
import { Marches } from './Marches';
import { Spy } from './Spy';

type WarReport = Answers['S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO'];

const { OLD_WORLD, NEW_WORLD } = NEW_WORLD_PALYER_STATUS;

const PLACES = [
  ViewModule.NEW_WORLD_VIEW,
  ViewModule.NEW_WORLD_AREA_VIEW,
  ViewModule.NEW_WORLD_RESOURCE_VIEW,
] as const;

/** Server's answers to a request to enter. */
enum EntryStatus {
  ENTERED = 3,
  NO_PLACE = 4,
  CROWDED = 5,
}

/**
 * The seasonal world in which three countries wage war, and how the player enters and leaves it.
 * Each layer has a class: `WarMap`, `CountryWar`, `OwnTroop`, `Marching` and `AutoFight`.
 */
export class NewWorld extends AutoFight {
  /** Whether the player has just arrived, which plays the clouds and opens the help. */
  isFirstEnter = false;
  /** Whether the player is leaving his corps in order to enter. */
  isJionNewWorld = false;
  /** Earliest time for driving another lord off his land, in server seconds. */
  resAttackTime = 0;

  readonly spy = new Spy();
  readonly lands = new Lands();
  readonly marches = new Marches();

  /** Earliest time for entering again. */
  private _playerCdTime = 0;
  /** Whether he has asked to return, and the server has not answered yet. */
  private _isReturning = false;
  private _personalRes: Answers['S_2_C_NEWWORLD_PERSONAL_RESOURCE'] | null = null;

  constructor() {
    super('NewWorld');
    this.hear(Protocol.S_2_C_NEWWORLD_STATUS, this._onStatus);
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, this._onPlayerStatus);
    this.hear(Protocol.S_2_C_NEWWORLD_ENTER, this._onEnter);
    this.hear(Protocol.S_2_C_NEWWORLD_RETURN_OLD_WORLD, this._onReturn);
    this.hear(Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE, this._onPersonalResource);
    this.hear(Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO, this._onWarReport);
    this.hear(Protocol.S_2_C_EXIT_CROPS, this._onExitCrops);
    this.on(EventEnum.ROLE_LOAD, this._onRoleLoad);
  }

  /** The player's land, and his remaining actions today. */
  get personalRes(): Answers['S_2_C_NEWWORLD_PERSONAL_RESOURCE'] | null {
    return this._personalRes;
  }

  // Entering

  canEnterNewWorld(showTips = true): boolean {
    const refusal = this._whyNot();
    if (refusal && showTips) {
      warnOf(refusal);
    }
    return !refusal;
  }

  enterNewWorld(): void {
    if (!this.canEnterNewWorld()) {
      return;
    }
    if (!this.isInOldWorld) {
      this._requestEntry();
    } else if (this.isWarOpening) {
      warn('newworld.tip.44');
    } else {
      MessageBox.Show(getText('newworld.tip.4'), '', () => this._setOut());
    }
  }

  /** Listener that opens the lands once the map is ready, and then removes itself. */
  enterResouceView(): void {
    EventCenter.instance.off(EventEnum.NEW_WORLD_LOADED, this.enterResouceView, this);
    showOnly(ViewModule.NEW_WORLD_RESOURCE_VIEW);
  }

  private _whyNot(): string {
    const wait = this._playerCdTime - KeepAlive.instance.serverUTCTime;
    if (Account.get().role.level < NEW_WORLD_LEVEL) {
      return getText('newworld.tip.43');
    }
    if (wait > 0) {
      const time = DateTimeUtil.downTime(wait, SHOW_DOWN_TIME_TYPE.CHINESE);
      return getText('newworld.tip.45') + time;
    }
    return this.inSeason() ? '' : getText('newworld.tip.25');
  }

  /** Leaves the corps first, since its members cannot enter. */
  private _setOut(): void {
    const { cropsState, positionId, cropsMemberIdAry } = Account.get().role.crops;
    if (cropsState !== CropsStateEnum.CROPS) {
      this.isFirstEnter = true;
      this._requestEntry();
    } else if (positionId === CropsPositionEnum.LEADER && cropsMemberIdAry.length > 1) {
      warn('dialog.cg.error2');
    } else {
      MessageBox.Show(getText('newworld.tip.3'), '', () => this._leaveCorps());
    }
  }

  /** Leaves the corps; the corps' model then requests the entry. */
  private _leaveCorps(): void {
    this.isJionNewWorld = true;
    this.isFirstEnter = true;
    ask(Protocol.C_2_S_EXIT_CROPS, {}, Protocol.S_2_C_EXIT_CROPS, {
      onRefusal: () => this._stayInCorps(),
    });
  }

  private _onExitCrops({ result }: Answers['S_2_C_EXIT_CROPS']): void {
    if (result !== 0) {
      this._stayInCorps();
    }
  }

  /** Cancels the entry, so that a later departure from a corps does not trigger it. */
  private _stayInCorps(): void {
    this.isJionNewWorld = false;
    this.isFirstEnter = false;
  }

  private _requestEntry(): void {
    ask(Protocol.C_2_S_NEWWORLD_ENTER, {}, Protocol.S_2_C_NEWWORLD_ENTER);
  }

  private _onEnter(answer: Answers['S_2_C_NEWWORLD_ENTER']): void {
    if (answer.enter_status !== EntryStatus.ENTERED) {
      this._onTurnedAway(answer.enter_status);
      return;
    }
    this.assembleCd = KeepAlive.instance.momentOf(answer.assembly_cd_time);
    this.assembleCityId = answer.assembly_city_id;
    this.myLegionId = answer.legion_id;
    this.myCityId = answer.city_id;
    this.legionMoveTime = answer.move_time;
    this.resAttackTime = answer.res_attack_time;
    this.playerStatus = NEW_WORLD;
    if (!UIManager.instance.getView(ViewModule.NEW_WORLD_VIEW)) {
      UIManager.instance.show(ViewModule.PRELOADING_UI, ViewShowType.REPLACE_ALL);
      UIManager.instance.show(ViewModule.NEW_WORLD_VIEW);
    }
    this._askForWorld();
    this._garrisonSelfCity();
  }

  private _onTurnedAway(status: number): void {
    if (status === EntryStatus.NO_PLACE) {
      warn('bug.other71');
    } else if (status === EntryStatus.CROWDED) {
      warn('bug.other72');
    } else {
      console.log('the new world is closed', status);
    }
  }

  /**
   * Sends the troop home when the player arrives in the middle of a war, unless it is already on
   * its way.
   */
  private _garrisonSelfCity(): void {
    if (this.isWarFighting && this.myCityId && !this.moveStatus?.status) {
      this._march(this.myCityId);
    }
  }

  // Leaving

  returnToOldWorld(): void {
    if (this.hasLegion) {
      warn('bug.other70');
    } else if (this._hasLand) {
      warn('newWorld.redland.notice_11');
    } else if (this.spy.data.isSpying()) {
      warn('newWorld.redland.notice_12');
    } else {
      MessageBox.Show(getText('newworld.tip.22'), '', () => {
        const { C_2_S_NEWWORLD_RETURN_OLD_WORLD, S_2_C_NEWWORLD_RETURN_OLD_WORLD } = Protocol;
        this._isReturning = true;
        ask(C_2_S_NEWWORLD_RETURN_OLD_WORLD, {}, S_2_C_NEWWORLD_RETURN_OLD_WORLD, {
          refusal: Protocol.S_2_C_NEWWORLD_PLAYER_STATUS,
          onRefusal: (isCertain) => this._onReturnRefused(isCertain),
        });
      });
    }
  }

  /** Whether the player works on a land. */
  private get _hasLand(): boolean {
    return (this._personalRes?.end_time ?? 0) > KeepAlive.instance.serverUTCTime;
  }

  private _onReturnRefused(isCertain: boolean): void {
    this._isReturning = false;
    if (isCertain && !this.isInOldWorld) {
      warn('newWorld.return.refused');
    }
  }

  private _onReturn({ cd_time }: Answers['S_2_C_NEWWORLD_RETURN_OLD_WORLD']): void {
    this._isReturning = false;
    this.playerStatus = OLD_WORLD;
    this._playerCdTime = KeepAlive.instance.momentOf(cd_time);
    this._standDown();
    showOnly(ViewModule.WORLD_MAP_VIEW);
  }

  // Player's state

  private _onStatus(status: Answers['S_2_C_NEWWORLD_STATUS']): void {
    this.myLegionId = status.legion_id;
    this.legionPosition = status.position;
    this.countryWarState = status.war_status;
  }

  private _onPlayerStatus(status: Answers['S_2_C_NEWWORLD_PLAYER_STATUS']): void {
    const wasInOldWorld = this.isInOldWorld;
    this.playerStatus = status.cross_index;
    this._playerCdTime = KeepAlive.instance.momentOf(status.cd_time);
    if (wasInOldWorld && !this.isInOldWorld) {
      this._askForWorld();
    } else if (!wasInOldWorld && this.isInOldWorld) {
      this._onPutOut();
    }
  }

  /** The server has ended his stay: he leaves its places, but not a fight elsewhere. */
  private _onPutOut(): void {
    this._standDown();
    if (PLACES.some((place) => UIManager.instance.getView(place))) {
      if (!this._isReturning) {
        warn('newWorld.return.unasked');
      }
      showOnly(ViewModule.WORLD_MAP_VIEW);
    }
  }

  /**
   * Loads everything anew after a lost link, and cancels an entry or a return that it has
   * interrupted.
   */
  private _onRoleLoad(): void {
    this.isJionNewWorld = false;
    this._isReturning = false;
    if (!this.isInOldWorld) {
      this._askForWorld();
    }
  }

  private _askForWorld(): void {
    const connection = Connection.get();
    connection.send(Protocol.C_2_S_NEWWORLD_GET_CITIES_LIST);
    connection.send(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS);
    connection.send(Protocol.C_2_S_NEWWORLD_REQUEST_CITY_STATUS);
    connection.send(Protocol.C_2_S_NEWWORLD_COUNTRY_SCORE_INFO);
    connection.send(Protocol.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO);
    connection.send(Protocol.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO);
  }

  /** Shows the report of the war, or leaves it to an open battlefield until its last animation. */
  private _onWarReport(report: WarReport): void {
    if (!this.isInOldWorld && !UIManager.instance.getView(ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW)) {
      this.showWarReport(report);
    }
  }

  /** Shows the report of a war. Before the first one of a season the server has none. */
  showWarReport(report: WarReport): void {
    if (report.battle_report_ary.some(({ country_id }) => country_id > 0)) {
      UIManager.instance.open(ViewModule.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW, report);
    } else {
      warn('newWorld.war.noReport');
    }
  }

  /** Stores the player's land; the end of its time stays as first sent, until he has lost it. */
  private _onPersonalResource(land: Answers['S_2_C_NEWWORLD_PERSONAL_RESOURCE']): void {
    const isHeld = land.index > 0 && land.ident > 0;
    const end = this._hasLand ? this._personalRes?.end_time : land.end_time;
    this._personalRes = { ...land, end_time: (isHeld && end) || 0 };
    EventCenter.instance.emit(EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE);
  }
}

function showOnly(place: ViewModule.WORLD_MAP_VIEW | ViewModule.NEW_WORLD_RESOURCE_VIEW): void {
  if (!UIManager.instance.getView(place)) {
    UIManager.instance.show(place, ViewShowType.REPLACE_ALL);
  }
}
