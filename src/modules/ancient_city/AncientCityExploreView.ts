import { Account } from '@/cache/account/Account';
import {
  AncientBattleType,
  AncientCity,
  AncientRewardType,
} from '@/cache/ancient_city/AncientCity';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { playMusicIn } from '@/core/common/playMusicIn';
import { shine } from '@/core/common/shine';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { LAST_FLOOR } from '@/rules/ancientCity';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { AncientHall } from './AncientHall';
import { describeRewards } from './describeRewards';
import { openEnd } from './openEnd';
import { RewardStrip } from './RewardStrip';

/** Panels for meetings, shown over the hall. */
const MEETINGS = [
  ViewModule.ANCIENT_CITY_MEET_NPC,
  ViewModule.ANCIENT_CITY_MEET_PLAYER,
  ViewModule.ANCIENT_CITY_MERCHANT,
  ViewModule.ANCIENT_CITY_GOLD_MERCHANT,
  ViewModule.ANCIENT_CITY_BOX,
];
/** The finds that lie on the chest. */
const ON_CHEST = 3;

/** An exploration by the player's own hand: he goes on, looks at what he has found, or leaves with it. */
export class AncientCityExploreView extends View {
  private _hall = ref(AncientHall, 'hall');
  private _head = ref(CommonHeadView, 'common_head_ui');
  private _floorLabel = ref(Label, 'floor/label');
  private _above = ref(Node, 'above');
  private _aboveLabel = ref(Label, 'above/label');
  private _chest = ref(Sprite, 'chest');
  private _found = ref(RewardStrip, 'found');
  private _go = ref(Button, 'controls/go');
  private _goLabel = ref(Label, 'controls/go/label');
  private _escape = ref(Button, 'controls/escape');

  /** The one that is shown. */
  private _floor = 0;
  /** The last floor is won: what is left is the final reward. */
  private _isThrough = false;
  private _foundKinds = 0;
  /** Whether there are gains or losses that have not been shown. */
  private _hasNews = false;
  /** Result of a fight whose troop is no longer on the screen; null without one. */
  private _rematch: boolean | null = null;

  override onLoad(): void {
    super.onLoad();
    playMusicIn(this, 'fuben');
    const { GOLD, COIN } = REWARD_GOODS_TYPE;
    const { curCityId } = AncientCity.instance;
    this._head.initData(null, [GOLD, COIN]);
    this._head.title = StaticData.instance.ancientCity.getItemById(curCityId)?.name ?? '';
    this._head.closeBtn.active = false;
    this.on(EventEnum.ON_ANCIENT_ENTER_SCENE, this._onEnterScene);
    this.on(EventEnum.ON_ANCIENT_MEET_NPC, this._onMeetNpc);
    this.on(EventEnum.ON_ANCIENT_TREASURE, this._onTreasure);
    this.on(EventEnum.ON_ANCIENT_REWARD, this._onReward);
    this.on(EventEnum.ON_ANCIENT_RESET, this.disposeSelf);
    this.on(EventEnum.ON_ANCIENT_BATTLE_RES, this._onBattleRes);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._onBattleFailed);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  override start(): void {
    super.start();
    this._arrive();
    this._showProgress();
  }

  // The floor

  private get _here(): number {
    return AncientCity.instance.sceneData?.cur_layer ?? 1;
  }

  private _arrive(): void {
    const { curCityId } = AncientCity.instance;
    const floor = this._here;
    this._floor = floor;
    this._isThrough = false;
    this._hall.show(curCityId, floor);
    this._floorLabel.text = getText('ancientCity.floor', floor);
    this._above.active = floor > 1;
    this._aboveLabel.text = getText('ancientCity.floor', floor - 1);
    this._showGo(true);
  }

  private _showGo(isReady: boolean): void {
    this._go.interactable = isReady;
    this._escape.interactable = !this._isThrough;
    this._goLabel.text = getText(this._isThrough ? 'ancientCity.take' : 'ancientCity.go');
  }

