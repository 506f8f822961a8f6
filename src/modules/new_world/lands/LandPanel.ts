import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { addFrame, type CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, prefabRef, RichText, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import type { NewWorldLandItem } from './NewWorldLandItem';

const TIME = 0x00ff6c;

/**
 * Panel of a land with its workers and its remaining time. It closes when the page below is turned.
 */
export abstract class LandPanel extends View {
  _commonFirstUI = prefabRef();

  protected _land!: NewWorldLandItem;
  protected _data: Answers['S_2_C_NEWWORLD_MINE_OWNER_INFO'] | null = null;

  private _bg = ref(Node, 'bg');
  private _profitLeftTime = ref(RichText, 'profit_time');
  private _frame!: CommonFirstUIItem;
  /** Whether the workers had time left a second ago. */
  private _isRunning = false;

  override init(land: NewWorldLandItem): void {
    this._land = land;
  }

  override onLoad(): void {
    super.onLoad();
    this._regist();
    this._initUI();
    this.schedule(() => this._onSecond(), 1);
  }

  override start(): void {
    this._askForOwners();
  }

  /** Replaces the shown land with another one. */
  override onRaised(land: NewWorldLandItem): void {
    this._land = land;
    this._data = null;
    this._showTitle();
    this._askForOwners();
  }

  protected _regist(): void {
    this.hear(Protocol.S_2_C_NEWWORLD_MINE_OWNER_INFO, this.ownerInfoAck);
    this.hear(Protocol.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST, this.statusChangeBrd);
    this.on(EventEnum.NEW_WORLD_RES_LAND_PAGE_CHANGE, this.disposeSelf);
  }

  protected _initUI(): void {
    this._frame = addFrame(this._bg, this._commonFirstUI);
    this._frame.closeFun = () => this.disposeSelf();
    this._showTitle();
  }

  private _showTitle(): void {
    const row = StaticData.instance.types.getTypesByKeyAndIdent('RedLandYield', this._land.type);
    this._frame.title = row?.name ?? '';
  }

  /** Redraws the whole panel. */
  abstract refresh(): void;

  // Workers

  /** Page and number of the land, which every request needs. */
  protected get _address(): { index: number; ident: number } {
    const { page = 0 } = UIManager.instance.getView(ViewModule.NEW_WORLD_PAGE_VIEW) ?? {};
    return { index: page, ident: this._land.ident };
  }

  protected _isMeant(land: { index: number; ident: number }): boolean {
    const { index, ident } = this._address;
    return land.index === index && land.ident === ident;
  }

  protected _askForOwners(): void {
    this.watch(Protocol.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO, this._address);
  }

  ownerInfoAck(data: Answers['S_2_C_NEWWORLD_MINE_OWNER_INFO']): void {
    if (this._isMeant(data)) {
      this._data = data;
      this.refresh();
    }
  }

  statusChangeBrd(news: Answers['S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST']): void {
    const { index, occupy_info } = news;
    if (this._isMeant({ index, ident: occupy_info.ident })) {
      this._askForOwners();
    }
  }

  // Time

  protected get _endTime(): number {
    return this._data?.end_time ?? 0;
  }

  /** Seconds until the harvest; below 0 for a land without workers. */
  protected get _timeLeft(): number {
    return this._endTime - KeepAlive.instance.serverUTCTime;
  }

  /** Once the time of the workers is over, the server tells who is there now. */
  private _onSecond(): void {
    const wasRunning = this._isRunning;
    this._isRunning = this._timeLeft >= 0;
    this._profitTimeTick();
    if (wasRunning && !this._isRunning) {
      this._askForOwners();
    }
  }

  protected _profitTimeTick(): void {
    const time = StringUtil.rich(DateTimeUtil.downTime(this._timeLeft), TIME);
    this._profitLeftTime.text =
      this._timeLeft >= 0
        ? StringUtil.richOutLine(getText('newWorld.redland.benifitLeftTime') + time)
        : '';
  }

  // Actions

  /**
   * Whether the player can take a land: he has none, and tries are left today. Otherwise he reads
   * why not.
   */
  protected _canTake(): boolean {
    const { personalRes, lands } = Account.get().role.newWorld;
    if (lands.hasLand) {
      warn('newWorld.redland.alreadyOccupy');
    } else if ((personalRes?.occupy_num ?? 0) <= 0) {
      warn('newWorld.redland.timesOut');
    } else {
      return true;
    }
    return false;
  }
}
