/*
 * Lets the player change the rates of the item in the rebuilding slot, and shows the change the
 * server offers until it is taken or refused. The choices of kind, locks and sacrificed item are
 * gathered first; pressing the button turns them into a request, or opens a separate view for the
 * silver kind. An answer writes the offered rates into `_rebuildInfo`, from which
 * `_initRebuildPanel` redraws everything, so state has to be changed before that call. The item's
 * own rates are not touched by the answer, only set beside the offer.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter, type Payload } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { RebuildType } from '@/core/enum/EquipmentRebuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import type { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, refs, Sprite, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Protocol_C2S_RebuildEquipmentRebuild } from '@/network/protocol/ProtocolRebuild';
import {
  freeGoldRebuilds,
  GOLD_OF_REBUILD,
  GOLD_REBUILD_VIP,
  goldRebuildPrice,
} from '@/rules/rebuild';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { isRebuilt, RATES } from '../com/rates';
import { RateChange } from './RateChange';
import { OBLATION_PLACE, RebuildSlotBox } from './RebuildSlotBox';

const { NORMAL_REBUILD, GOLD_REBUILD, EQUIPMENT_REBUILD } = RebuildType;
const SOUND = '18-Rebuild';
const PRICE = 0xfcff00;
const FREE = 0x00ff6c;

/** Changes the rates of the item in the slot: for silver one at will, for gold all by chance. */
export class IntensifyRebuildBox extends RebuildSlotBox {
  /**
   * One row for each entry of `RATES`, in the same order, as `_hideBtns` pairs them by index.
   */
  _rateRows = refs(RateChange);

  private _hint = ref(Label, 'board/hint');
  private _result = ref(Node, 'board/rebuild_result');
  private _normal = ref(Toggle, 'board/tgSelect/normal');
  private _gold = ref(Toggle, 'board/tgSelect/gold');
  private _goldValue = ref(Label, 'board/tgSelect/gold/value');
  private _oblation = ref(Node, 'oblation');
  private _oblationIcon = ref(Sprite, 'oblation/icon');

