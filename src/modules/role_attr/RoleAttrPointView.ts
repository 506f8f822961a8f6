/*
 * Draws one page of the lord's skills at a time and sends the request that resets the kind on that
 * page. The chosen kind in `_curSkillType` is the state that the view itself holds; points and the
 * two lock flags are read from `Account` whenever they are drawn. `init` merely stores a kind,
 * while `start`, a tab change and UPDATE_MASTER_ALL_INFO lead to `_redraw`, which leaves the page
 * alone until `masterInfo` exists.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Button, Label, Node, ProgressBar, RichText, ref, refs } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_RESET } from '@/rules/lordSkills';
import { StaticData } from '@/static_data/StaticData';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { RoleAttrPointItem } from './RoleAttrPointItem';

const { ATTACK, ECONOMY, COMMON, STRATEGY } = MajestySkillTypeEnum;
/** Number of points that completes a child skill. */
const CHILD_POINTS = 25;
/** Distance of the lord's levels at which strategies open. */
const STRATEGY_STEP = 50;

/** Notes below the skills of a kind, as keys of texts. */
const NOTES: Partial<Record<MajestySkillTypeEnum, readonly string[]>> = {
  [ATTACK]: ['master.system.text29'],
  [ECONOMY]: ['bug.other11'],
  [COMMON]: ['master.system.text24', 'bug.other12'],
  [STRATEGY]: ['master.system.text24'],
};

/** Page of the lord's skills: four of them, and the remaining points of their kind. */
export class RoleAttrPointView extends View {
  /**
   * The position in this list decides which skill an item shows: index 0 becomes id 1. Reordering
   * the items therefore swaps skills.
   */
  _items = refs(RoleAttrPointItem);

  private _title = ref(Label, 'container/title');
  private _leftPoint = ref(RichText, 'container/left_point');
  private _spent = ref(ProgressBar, 'container/spent');
  private _desc = ref(Label, 'container/desc');
  private _resetBtn = ref(Button);
  private _tipBtn = ref(Node);
  private _friendLock = ref(Node);
  private _childLock = ref(Node);

  private _curSkillType = ATTACK;

  /**
   * A call without an argument keeps the current kind, which is ATTACK at first.
   */
  override init(skillType?: MajestySkillTypeEnum): void {
    this._curSkillType = skillType ?? this._curSkillType;
  }

  override start(): void {
    // The listener is set before the watch begins, so an update that follows at once is still
    // drawn.
    this.on(EventEnum.UPDATE_MASTER_ALL_INFO, this._redraw);
    this.watch(Protocol.C_2_S_MASTER_LOAD_ALL_INFO);
    this._redraw();
  }

  /** Shows the page of the selected tab; all tabs of the skills share this panel. */
  override onTabShown(menuId: number): void {
    const tabs = StaticData.instance.mainCityDialogConfig.getMenuGroup(
      MOUDLE_TYPE.MOUDLE_MASTER_ATTACK,
    )?.menuIdList;
    // A missing menu group and an unknown menu both end as -1 and change nothing. Otherwise the
    // position plus one is used as the kind, so the third tab opens kind 3, and the menu list must
    // keep the order of the enum's values.
    const page = tabs?.indexOf(menuId) ?? -1;
    if (page >= 0) {
      this._onBtnClick(page + 1);
    }
  }

  _onBtnClick(skillType: MajestySkillTypeEnum): void {
    this._curSkillType = skillType;
    this._redraw();
  }

  // Buttons

  onTip(): void {
    const { level } = Account.get().role.master;
    // Rounds down to a multiple of 50 and goes one step up: level 120 gives 120 - 20 + 50 = 150. A
    // level that is itself a multiple moves on to the next one, so 150 gives 200.
    const next = level - (level % STRATEGY_STEP) + STRATEGY_STEP;
    inform('master.system.text26', next);
  }

  onLockFriend(): void {
    const { master } = Account.get().role;
    // The flag lives on the cached `master`, not in this view, and goes to the server with the
    // next reset. No points change, so redrawing the locks is enough.
    master.isLockFriend = !master.isLockFriend;
    this._showLocks();
  }

  onLockChildren(): void {
    const { master } = Account.get().role;
    master.isLockChildren = !master.isLockChildren;
    this._showLocks();
  }

  onResetBtn(): void {
    // Gold equal to the price is enough to go on.
    if (Account.get().role.gold < PRICE_OF_RESET) {
      warn('rider.label.goldNotEnough');
      return;
    }
    // The kind is fixed before the question opens, so the reset applies to the kind named in the
    // text even if the page changes meanwhile.
    const type = this._curSkillType;
    const name = StaticData.instance.majestySkill.getSkillTypeName(type);
    MessageBox.Show(getText('master.system.text4', PRICE_OF_RESET, name), '', () => reset(type));
  }

  // Display

  private _redraw(): void {
    const { master } = Account.get().role;
    const { masterInfo } = master;
    const type = this._curSkillType;
    if (!masterInfo) {
      return;
    }
    const left = master.getPoints(type);
    this._title.text = StaticData.instance.majestySkill.getSkillTypeName(type);
    this._leftPoint.text = getText('master.system.text3', left);
    this._tipBtn.active = type === STRATEGY;

    let total = 0;
    this._items.forEach((item, index) => {
      // Each page reuses the same items, so an item gets its data and its skill first, and its
      // points are added to the total after that.
      item.masterInfo = masterInfo;
      item.leftPoint = left;
      item.setTypeAndId(type, index + 1);
      total += item.curPoint;
    });
    // The bar shows the spent share: 30 spent and 20 left give 0.6. The lower limit of 1 turns 0 /
    // 0 into 0 / 1 when there are no points at all.
    this._spent.progress = total / Math.max(1, total + left);
    this._resetBtn.interactable = total !== 0;
    CCUtil.btnName(this._resetBtn, getText('master.system.text2', total));

    // A kind without notes gets an empty text, which also clears the notes of the previous page.
    this._desc.text = (NOTES[type] ?? []).map((key) => getText(key)).join('\n');
    this._showLocks();
  }

  private _showLocks(): void {
    const { isLockFriend, isLockChildren } = Account.get().role.master;
    showLock(this._friendLock, this._curSkillType, isLockFriend);
    showLock(this._childLock, this._curSkillType, isLockChildren);
  }
}

/** Shows the lock of a skill; only common skills can be kept in a reset. */
function showLock(lock: Node, type: MajestySkillTypeEnum, isLocked: boolean): void {
  const flag = lock.find('flag');
  lock.active = type === COMMON;
  if (flag) {
    flag.active = isLocked;
  }
}

function reset(type: MajestySkillTypeEnum): void {
  const { master } = Account.get().role;
  const isCommon = type === COMMON;
  // This notice does not hold up the reset; the request below goes out either way.
  if (isCommon && master.getSpentPoints(EFFECT_TYPE.CHILD) === CHILD_POINTS) {
    inform('bug.other14');
  }
  // The locks travel as 1 or 0, and as 0 for kinds other than COMMON even while the flags on
  // `master` are set. Nothing is redrawn here; the page follows UPDATE_MASTER_ALL_INFO.
  ask(
    Protocol.C_2_S_MASTER_RESET_SKILL,
    {
      skill_type: type,
      lock_friend: Number(isCommon && master.isLockFriend),
      lock_child: Number(isCommon && master.isLockChildren),
    },
    Protocol.S_2_C_MASTER_RESET_SKILL,
  );
}
