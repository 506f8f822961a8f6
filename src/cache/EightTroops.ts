import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { InstanceMap } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** Place of an enemy: outer ring, inner ring, or centre. */
export enum EightTroopsNpcType {
  OUT_FRONT = 0,
  IN_FRONT = 1,
  EYE = 2,
}

/** Fronts are counted from the outer ring to the eye. */
const OUTER_FRONTS = 4;
const INNER_FRONTS = 4;

/** The run of the player through the eight troops, whose difficulties each have one of their own. */
export class EightTroops extends Model {
  /** Model of the present player. */
  static get instance(): EightTroops {
    return Account.get().role.eightTroops;
  }

  /** The difficulty being played, from 1 to 4. */
  mode = 1;
  private readonly _fronts = new Set<number>();
  private readonly _rewards = new Set<number>();

  constructor() {
    super('EightTroops');
    this.hear(Protocol.S_2_C_EIGHT_TROOS_ENTRY, this._onEntry);
    this.hear(Protocol.S_2_C_EIGHT_TROOS_RESET, this._onReset);
    this.hear(Protocol.S_2_C_EIGHT_TROOS_BATTLE, this._onBattle);
    this.hear(Protocol.S_2_C_EIGHT_TROOS_REWARD, this._onReward);
    this.hear(Protocol.S_2_C_EIGHT_TROOS_REWARD_ONEKEY, this._onOneKeyReward);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  static typeOf(front: number): EightTroopsNpcType {
    if (front > OUTER_FRONTS + INNER_FRONTS) {
      return EightTroopsNpcType.EYE;
    }
    return front > OUTER_FRONTS ? EightTroopsNpcType.IN_FRONT : EightTroopsNpcType.OUT_FRONT;
  }

  /** Total number of passed fronts. */
  get frontCount(): number {
    return this._fronts.size;
  }

  /** Number of passed fronts in a ring. */
  countIn(ring: EightTroopsNpcType): number {
    return [...this._fronts].filter((front) => EightTroops.typeOf(front) === ring).length;
  }

  isOpen(): boolean {
    const day = Account.get().role.activity.getActivityDayInfo(ACTIVITY_TYPE.EIGHT_TROOPS);
    const now = KeepAlive.instance.serverUTCTime;
    return day !== undefined && day.value >= 0 && day.startTime <= now && now < day.endTime;
  }

  isPassFront(front: number): boolean {
    return this._fronts.has(front);
  }

  isTakeReward(front: number): boolean {
    return this._rewards.has(front);
  }

  clear(): void {
    this.mode = 1;
    this._fronts.clear();
    this._rewards.clear();
  }

  // Messages of the server

  private _onEntry(state: Answers['S_2_C_EIGHT_TROOS_ENTRY']): void {
    this._take(state);
    this._showMapAt(ViewModule.EIGHTTROOPS_ENTER_VIEW, ViewModule.EIGHTTROOPS_MAP_UI_VIEW);
  }

  private _onReset(state: Answers['S_2_C_EIGHT_TROOS_RESET']): void {
    this._take(state);
    this._showMapAt(ViewModule.EIGHTTROOPS_MAP_UI_VIEW);
  }

  /** Shows the map, unless the player has left these screens meanwhile. */
  private _showMapAt(...screens: readonly ViewModule[]): void {
    if (screens.some((screen) => UIManager.instance.getView(screen))) {
      void this._showMap();
    }
  }

  private _take(state: Answers['S_2_C_EIGHT_TROOS_ENTRY']): void {
    this.clear();
    this.mode = state.level;
    for (const front of state.fronts) {
      this._fronts.add(front);
    }
    for (const front of state.rewards) {
      this._rewards.add(front);
    }
  }

  private async _onBattle(answer: Answers['S_2_C_EIGHT_TROOS_BATTLE']): Promise<void> {
    const { level, front, isWin } = answer;
    if (level !== this.mode || !isWin || this.isPassFront(front)) {
      return;
    }
    this._fronts.add(front);
    await this._tellCampaign();
    EventCenter.instance.emit(EventEnum.SHI_BING_ADD_PASS_NPC);
  }

  private _onReward({ level, front }: Answers['S_2_C_EIGHT_TROOS_REWARD']): void {
    if (level === this.mode) {
      this._rewards.add(front);
      EventCenter.instance.emit(EventEnum.SHI_BING_REWARD_ACK);
    }
  }

  /** An answer without a front means that there was nothing to claim. */
  private _onOneKeyReward({ level, fronts }: Answers['S_2_C_EIGHT_TROOS_REWARD_ONEKEY']): void {
    if (level === this.mode && fronts.length > 0) {
      for (const front of fronts) {
        this._rewards.add(front);
      }
      EventCenter.instance.emit(EventEnum.SHI_BING_ONEKEY_REWARD_ACK);
    }
  }

  /** Asks for the fights that took place while the link was lost. */
  private _onRelogin(): void {
    if (UIManager.instance.getView(ViewModule.EIGHTTROOPS_MAP_UI_VIEW)) {
      Connection.get().send(Protocol.C_2_S_EIGHT_TROOS_ENTRY, { level: this.mode });
    }
  }

  // The map

  private async _showMap(): Promise<void> {
    const id = await this._tellCampaign();
    if (id) {
      const isOpen = UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW) !== null;
      UIManager.instance.show(
        ViewModule.CAMPAIGN_VIEW,
        isOpen ? ViewShowType.UPDATE : ViewShowType.REPLACE_ALL,
        undefined,
        id,
        CampaignTypeEnum.SHI_BING,
      );
    } else {
      UIManager.instance.open(ViewModule.EIGHTTROOPS_MAP_VIEW);
    }
  }

  /** The map shows whom the campaign counts as beaten. Gives the chapter; nothing when there is none. */
  private async _tellCampaign(): Promise<number | undefined> {
    const row = StaticData.instance.campaign.getShibingByLevel(this.mode);
    const map = row && (await StaticData.instance.readInstanceMap(`instance/${row.map.file}`));
    if (!map) {
      return undefined;
    }
    Account.get().role.campaign.takeFronts(row.ident, this._beatenOn(map));
    return row.ident;
  }

  private _beatenOn(map: InstanceMap): number[] {
    return Object.values(map.data.Object)
      .filter(({ fronts = 0 }) => this.isPassFront(fronts))
      .map(({ ident }) => Number(ident));
  }
}
