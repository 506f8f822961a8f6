/*
 * Shows the selected piece with the cost and gain of its next level, and sends the requests that
 * raise or lower it. A selection event sets the piece; _showInfo redraws from it and from the
 * role, storing the price and refund that later checks use. A press strikes at once, and each
 * successful answer schedules another blow while the hold lasts. Answers arrive through two
 * handlers, one for ordinary equipment and one for flags, which report the result, announce the
 * level and redraw. Flags leave their costs and their request to the FlagStep panel.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { FLAG_DAMAGED } from '@/cache/equipment/Equipment';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIP_ACTION, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { Button, clock, Label, Node, ref, withCommas } from '@/engine';
import { lockOf } from '@/modules/store/itemRules';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { FLAG_TOP, jadePrice } from '@/rules/smithy';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn, warnOf } from '@/utils/warn';
import { Anvil } from './com/Anvil';
import { levelOf } from './com/EquipmentItem';
import { bannerName } from './com/names';
import { increaseOf, priceOfStep } from './com/smithing';
import { FlagStep } from './FlagStep';

const STRIKE = '16-Strengthen1.mp3';
/** Seconds from an answer to the next blow while the button is held. */
const BREATH = 0.1;
/** Milliseconds after which a finger holds the button: until then it may be a tap, which is one blow. */
const TAP = 400;
/** Milliseconds after which a server that says nothing has refused. */
const PATIENCE = 5000;
const COST = 0xff6600;
/** Texts for failures; other refusals have none. */
const FAILURES: Partial<Record<number, string>> = {
  [ServerRetEnum.FAILED]: 'dialog.intensify.text4',
  [FLAG_DAMAGED]: 'dialog.intensify.text29',
};

/** Raises and lowers the piece on the anvil, a level at a time. */
export class IntensifyMiddleBox extends UIView {
  private _anvil = ref(Anvil, 'anvil');
  private _nameNode = ref(Node, 'name');
  private _nameLb = ref(Label, 'name/value');
  private _board = ref(Node, 'board');
  private _levelFull = ref(Node, 'board/level_full');
  private _flagStep = ref(FlagStep, 'board/flag');
  private _equipment = ref(Node, 'board/equipment');
  private _levelTitle = ref(Label, 'board/equipment/level/title');
  private _levelNow = ref(Label, 'board/equipment/level/now');
  private _levelNext = ref(Label, 'board/equipment/level/next');
  private _effectName = ref(Label, 'board/equipment/effect/title');
  private _effectNow = ref(Label, 'board/equipment/effect/now');
  private _effectNext = ref(Label, 'board/equipment/effect/next');
  private _soldierNow = ref(Label, 'board/equipment/soldiers/now');
  private _soldierNext = ref(Label, 'board/equipment/soldiers/next');
  private _money = ref(Label, 'board/equipment/money/value');
  private _jadeNode = ref(Node, 'board/equipment/jade');
  private _jade = ref(Label, 'board/equipment/jade/value');
  private _backNode = ref(Node, 'board/equipment/back');
  private _back = ref(Label, 'board/equipment/back/value');
  private _btnDown = ref(Button, 'board/equipment/btn_down');
  private _btnOneKeyDown = ref(Button, 'board/equipment/btn_one_key_down');
  private _btnIntensify = ref(Node, 'board/equipment/btn_intensify');
  private _btnShop = ref(Node, 'board/equipment/btn_shop');

