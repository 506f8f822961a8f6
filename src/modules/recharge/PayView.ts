/*
 * Shows the player's VIP progress in the upper part and, below it, the privileges and the gift of
 * one level that can be paged through. Account data enters through _initInfo, at the start and on
 * each account update, and ends in _loadVipInfo, which the page buttons call too. That method
 * rebuilds the lists only for a new level and passes on to _loadShopGiftInfo for the state of the
 * gift. A purchase goes out from _buyGift, and its answer updates the bits of bought gifts that
 * both parts of the display read.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { fillInTurns } from '@/core/common/fillInTurns';
import { RewardItemView } from '@/core/common/RewardItemView';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import {
  addCopy,
  Button,
  Label,
  Layout,
  Node,
  ProgressBar,
  prefabRef,
  RichText,
  ref,
  withCommas,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import type { VipPrivilegeRow } from '@/static_data/VipConfig';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { PayViewItemView } from './PayViewItemView';

/** Largest number of visible privileges. */
const IN_VIEW = 10;

/** The player's VIP level and the way to the next, and what each level brings. */
export class PayView extends UIView {
  /** A privilege, and a reward of a gift. */
  _prefabItem = prefabRef();
  _prefabRewardItem = prefabRef();

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _lblCurVip = ref(Label);
  private _lblNextVip = ref(RichText);
  private _progressBarNextLvl = ref(ProgressBar);
  private _lblPaid = ref(Label, 'frame/lab_pay_info');
  private _full = ref(Node, 'frame/full');
  private _btnPre = ref(Node);
  private _btnNext = ref(Node);

  private _lblVipRight = ref(Label);
  private _svContent = ref(Node, 'frame/svPrivileges/view/content');

  private _lblGiftTitle = ref(Label);
  private _rewardRoot = ref(Node, 'frame/gift/svRewards/view/content');
  private _buyNode = ref(Node);
  private _originalCost = ref(Label, 'frame/gift/buyNode/node_original_cost/original_cost');
  private _originalCostRow = ref(Layout, 'frame/gift/buyNode/node_original_cost');
  private _nowCost = ref(Label, 'frame/gift/buyNode/node_now_cost/now_cost');
  private _btnBuyGift = ref(Button);
  private _buyed = ref(Node);
  private _noGift = ref(Node, 'frame/noGift');

  /** The player's level, and the one whose privileges and gift are shown. */
  private _ownLevel = 0;
  /**
   * Starts equal to _ownLevel, so the first _initInfo moves the display to the player's real
   * level.
   */
  private _level = 0;
  /** The level whose privileges and rewards are listed already. */
  private _listed = -1;
  /** Bit n is set once the gift of level n has been bought. */
  private _boughtGifts = 0;

  override onLoad(): void {
    super.onLoad();
    this._head.initData(() => this.disposeSelf(), [REWARD_GOODS_TYPE.GOLD]);
  }

