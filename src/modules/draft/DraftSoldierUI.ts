/*
 * Lets the player pick a number of soldiers and pay for them with food, take a free batch, or flip
 * the assistant's switch for free drafts. The buttons and the slider go through _choose, which
 * stores the number and calls refresh; refresh bounds it and redraws the whole page. A finished
 * draft of either kind sets the choice back to 0. The switch is held in _isAuto from onLoad on and
 * written back only in onDestroy.
 */
import { Account } from '@/cache/account/Account';
import type { AssistantData } from '@/cache/assistant/AssistantData';
import type { DraftSoldier } from '@/cache/DraftSoldier';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, RichText, ref, type Slider, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { KitSlider } from '@/theme/KitSlider';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';

/** Step of the plus and minus buttons. */
const STEP = 10_000;

/** The page on which the player drafts soldiers for food, takes free drafts, or leaves those to his assistant. */
export class DraftSoldierUI extends UIView {
  private _draftNum = ref(Label, 'top_bg/num_bg_1/value');
  private _soldierNum = ref(Label, 'top_bg/num_bg_2/value');
  private _costFoodNum = ref(RichText, 'top_bg/num_bg_3/value');
  private _slider = ref(KitSlider, 'top_bg/slider');
  private _draftBtn = ref(Button, 'top_bg/btn_2');
  private _autoTog = ref(Toggle, 'top_bg/auto_tog');
  private _rctSoldierNum = ref(Label, 'bottom_bg/num_bg_4/value');
  private _rctLeftNum = ref(Label, 'bottom_bg/num_bg_5/value');
  private _rctBtn = ref(Button, 'bottom_bg/btn_3');

  private _num = 0;
  /**
   * Room for soldiers regardless of food, set by refresh; it is 0 until then, so add() stays at 0
   * on a page not yet filled.
   */
  private _maxNum = 0;
  private _isAuto = false;

  override onLoad(): void {
    super.onLoad();
    this._isAuto = freeDraft()?.isOpen ?? false;
    this.on(EventEnum.ON_DRAFT_SOLDIER_INFO, this.refresh);
    this.on(EventEnum.ON_DRAFT_SOLDIER, this._onDrafted);
    this.on(EventEnum.ON_DRAFT_SOLDIER_FREE, this._onDrafted);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this.refresh);
  }

  override start(): void {
    super.start();
    this.watch(Protocol.C_2_S_DRAFT_INFO);
  }

  /** The assistant learns of its switch only now: the player may have changed his mind. */
  override onDestroy(): void {
    super.onDestroy();
    const setting = freeDraft();
    if (setting && setting.isOpen !== this._isAuto) {
      setting.isOpen = this._isAuto;
      role().assistant.saveSettingData();
    }
  }

  // Choosing a number

  onSliderUpdate({ progress }: Slider): void {
    // Rounded down to whole soldiers: half way along a room of 25,001 gives 12,500.
    this._choose(Math.floor(this._maxNum * progress));
  }

  reduce(): void {
    this._choose(Math.max(0, this._num - STEP));
  }

  add(): void {
    this._choose(Math.min(this._maxNum, this._num + STEP));
  }

  max(): void {
    // Counts food too, unlike _maxNum: with room for 25,000 and food for 7,000 this picks 7,000.
    this._choose(role().draft.maxNum());
  }

  private _choose(num: number): void {
    this._num = num;
    this.refresh();
  }

  // Drafting

  draftSoldier(): void {
    const { draft, food } = role();
    // Lack of food is told before the number is looked at, and nothing is sent then; a choice of 0
    // sends nothing either.
    if (draft.foodCost(this._num) > food) {
      warn('seatrade.nofoodleft');
    } else if (this._num > 0) {
      draft.sendFoodDraft(this._num);
    }
  }

  recruitSoldier(): void {
    role().draft.sendFreeDraft();
  }

  isAutoDraft({ isChecked }: Toggle): void {
    this._isAuto = isChecked;
  }

  private _onDrafted(): void {
    pop(this._soldierNum.node, '12-Conscription');
    inform('draft.done');
    this._choose(0);
  }

  // Display

  refresh(): void {
    const { draft, food } = role();
    this._maxNum = draft.maxNumWithoutFood();
    // The room may have shrunk since the choice, so the number is bounded before cost, texts and
    // slider are worked out from it.
    this._num = Math.min(this._num, this._maxNum);
    const num = this._num;
    const cost = draft.foodCost(num);
    this._draftNum.text = num;
    this._soldierNum.text = outOf(num, this._maxNum);
    // A cost equal to the food is still green: 10,000 of 10,000 will do, while 9,999 turns it red.
    const colour = cost <= food ? ColorConfig.GREEN : ColorConfig.RED;
    const costText = StringUtil.rich(inShort(cost, 1), colour);
    this._costFoodNum.text = `${costText}/${inShort(food, 1)}`;
    // Without room the division would be 0 / 0 and give NaN.
    this._slider.progress = this._maxNum > 0 ? num / this._maxNum : 0;
    this._draftBtn.interactable = num > 0;
    this._autoTog.setSilently(this._isAuto);
    this._showFreeDrafts(draft);
  }

  private _showFreeDrafts(draft: DraftSoldier): void {
    const [before, after] = [1, 2].map((part) => getText(`Dialog.draft.freedraft${part}`));
    this._rctSoldierNum.text = draft.singleRctNum;
    this._rctLeftNum.text = before + draft.freeNum + after;
    this._rctBtn.interactable = draft.canRct();
  }
}

const role = () => Account.get().role;

/**
 * Without such a setting onLoad takes the switch as off and onDestroy saves nothing.
 */
function freeDraft(): AssistantData | undefined {
  return role().assistant.getSettingInfoById(ASSISTANT_TYPE.FREEDRAFT);
}