  /** Whatever was met belongs to the floor behind the player, or will be met again. */
  private _onEnterScene(): void {
    for (const meeting of MEETINGS) {
      UIManager.instance.hide(meeting);
    }
    if (this._here === this._floor) {
      this._arrive();
      return;
    }
    this._floor = this._here;
    this._showGo(false);
    void AudioMgr.instance.playSfx('39-Move');
    this._hall.goDown(() => this._arrive());
  }

  onGo(): void {
    if (this._isThrough) {
      openEnd();
    } else {
      AncientCity.instance.msg.moveReq();
    }
  }

  onEscape(): void {
    MessageBox.Show(getText('ancientCity.escape.ask'), '', () =>
      AncientCity.instance.msg.escapeReq(),
    );
  }

  /**
   * The server says where he is, and repeats what has not been decided. Some stay silent instead
   * while a troop bars the way, which he may not have seen.
   */
  private _onRelogin(): void {
    AncientCity.instance.msg.moveReq(() => {
      if (this.isValid && !this._isThrough && !this._isMeeting) {
        this._onMeetNpc();
      }
    });
  }

  // Meetings

  private _onMeetNpc(): void {
    UIManager.instance.open(ViewModule.ANCIENT_CITY_MEET_NPC);
  }

  private _onTreasure(): void {
    this._showFound();
    UIManager.instance.open(ViewModule.ANCIENT_CITY_BOX);
  }

  private _onReward(): void {
    const type = AncientCity.instance.rewards?.reward_type;
    this._isThrough ||= type === AncientRewardType.CUR && this._here >= LAST_FLOOR;
    this._hasNews = true;
  }

  private _onBattleRes({ battle_type, res }: Answers['S_2_C_ANCIENT_CITY_BATTLE_RES']): void {
    if (battle_type === AncientBattleType.NPC && !this._isTroopHere) {
      this._rematch = res !== 0;
    }
    this._hasNews = true;
  }

  private get _isTroopHere(): boolean {
    return UIManager.instance.getView(ViewModule.ANCIENT_CITY_MEET_NPC) !== null;
  }

  /** Hides the result of a fight while its report runs. */
  override update(seconds: number): void {
    super.update(seconds);
    if (this._hasNews && !Account.get().role.battle.isAwaited) {
      this._hasNews = false;
      this._showProgress();
      this._endRematch();
    }
  }

  /** A fight that the player has paid for ends after its troop has left the screen. */
  private _endRematch(): void {
    const { _rematch: isWon } = this;
    this._rematch = null;
    if (isWon === false) {
      UIManager.instance.open(ViewModule.ANCIENT_CITY_MEET_NPC);
    } else if (isWon && !this._isThrough) {
      AncientCity.instance.msg.moveReq();
    }
  }

  /** Shows the troop again after a fight that could not start. */
  private _onBattleFailed(): void {
    if (!this._isMeeting) {
      AncientCity.instance.msg.moveReq();
    }
  }

  private get _isMeeting(): boolean {
    return MEETINGS.some((meeting) => UIManager.instance.getView(meeting));
  }

  private _showProgress(): void {
    this._showFound();
    if (this._isThrough) {
      this._showGo(true);
      openEnd();
    }
  }

  private _showFound(): void {
    const { found } = AncientCity.instance;
    const picture = found.length > 0 ? 'open' : 'shut';
    showAsyncImage(this._chest, `ui/scenes/ancient_city/chest/${picture}`);
    this._found.show(describeRewards(found.slice(-ON_CHEST)));
    if (found.length > this._foundKinds) {
      shine(this._chest.node, '35-Settle');
    }
    this._foundKinds = found.length;
  }

  onChest(): void {
    if (AncientCity.instance.found.length > 0) {
      UIManager.instance.open(ViewModule.ANCIENT_CITY_REWARD);
    }
  }
}