  override start(): void {
    super.start();
    // Both listeners are in place before the request at the end goes out, so nothing that it
    // brings about is missed.
    this.hear(Protocol.S_2_C_BUY_VIP_REWARD_GIFT, this._onBuyVipRewardGift);
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this._accountInfoUpdate);
    this._initInfo();
    Connection.get().send(Protocol.C_2_S_USE_CASH_GIFT);
  }

  // Buttons

  _goToPay(): void {
    Account.get().role.pay.goToPay();
  }

  /**
   * There is no check of the range here or in _nextPage: _loadVipInfo hides the button at either
   * end, which keeps the level between 0 and MAX_VIP_LEVEL.
   */
  _previousPage(): void {
    this._level--;
    this._loadVipInfo();
  }

  _nextPage(): void {
    this._level++;
    this._loadVipInfo();
  }

  _buyGift(): void {
    if (this._isBought) {
      return;
    }
    // Kept for the callback, because _level may have changed by the time the player confirms.
    const level = this._level;
    const price = Number(StaticData.instance.vipShopGift.getItemById(level)?.nowCost);
    if (price > Account.get().role.gold) {
      warn('vippay.text04');
      return;
    }
    const question = markedText('discountshop.text05', price);
    MessageBox.Show(question, '', () => {
      ask(
        Protocol.C_2_S_BUY_VIP_REWAES_GIFT,
        { vipLevel: level },
        Protocol.S_2_C_BUY_VIP_REWARD_GIFT,
      );
    });
  }

  // The player's level

  _initInfo(): void {
    const { vipLevel, payAllGold, vipBuyGiftInfo } = Account.get().role;
    // Who looks at another level stays there, whatever he has paid for meanwhile.
    if (this._level === this._ownLevel) {
      // With own level 3 and level 3 on display, a rise to 4 moves the display to 4. With level 6
      // on display it stays at 6. The comparison needs the old _ownLevel, so that is overwritten
      // only afterwards.
      this._level = vipLevel;
    }
    this._ownLevel = vipLevel;
    this._boughtGifts = vipBuyGiftInfo;
    this._lblCurVip.text = vipLevel;

    const isTop = vipLevel >= CommonConfig.MAX_VIP_LEVEL;
    // Below the top the next level's row tells how much is needed. At the top there is no next
    // level, so the own row supplies the amount and the bar is simply full.
    const row = StaticData.instance.vipConfig.getVipConfigByLvl(isTop ? vipLevel : vipLevel + 1);
    const needed = row?.pay ?? 0;
    // The total paid is measured against the whole amount of the next level, not from the current
    // level on: 300 of 1000 gives 0.3.
    this._progressBarNextLvl.progress = isTop ? 1 : payAllGold / needed;
    this._lblPaid.text = outOf(payAllGold, needed);
    this._full.active = isTop;
    this._lblNextVip.text = isTop
      ? getText('vippay.maxlevel')
      : describeNextLevel(vipLevel + 1, needed - payAllGold);
    this._loadVipInfo();
  }

  // The level that is shown

  private get _isBought(): boolean {
    // For bits 1010 the gifts of levels 1 and 3 are bought: at level 3, 1 << 3 is 8, and 10 & 8 is
    // not 0.
    return (this._boughtGifts & (1 << this._level)) !== 0;
  }

  _loadVipInfo(): void {
    const row = StaticData.instance.vipConfig.getVipConfigByLvl(this._level);
    this._btnPre.active = this._level > 0;
    this._btnNext.active = this._level < CommonConfig.MAX_VIP_LEVEL;
    // Account updates come here as well, and without this check each would rebuild both lists.
    // Because _listed starts at -1, level 0 is listed too.
    if (this._listed !== this._level) {
      this._listed = this._level;
      this._listPrivileges(row?.Item ?? []);
      this._listRewards();
    }
    this._lblVipRight.text = getText('athletics.instruction.text42', this._level, row?.pay ?? 0);
    this._lblGiftTitle.text = getText('athletics.instruction.text43', this._level);
    this._loadShopGiftInfo();
  }

  private _listPrivileges(privileges: readonly VipPrivilegeRow[]): void {
    this._svContent.destroyChildren();
    fillInTurns(this, privileges, IN_VIEW, (privilege) => {
      addCopy(this._svContent, this._prefabItem, PayViewItemView).init(privilege);
    });
  }

  private _listRewards(): void {
    const { vipShopGift, equipment } = StaticData.instance;
    // The gift's first reward is the id of a chest in the equipment table, and the chest's own
    // rewards are what gets listed. A level without a gift ends up with an empty list.
    const chest = vipShopGift.getItemById(this._level)?.Reward[0].value ?? 0;
    this._rewardRoot.destroyChildren();
    for (const reward of equipment.getItemById(chest)?.Reward ?? []) {
      addCopy(this._rewardRoot, this._prefabRewardItem, RewardItemView).init(reward);
    }
  }

  _loadShopGiftInfo(): void {
    // Level 0 has no gift. Exactly one of _noGift, _buyNode and _buyed is active after the
    // following lines.
    const hasGift = this._level > 0;
    this._lblGiftTitle.node.active = hasGift;
    this._noGift.active = !hasGift;
    this._buyNode.active = hasGift && !this._isBought;
    this._buyed.active = hasGift && this._isBought;
    const gift = hasGift ? StaticData.instance.vipShopGift.getItemById(this._level) : null;
    if (!gift) {
      return;
    }
    this._originalCost.text = gift.originalCost;
    // The width of the cost has just changed with its text, so the row is laid out again.
    this._originalCostRow.updateLayout();
    this._nowCost.text = gift.nowCost;
    // Gifts of higher levels can be looked at but not bought: at own level 4 the button for level
    // 5 is disabled.
    this._btnBuyGift.interactable = this._level <= Account.get().role.vipLevel;
  }

  // Messages and events

  _onBuyVipRewardGift({ rewardInfo }: Answers['S_2_C_BUY_VIP_REWARD_GIFT']): void {
    // The player may have gone on to another level.
    const newGift = rewardInfo & ~this._boughtGifts;
    // Replaced only after the new bits have been taken out. From 0110 to 1110 the new part is
    // 1000.
    this._boughtGifts = rewardInfo;
    // An answer without a new bit, such as a repeated one, gives no notice.
    if (!newGift) {
      return;
    }
    const { vipShopGift, equipment } = StaticData.instance;
    // Turns the bit back into its level: for 1000, which is 8, clz32 gives 28 and 31 - 28 = 3.
    // With several new bits the highest one is named.
    const chest = vipShopGift.getItemById(31 - Math.clz32(newGift))?.Reward[0].value ?? 0;
    const name = equipment.getItemById(chest)?.name ?? '';
    const notice = `${getText('vippay.text02')}${getText('vippay.text03')}${name}*1`;
    informOf(notice);
    // Only the gift's state has changed, so the lists stay as they are.
    this._loadShopGiftInfo();
  }

  _accountInfoUpdate(): void {
    this._initInfo();
  }
}

/** Text with markup for the gold missing for the next level. */
function describeNextLevel(level: number, missing: number): string {
  return [
    `<color=#ffffff>${getText('vippay.repay')}</color>`,
    `<color=#fcff00>${withCommas(missing)}${getText('vippay.gold')}</color>`,
    `<color=#ffffff>${getText('vippay.upgradeto')}</color>`,
    `<color=#f1be36> VIP${level}</color>`,
  ].join('');
}