  /** Item that is sacrificed for the one in the slot. */
  private _inPutCom1: EquipmentData | null = null;
  /** The rates that stay as they are. */
  private _lockAttr: ATTACK_TYPE[] = [];

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_CHANGE_TYPE_RET, this._onRebuildChangeType);
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_REBUILD_RET, this._onRebuildRet);
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_RESET_RET, this._onEqReseteRet);
    this.on(EventEnum.EQ_INTENSIFY_CLICK_CHECKBOX, this._clickRightCheckBox);
    // `RebuildNormalBox` emits this once a silver rebuild has changed the item, so the panel here
    // redraws with the new rates.
    this.on(EventEnum.EQ_INTENSIFY_UPDATE_ATTR, this._initRebuildPanel);
  }

  // Display

  protected override _initRebuildPanel(): void {
    super._initRebuildPanel();
    this._showOblation();
    this._setNameAndTips();
    this._hideBtns(this._inPutCom !== null && isRebuilt(this._rebuildInfo));
    // A hidden tab must not switch the checkboxes of the visible one. Locks exist for gold
    // rebuilds alone, so the other kinds pass null.
    if (this.node.activeInScene) {
      const item = this._rebuildInfo.rebuild_type === GOLD_REBUILD ? this._inPutCom : null;
      EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_SHOW_CHECKBOX, item);
    }
  }

  private _setNameAndTips(): void {
    const { rebuild_type: type } = this._rebuildInfo;
    this._goldRebuildTips(this._lockAttr.length);
    // For the kind that takes an item neither toggle is touched. The toggles are set silently
    // because `tgSelect` itself ends up here, by way of `_changeEquipmentIco`; a toggle that
    // reported this change would start the round again.
    if (type === GOLD_REBUILD || type === NORMAL_REBUILD) {
      const isGold = type === GOLD_REBUILD;
      this._gold.setSilently(isGold);
      this._normal.setSilently(!isGold);
    }
    this._hint.text = getText(this._inPutCom ? `smithy.rebuild${type}` : 'smithy.rebuildWhat');
  }

  /**
   * Free rebuilds cover the rebuild but not the locks. With three left and no lock the label tells
   * the number three; with two locks it shows twice `GOLD_OF_REBUILD`. Without any left,
   * `goldRebuildPrice` gives the sum.
   */
  private _goldRebuildTips(locks: number): void {
    const free = this._freeRebuilds;
    const isFree = free > 0 && locks === 0;
    const price = free > 0 ? GOLD_OF_REBUILD * locks : goldRebuildPrice(locks, free);
    this._goldValue.text = isFree
      ? getText('dialog.challenge.text47', free)
      : price + getText('35');
    // The colour tells whether free rebuilds are left, so it stays green even where locks cost
    // gold.
    this._goldValue.node.color = free > 0 ? FREE : PRICE;
  }

  /**
   * Worked out at each call, because both the VIP level and `goldRebuildNum`, which comes with
   * every successful answer, can change while the tab is open.
   */
  private get _freeRebuilds(): number {
    return freeGoldRebuilds(Account.get().role.vipLevel, this._rebuildInfo.goldRebuildNum);
  }

  /** Shows or hides the offered change, with the buttons that take or refuse it. */
  private _hideBtns(isShown = false): void {
    const item = this._inPutCom;
    this._result.active = isShown;
    this._hint.node.active = !isShown;
    if (isShown && item) {
      RATES.forEach((rate, index) => {
        this._rateRows[index].show(item[rate.value], this._rebuildInfo[rate.offer]);
      });
    }
  }

  private _showOblation(): void {
    this._oblation.active = this._inPutCom1 !== null;
    showAsyncImage(this._oblationIcon, this._inPutCom1?.icon ?? '');
  }

  // Selections of the player

  tgSelect(_toggle: Toggle, type: string): void {
    // The kind is switched here without waiting for the server. If it refuses,
    // `_onRebuildChangeType` asks for the true state of the slot.
    this._rebuildInfo.rebuild_type = Number(type);
    Connection.get().send(Protocol.C_2_S_REBUILD_EQUIPMENT_CHANGE_TYPE, { type: Number(type) });
    this._changeEquipmentIco();
  }

  /** Shows the item selected in the list, if the price is another item. */
  override _changeEquipmentIco(): void {
    // An item cannot be sacrificed for itself, so selecting the one in the slot offers nothing.
    // Under the other two kinds a selection never becomes an oblation, and one already offered is
    // withdrawn.
    const isOffering =
      this._rebuildInfo.rebuild_type === EQUIPMENT_REBUILD && this._selectCom !== this._inPutCom;
    this._inPutCom1 = isOffering ? this._selectCom : null;
    // 0 stands for no oblation, in the request too.
    this._rebuildInfo.oblation_epid = this._inPutCom1?.dbId ?? 0;
    this._initRebuildPanel();
    super._changeEquipmentIco();
  }

  private _clickRightCheckBox(box: Payload<EventEnum.EQ_INTENSIFY_CLICK_CHECKBOX>): void {
    // Taking the kind out before adding it again keeps it from being listed twice, however often
    // its box reports a tick. With A and B locked, unticking A leaves B.
    const others = this._lockAttr.filter((kind) => kind !== box.type);
    this._lockAttr = box.num > 0 ? [...others, box.type] : others;
    this._goldRebuildTips(this._lockAttr.length);
  }

  // Rebuilding

  _btnEqRebuildCallback(): void {
    const { epid, rebuild_type } = this._rebuildInfo;
    // An id of 0 means that the slot is empty; no kind of rebuild can start then.
    if (epid <= 0) {
      warn('dialog.intensify.error9');
    } else if (rebuild_type === EQUIPMENT_REBUILD) {
      this._rebuildForItem();
    } else if (rebuild_type === GOLD_REBUILD) {
      this._rebuildForGold();
    } else if (rebuild_type === NORMAL_REBUILD && this._inPutCom) {
      // Nothing is sent from here for silver: the view that opens chooses the rate and makes its
      // own request.
      UIManager.instance.open(ViewModule.NORMAL_BUILD_VIEW, this._inPutCom);
    }
  }

  private _rebuildForItem(): void {
    if (!this._inPutCom1) {
      warn('dialog.intensify.error9');
      return;
    }
    // The request has to be made before the next line, which sets the id of the oblation to 0; the
    // other way round the server would be told of no sacrifice.
    const request = this._makeRequest();
    this._rebuildInfo.oblation_epid = 0;
    Connection.get().send(Protocol.C_2_S_REBUILD_EQUIPMENT_UNLOAD, { type: OBLATION_PLACE });
    this._rebuild(request);
  }

  private _rebuildForGold(): void {
    const { gold, vipLevel } = Account.get().role;
    const price = goldRebuildPrice(this._lockAttr.length, this._freeRebuilds);
    // Kind and locks are fixed before the question appears. The player so confirms exactly what
    // the price was worked out for, even if a lock is changed meanwhile.
    const request = this._makeRequest();
    if (vipLevel < GOLD_REBUILD_VIP) {
      warn('vip.error.text1', GOLD_REBUILD_VIP);
    } else if (gold < price) {
      // Checked before the question, so nobody is asked to confirm a sum that they do not have.
      warn('dialog.intensify.error15', GOLD_REBUILD_VIP);
    } else if (price === 0) {
      this._rebuild(request);
    } else {
      const question = getText('dialog.intensify.text22') + price + getText('gold');
      const tip = ConsumeTipEnum.GOLD_RECAST_TIPS;
      MessageBox.Show(question, '', () => this._rebuild(request), null, '', '', tip);
    }
  }

  /** The point of a stone that is still undecided becomes the item's own. */
  private _rebuild(request: Protocol_C2S_RebuildEquipmentRebuild): void {
    // The id is taken from the request and not from the slot, which may hold another item when the
    // answer comes.
    ask(
      Protocol.C_2_S_REBUILD_EQUIPMENT_REBUILD,
      request,
      Protocol.S_2_C_REBUILD_EQUIPMENT_REBUILD_RET,
      { onAnswer: () => this._followFromAfar(request.epid) },
    );
  }

  private _makeRequest(): Protocol_C2S_RebuildEquipmentRebuild {
    const { epid, rebuild_type, oblation_epid } = this._rebuildInfo;
    // The request has room for two locks, in ascending order, with 0 for a missing one: locks 3
    // and 1 go out as 1 and 3, a single 2 as 2 and 0. `toSorted` makes a copy, so the player's own
    // order of ticking is left alone.
    const [lockAttri1 = 0, lockAttri2 = 0] = this._lockAttr.toSorted((one, other) => one - other);
    return { epid, rebuild_type, oblation_epid, lockAttri1, lockAttri2 };
  }

  _btnEquipmentChangeCallback(): void {
    this._takeOffer();
  }

  _btnEquipmentKeepCallback(): void {
    // The offer stays on the screen until the server agrees; `_onEqReseteRet` then drops it.
    ask(Protocol.C_2_S_REBUILD_EQUIPMENT_RESET, {}, Protocol.S_2_C_REBUILD_EQUIPMENT_RESET_RET);
  }

  // Answers

  private _onRebuildChangeType({ ret }: Answers['S_2_C_REBUILD_EQUIPMENT_CHANGE_TYPE_RET']): void {
    if (ret !== ServerRetEnum.SUCCESS) {
      this._askForSlot();
    }
  }

  private _onRebuildRet(answer: Answers['S_2_C_REBUILD_EQUIPMENT_REBUILD_RET']): void {
    // Cleared on failure as well, since `_rebuildForItem` has already unloaded the oblation by the
    // time an answer comes.
    this._inPutCom1 = null;
    if (answer.ret !== ServerRetEnum.SUCCESS) {
      this._anvil.dim();
      this._showOblation();
      warn('dialog.intensify.error17');
      return;
    }
    const { epcritrate, epbeatbackrate, epdecinjurerate, goldRebuildNum } = answer;
    // Only the offer and the count of gold rebuilds are taken over. This precedes the redraw,
    // where `isRebuilt` decides from the same fields whether an offer is to be shown.
    Object.assign(this._rebuildInfo, {
      epcritrate,
      epbeatbackrate,
      epdecinjurerate,
      goldRebuildNum,
    });
    this._initRebuildPanel();
    this._anvil.strike();
    void AudioMgr.instance.playSfx(SOUND);
    this._tellDetail();
  }

  protected override _onApplied(): void {
    shine(this._anvil.node);
  }

  private _onEqReseteRet({ ret }: Answers['S_2_C_REBUILD_EQUIPMENT_RESET_RET']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      this._dropOffer();
    }
  }
}
