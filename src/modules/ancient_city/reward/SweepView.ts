import { AncientCity, AncientMode, AncientRewardType } from '@/cache/ancient_city/AncientCity';
import { ColorConfig } from '@/core/config/ColorConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, clock, Label, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { LAST_FLOOR, PRICE_OF_SWEEP } from '@/rules/ancientCity';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { StoryView } from '../one_key/StoryView';
import { openEnd } from '../openEnd';

/** Seconds after which a sweep that does not begin, or stops on its way, lets the player go. */
const ANSWER_TIMEOUT = 5;

/** The player's men go through a city that he has won. Only what lies behind its last floor is his to decide. */
export class SweepView extends StoryView {
  private _cityName = ref(Label, 'tips_top/city_name_value');
  private _exploreNum = ref(Label, 'tips_bottom/explore_num_key');
  private _sweepBtn = ref(Button, 'start_sweep');

  private _isSweeping = false;
  /** The last floor is won: the player decides how it ends. */
  private _isThrough = false;
  /** The link was lost: the server says where the men are, and has to be asked to repeat the rest. */
  private _isLookingBack = false;

  protected get _title(): string {
    return 'dialog.ancientCity.text93';
  }

  override onLoad(): void {
    super.onLoad();
    this._bgItem.closeFun = () => this.disposeSelf();
    this.refreshTitle();
    this._tell((line) => line.init(getText('ancientCity.sweep.ready')));
  }

  override onDestroy(): void {
    super.onDestroy();
    AncientCity.instance.mode = AncientMode.NORMAL;
  }

  protected override _regist(): void {
    super._regist();
    this.on(EventEnum.ON_ANCIENT_RESET, this._onReset);
    this.on(EventEnum.ON_ANCIENT_TIMES_CHANGE, this.refreshTitle);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  refreshTitle(): void {
    const { curCityId, leftTimes } = AncientCity.instance;
    this._cityName.text = StaticData.instance.ancientCity.getItemById(curCityId)?.name ?? '';
    this._exploreNum.text = getText('dialog.ancientCity.text45', leftTimes);
  }

  onStartSweepClick(): void {
    if (!AncientCity.instance.exploreTimesCheck()) {
      return;
    }
    this._bgItem.showClose();
    const price = StringUtil.rich(PRICE_OF_SWEEP, ColorConfig.DARK_GOLD);
    const option = new MessageBoxOption(
      `${getText('dialog.ancientCity.text100')}${price}${getText('pay.text18')}，${getText('notice.delcdtime2')}`,
    );
    option.cost = PRICE_OF_SWEEP;
    option.consumeTip = ConsumeTipEnum.ANCIENT_CITY_3;
    option.success = () => this._sweep();
    MessageBox.Show(option);
  }

  private _sweep(): void {
    const { instance: city } = AncientCity;
    this._setSweeping(true);
    this._clearStory();
    city.mode = AncientMode.AUTO;
    city.msg.sweepReq(city.curCityId, 0);
    this._silentSince = clock.awake;
  }

  override update(seconds: number): void {
    super.update(seconds);
    if (this._isThrough || !Connection.get().connected) {
      this._silentSince = clock.awake;
    } else if (this._isSweeping && this._silence >= ANSWER_TIMEOUT) {
      this._setSweeping(false);
    }
  }

  /** Locks the way out while the exploration runs. */
  private _setSweeping(isSweeping: boolean): void {
    this._isSweeping = isSweeping;
    this._sweepBtn.interactable = !isSweeping;
    if (isSweeping) {
      this._bgItem.hideClose();
    } else {
      this._bgItem.showClose();
    }
  }

  onReward(): void {
    const { reward_type: type, rewards = [] } = AncientCity.instance.rewards ?? {};
    const { CUR, FINAL, ESCAPE, FIND } = AncientRewardType;
    if (type === CUR) {
      this._tellSpoils();
      this._isThrough = this._floor >= LAST_FLOOR;
      if (this._isThrough) {
        this._goOn(openEnd);
      }
    } else if (type === FINAL || type === ESCAPE || type === FIND) {
      this._keepRewards(rewards);
      this._tell(
        (line) => line.initGain('ancientCity.log.final', rewards),
        () => this._scene.glow(),
      );
      this._onReset();
    }
  }

  /** However it has ended, the player can leave or begin anew. */
  private _onReset(): void {
    this._goOn(null);
    this._isLookingBack = false;
    this._isThrough = false;
    this._setSweeping(false);
    this.refreshTitle();
  }

  override enterScene(): void {
    super.enterScene();
    this._isThrough = false;
    if (this._isLookingBack) {
      this._isLookingBack = false;
      AncientCity.instance.msg.moveReq();
    }
  }

  private _onRelogin(): void {
    if (this._isSweeping) {
      this._isLookingBack = true;
      AncientCity.instance.msg.moveReq();
    }
  }
}