  private _item: EquipmentData | null = null;
  /**
   * Price of the next step as last drawn by _showCosts. It starts at 0, which keeps
   * _updateEquipment from striking before a price is known.
   */
  private _updateNeedMoney = 0;
  /**
   * Money returned for going down one level, as last drawn; 0 at level 1.
   */
  private _downGet = 0;
  private _isHeld = false;
  /** Start of the touch. */
  private _heldSince = 0;
  /** Time up to which the answer to the last step is awaited. */
  private _waitsUntil = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_EQUIPMENT_ACTION, this._onEquipmentActionCallBack);
    this.hear(Protocol.S_2_C_BATTLE_FLAG_UPGRADE, this._onFlagCallBack);
    this.on(EventEnum.EQ_INTENSIFY_ITEM_SELECT, this._onSelect);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._signleEquipmentInfo);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showInfo);
    this.on(EventEnum.BUILD_LEVEL_UP, this._showInfo);
    // This event redraws only the cloth line; the rest of the flag's panel does not depend on it.
    this.on(EventEnum.GENERAL_FEAST_RESOURCES_INFO, () => this._flagStep.showCloth());
    this._btnIntensify.on('touch-start', this._beginHold, this);
    this._btnIntensify.on('touch-end', this._endHold, this);
    // A cancelled touch must end the hold like a lifted finger, or the answers would go on
    // bringing blows.
    this._btnIntensify.on('touch-cancel', this._endHold, this);
    NewGuideMgr.instance.doNextGuide();
  }

  override onEnable(): void {
    super.onEnable();
    this._showInfo();
  }

  override onDisable(): void {
    super.onDisable();
    // A blow may still be scheduled when the tab is hidden; ending the hold removes it.
    this._endHold();
  }

  // Display

  /** Ignores selections in other tabs. */
  private _onSelect({ itemData }: { itemData: EquipmentData }): void {
    if (this.node.activeInScene) {
      // Ends the hold before the piece changes, so that a blow scheduled for the former piece
      // cannot fall on the new one.
      this._endHold();
      this._item = itemData;
      this._showInfo();
    }
  }

  private _signleEquipmentInfo({ dbId }: EquipmentData): void {
    if (dbId === this._item?.dbId) {
      this._showInfo();
    }
  }

  /**
   * Redraws everything from _item and the role. With no piece, the board and the name are hidden
   * and the anvil is shown empty.
   */
  private _showInfo(): void {
    const item = this._item;
    this._board.active = item !== null;
    this._nameNode.active = item !== null;
    this._anvil.show(item);
    if (!item) {
      return;
    }
    this._nameLb.text = bannerName(item);
    this._changePanel(item);
    if (item.type === ITEM_TYPE.ITEM_FLAG) {
      this._flagStep.show(item);
    } else {
      this._showCosts(item);
      this._showGains(item);
    }
  }

  private _changePanel({ type, level }: EquipmentData): void {
    const isFlag = type === ITEM_TYPE.ITEM_FLAG;
    // Only flags have a separate panel for the full level; other equipment keeps its board and
    // shows a step of zero in _showGains.
    const isFull = isFlag && level >= FLAG_TOP;
    this._levelFull.active = isFull;
    this._flagStep.node.active = isFlag && !isFull;
    this._equipment.active = !isFlag;
  }

  private _showCosts(item: EquipmentData): void {
    const { money, orangeJade } = Account.get().role;
    const jade = jadePrice(item.level);
    this._updateNeedMoney = priceOfStep(item);
    this._money.text = this._updateNeedMoney;
    this._money.node.color = money < this._updateNeedMoney ? INK.loss : INK.gold;
    this._jadeNode.active = jade > 0;
    this._jade.text = jade;
    this._jade.node.color = orangeJade < jade ? INK.loss : INK.gold;

    const canLower = item.level > 1;
    // The refund is the price of the step that led here: a piece at level 5 is priced as from
    // level 4.
    this._downGet = canLower ? priceOfStep(item, item.level - 1) : 0;
    this._backNode.active = canLower;
    this._back.text = this._downGet;
    this._btnDown.interactable = canLower;
    this._btnOneKeyDown.interactable = canLower;
  }

  private _showGains(item: EquipmentData): void {
    const row = StaticData.instance.equipment.getItemById(item.id);
    const { mainCity } = Account.get().role;
    const isFull = item.level >= StaticData.instance.levelLimit.maxLevel;
    // The shop building's level caps the piece. With both at 20 and a higher overall limit, the
    // piece is capped: the next level reads Lv21 in the loss colour, and the title asks for level
    // 21.
    const isCapped = !isFull && item.level >= mainCity.getBuildLevelById(BuildEnum.SHOP);
    // A full piece has no next level; the factor 0 makes the next values equal the present ones.
    const step = isFull ? 0 : 1;
    this._levelNow.text = levelOf(item);
    this._levelNext.text = `Lv${item.level + step}`;
    this._levelNext.node.color = isCapped ? INK.loss : INK.gain;
    this._levelTitle.text = getText(...titleOf(item.level, isFull, isCapped));
    this._levelTitle.node.color = isCapped ? INK.loss : INK.sand;
    // While a guide is running, a capped piece keeps the strike button instead of the way to the
    // shop; _findFault then refuses the blow.
    this._showWay(isFull, isCapped && !NewGuideMgr.instance.isGuideStart);
    this._effectName.text = item.effectName;
    this._effectNow.text = item.effectCurVal;
    this._effectNext.text = item.effectCurVal + increaseOf(item) * step;
    this._soldierNow.text = item.epSoldierNum;
    this._soldierNext.text = item.epSoldierNum + (row?.SubEffect?.[0]?.increase ?? 0) * step;
  }

  /** Leads to the shop building while its level limits the item. */
  private _showWay(isFull: boolean, isHeldBack: boolean): void {
    this._btnIntensify.active = !isFull && !isHeldBack;
    this._btnShop.active = isHeldBack;
    // A hidden button can no longer be relied on to report the finger's release, so the hold ends
    // here.
    if (!this._btnIntensify.active) {
      this._endHold();
    }
  }

  // Raising

  _onShop(): void {
    Account.get().role.mainCity.showBuildLevelView(BuildEnum.SHOP);
  }

  /** The first blow falls with the finger; as long as it stays, each answer brings the next. */
  private _beginHold(): void {
    this._isHeld = true;
    this._heldSince = clock.now;
    this._updateEquipment();
  }

  /**
   * Clears the flag and the scheduled blow together: the flag stops answers from scheduling more,
   * and unscheduling stops the one already due.
   */
  private _endHold(): void {
    this._isHeld = false;
    this.unschedule(this._updateEquipment);
  }

  /**
   * Kept as an arrow property so that scheduleOnce and unschedule receive the same function,
   * already bound to this view. Each run makes at most one blow, and it silently drops a press
   * while an answer is awaited.
   */
  private readonly _updateEquipment = (): void => {
    const item = this._item;
    const isWaiting = clock.now < this._waitsUntil;
    if (!item || item.dbId <= 0 || this._updateNeedMoney <= 0 || isWaiting) {
      return;
    }
    const fault = this._findFault(item);
    if (fault) {
      this._endHold();
      warn(fault);
      return;
    }
    const jade = jadePrice(item.level);
    // Without a jade price, or with the reminder switched off, the blow falls without a question.
    if (jade === 0 || isSwitchedOff()) {
      this._intensify(item);
      return;
    }
    // The question breaks the hold, so that a confirmed step stays a single one: its answer finds
    // _isHeld false and schedules nothing.
    this._endHold();
    const cost = (amount: number) => StringUtil.rich(amount, COST);
    const question = getText('dialog.intensify.equip200up');
    MessageBox.Show(
      StringUtil.format(question, cost(this._updateNeedMoney), cost(jade)),
      '',
      () => this._intensify(item),
      null,
      '',
      '',
      ConsumeTipEnum.ORANGE_JADE_INTENSIFY_TIPS,
    );
  };

  /** The key of what the player is told when the next step cannot be. */
  private _findFault({ level }: EquipmentData): string {
    // Obstacles are tested in the order money, shop level, jade, and the first one found is
    // reported. An empty key means that the step can go ahead.
    const { money, orangeJade, mainCity } = Account.get().role;
    if (this._updateNeedMoney > money) {
      return 'dialog.intensify.error2';
    }
    if (level >= mainCity.getBuildLevelById(BuildEnum.SHOP)) {
      NewGuideMgr.instance.doTimesNextGuide(level);
      return 'dialog.intensify.error5';
    }
    return jadePrice(level) > orangeJade ? 'superbusiness.orangelack' : '';
  }

  private _intensify({ dbId }: EquipmentData): void {
    void AudioMgr.instance.playSfx(STRIKE);
    // Blocks further blows until the answer clears it or PATIENCE runs out. Sent at 10000, it
    // blocks up to 15000 if nothing comes back.
    this._waitsUntil = clock.now + PATIENCE;
    sendAction(dbId, EQUIP_ACTION.UPGRADE);
  }

  // Lowering

  _btnDownCallback(): void {
    if (this._item) {
      this._lower(this._item, EQUIP_ACTION.DEMOTION);
    }
  }

  onOneKeyDown(): void {
    // The piece is taken now and handed to the confirmation, which therefore concerns the piece
    // named in the question even if the selection changes.
    const item = this._item;
    if (item) {
      const question = getText('smithy.lowerAll', item.name);
      MessageBox.Show(question, '', () => this._onOneKeyOk(item));
    }
  }

  private _onOneKeyOk(item: EquipmentData): void {
    this._lower(item, EQUIP_ACTION.DEMOTION_ALL);
  }

  /**
   * Reports the first obstacle and sends nothing then. Money and refund together may reach the
   * coin limit but not pass it: with a limit of 1000 and 900 in hand, a refund of 100 passes and
   * 101 is refused.
   */
  private _lower(item: EquipmentData, action: EQUIP_ACTION): void {
    if (item.dbId <= 1) {
      warn('dialog.intensify.error7');
    } else if (this._downGet + Account.get().role.money > Formula.getMaxCoin()) {
      warn('dialog.intensify.error3');
    } else if (lockOf(item) !== EQUIPMENT_LOCK_TYPE.UNLOCK) {
      warn('eq.locking.error1');
    } else {
      sendAction(item.dbId, action);
    }
  }

  // Answers

  /** The model has taken the level over. Another piece may lie on the anvil by now. */
  private _onEquipmentActionCallBack(answer: Answers['S_2_C_EQUIPMENT_ACTION']): void {
    const { ret, ep_db_id, action_id, ep_level, add_money } = answer;
    const item = Account.get().role.equipment.allEquipList.get(ep_db_id);
    // Cleared before the checks below, so that an answer for a piece no longer in the list still
    // frees the button.
    this._waitsUntil = 0;
    if (!item || !this.node.activeInScene) {
      return;
    }
    if (ret !== ServerRetEnum.SUCCESS) {
      this._fail(item, ret);
    } else if (action_id === EQUIP_ACTION.UPGRADE) {
      this._succeed(item);
      NewGuideMgr.instance.doTimesNextGuide(ep_level);
      // This only schedules the next blow. _finish redraws before it falls, so it meets the new
      // price, and it is cancelled if _showWay hides the button.
      this._strikeOn();
    } else {
      this._dim(item);
      toast('dialog.intensify.text5', item.name, 'dialog.intensify.text6');
      toast('dialog.intensify.text20', withCommas(add_money), 'dialog.intensify.text21');
    }
    // Failures come through here too, so the display is brought up to date whatever the result.
    this._finish(item);
  }

  /** Reports the result of a flag's upgrade; the model has taken the level over. */
  private _onFlagCallBack({ ret, eqId }: Answers['S_2_C_BATTLE_FLAG_UPGRADE']): void {
    const flag = Account.get().role.equipment.allEquipList.get(eqId);
    if (!flag || !this.node.activeInScene) {
      return;
    }
    if (ret === ServerRetEnum.SUCCESS) {
      this._succeed(flag);
    } else {
      this._fail(flag, ret);
    }
    this._finish(flag);
  }

  private _succeed(item: EquipmentData): void {
    // The anvil moves only for the piece lying on it; the message is due in either case.
    if (item === this._item) {
      this._anvil.strike();
    }
    toast('dialog.intensify.text2', item.name, 'dialog.intensify.text3');
  }

  private _fail(item: EquipmentData, ret: number): void {
    const end = FAILURES[ret];
    // Any failure ends the hold, with or without a text, so that a refused step is not repeated by
    // itself.
    this._endHold();
    this._dim(item);
    if (end) {
      warnOf(`${getText('dialog.intensify.text2')}[${item.name}]${getText(end)}`);
    }
  }

  private _dim(item: EquipmentData): void {
    if (item === this._item) {
      this._anvil.dim();
    }
  }

  private _strikeOn(): void {
    if (this._isHeld) {
      // The second blow waits until the touch has lasted TAP, the later ones just BREATH. With a
      // touch at 10000, an answer at 10150 gives 0.25 seconds; one at 10600 gives -0.2, so 0.1 is
      // used.
      const untilHeld = (this._heldSince + TAP - clock.now) / 1000;
      this.scheduleOnce(this._updateEquipment, Math.max(BREATH, untilHeld));
    }
  }

  /**
   * Announces level and own id to listeners elsewhere, then redraws this view, which may by now
   * show another piece.
   */
  private _finish({ level: ep_level, dbId: dbid }: EquipmentData): void {
    EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_UPDATE_INFO, { ep_level, dbid });
    this._showInfo();
  }
}

/** Title above the levels. */
function titleOf(level: number, isFull: boolean, isCapped: boolean): [key: string, ...number[]] {
  // Full is tested before capped, and the tuple is spread into getText: a capped piece at level 20
  // yields the key with 21 as its argument.
  if (isFull) {
    return ['smithy.full'];
  }
  return isCapped ? ['smithy.needsShop', level + 1] : ['smithy.level'];
}

function isSwitchedOff(): boolean {
  return Account.get().role.tipSetting.getResult(ConsumeTipEnum.ORANGE_JADE_INTENSIFY_TIPS);
}

/**
 * Raising and lowering share this request and its answer; action_id tells them apart again in
 * _onEquipmentActionCallBack.
 */
function sendAction(ep_db_id: number, action_id: EQUIP_ACTION): void {
  const request = { ep_db_id, action_id, is_force: 1, up_level: 1 };
  ask(Protocol.C_2_S_EQUIPMENT_ACTION, request, Protocol.S_2_C_EQUIPMENT_ACTION);
}

function toast(before: string, value: string | number, after: string): void {
  informOf(`${getText(before)}[${value}]${getText(after)}`);
}
