/*
 * Holds what the pool panels share: buttons, rules, sample prizes and the answer to a draw.
 * Subclasses supply the single draw, the prices and the wish. A draw goes out through _draw or the
 * window for ten; its answer comes back as an event to appointItemAck, which refreshes the panel
 * and lets chest and keeper react. The draw state lives in the role's appoint data, and init must
 * set the pool before anything reads it.
 */
import { Account } from '@/cache/account/Account';
import { CommonTips } from '@/core/common/CommonTips';
import { groundOf, prizeQuality, RARE } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import type { AppointType } from '@/core/enum/TavernEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, RichText, ref, refs, Sprite } from '@/engine';
import type { Protocol_C2S_APPOINT_ITEM } from '@/network/protocol/ProtocolAppoint';
import { getCostInfo } from '@/static_data/costInfo';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { askForTen } from './askForTen';
import { PoolChest } from './PoolChest';
import { PoolKeeper } from './PoolKeeper';
import { goodsOf } from './prizes';
import { writeChances, writeRules } from './writeRules';

/** Text colour of remaining numbers. */
export const LEFT = 0x00ff6c;

/** Panel of a pool with its prices, prizes and wish. */
export abstract class AppointPanel extends UIItem {
  protected _cost = ref(Label);
  protected _costTen = ref(Label);
  protected _box = ref(Sprite);
  protected _chooseLabel = ref(Label);
  /** Cells with sample prizes. */
  _preRewards = refs(Node);

  private _leftTimes = ref(RichText);
  private _tipsNode = ref(Node);
  private _rules = ref(RichText, 'tipsNode/rules');
  /** Two columns. */
  private _chances = [ref(RichText, 'tipsNode/chances0'), ref(RichText, 'tipsNode/chances1')];
  private _chest = ref(PoolChest, 'chest');
  private _keeper = ref(PoolKeeper, 'keeper');

  /**
   * Set by init. Requests, free draws and the filter on answers all depend on it.
   */
  protected _type!: AppointType;

  /** Called when the rules open, which need the room of a log. */
  onRulesOpened: (() => void) | null = null;

  override init(type: AppointType): void {
    this._type = type;
    this._chest.pool = type;
    this._keeper.pool = type;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_APPIONT_INFO, this.refresh);
    this.on(EventEnum.ON_APPIONT_ITEM, this.appointItemAck);
    // Only the wish is drawn anew here; prices and free draws stay as they are.
    this.on(EventEnum.ON_APPIONT_EXWEAPON_GENERAL_CHANGE, this.showWish);
  }

  override start(): void {
    this.refresh();
  }

  /** The guard of the pool speaks to the player. */
  greet(): void {
    this._keeper.greet();
  }

  // Buttons

  abstract appoint(): void;
  abstract onSupClick(): void;

  appointTen(): void {
    askForTen(this._type, () => {
      // Tested when the player has agreed, not before, since another draw may have begun in the
      // meantime.
      if (this._isReady()) {
        UIManager.instance.open(ViewModule.APPOINT_TEN, this._type);
      }
    });
  }

  onNoticeClick(): void {
    this._rules.text = writeRules(this._type);
    const lines = writeChances(this._type);
    for (const [column, text] of this._chances.entries()) {
      text.text = lines.filter((_, index) => index % 2 === column).join('\n');
    }
    this._tipsNode.active = !this._tipsNode.active;
    // The same button closes the rules, and then the log need not make room.
    if (this._tipsNode.active) {
      this.onRulesOpened?.();
    }
  }

  closeRules(): void {
    this._tipsNode.active = false;
  }

  protected _draw(): void {
    if (this._isReady()) {
      // The 0 marks a single draw and returns as is_auto in the answer; AppointTen sends 1.
      Account.get().role.appoint.appointItemReq(this._type, 0);
    }
  }

  /** There is one draw at a time. */
  private _isReady(): boolean {
    const { isDrawing } = Account.get().role.appoint;
    // Warns as well as answering, so callers need no message of their own.
    if (isDrawing) {
      warn('appoint.waiting');
    }
    return !isDrawing;
  }

  protected get _free(): number {
    return Account.get().role.appoint.leftFreeNum(this._type);
  }

  // Display

  refresh(): void {
    // The count is shown as 0 if it should be negative.
    const free = Math.max(0, this._free);
    this._leftTimes.text = getText('appiont.new.text4') + StringUtil.rich(free, LEFT);
    this.showPrices();
    this.showWish();
  }

  protected abstract showPrices(): void;
  protected abstract showWish(): void;

  /** A draw that nobody remembers may have come from any pool. */
  appointItemAck(request: Protocol_C2S_APPOINT_ITEM | null): void {
    // Answers for other pools are left to their own panels. A null request passes, but then only
    // the refresh below takes place.
    if (request && request.cost_type !== this._type) {
      return;
    }
    this.refresh();
    const { items } = Account.get().role.appoint;
    // The chest opens for single draws only, because ten draws have a chest in their own window.
    if (request?.is_auto === 0 && items.length > 0) {
      this._chest.open(items[0]);
    }
    // One rare prize is enough, in single draws and in tens alike.
    if (request && items.some((record) => prizeQuality(goodsOf(record)) >= RARE)) {
      this._keeper.rejoice();
    }
  }

  /** Shows a sample prize; a tap shows its description. */
  protected _preview(index: number, type: number, ident: number): void {
    const node = this._preRewards[index];
    const goods = getCostInfo(type, ident);
    const icon = node.find('icon')?.getComponent(Sprite);
    const ground = node.find('quality')?.getComponent(KitSprite);
    if (icon && ground) {
      showAsyncImage(icon, goods.icon);
      ground.part = groundOf(goods);
    }
    // An existing component is reused, so showing another prize in the same cell does not add a
    // second one.
    const tips = node.getComponent(CommonTips) ?? node.addComponent(CommonTips);
    // Both are functions, so the description is looked up when it is asked for, not when the cell
    // is filled.
    tips.pfbFun = () => StaticDataUtil.getTipsPfb(type, ident);
    tips.paramFun = () => [type, ident, 0];
  }
}
