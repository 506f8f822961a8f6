/*
 * Asks one question about the binding of an item and sends the answer to the server. The lock
 * state picks the first panel, and the panel now shown decides what the sure button does. Agreeing
 * to bind leads to an explanation first; the other panels send their request at once. The view
 * stays open after sending and closes when a reply names its item, or when the player dismisses
 * it.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EQUIPMENT_BIND_TYPE as BIND_TYPE } from '@/core/enum/ItemEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Toggle } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { UNLOCK_SECONDS } from '@/rules/items';
import { getText } from '@/utils/getText';

/** Kind of the question. */
enum PANEL_TYPE {
  LOCK = 0,
  CANCEL = 1,
  UNLOCK = 2,
  NORMAL_TIP = 3,
  ADVANCE_TIP = 4,
}

/**
 * A free item starts with the offer to bind, a bound one with the release, and one whose release
 * is running with calling that off.
 */
const FIRST_PANELS: Readonly<Record<EQUIPMENT_LOCK_TYPE, PANEL_TYPE>> = {
  [EQUIPMENT_LOCK_TYPE.UNLOCK]: PANEL_TYPE.LOCK,
  [EQUIPMENT_LOCK_TYPE.NORMAL]: PANEL_TYPE.UNLOCK,
  [EQUIPMENT_LOCK_TYPE.ADVANCE]: PANEL_TYPE.UNLOCK,
  [EQUIPMENT_LOCK_TYPE.LOCKING]: PANEL_TYPE.CANCEL,
};

/** The kinds of binding that panels explain. */
const KINDS: Partial<Record<PANEL_TYPE, BIND_TYPE>> = {
  [PANEL_TYPE.NORMAL_TIP]: BIND_TYPE.NORMAL,
  [PANEL_TYPE.ADVANCE_TIP]: BIND_TYPE.ADVANCE,
};

/** An item and its present state. */
export interface BoundItem {
  equip_id: number;
  lock_type: EQUIPMENT_LOCK_TYPE;
}

/**
 * Binds an item to the player, in one of two ways, or lets it go again. Before it is bound, the way that he has chosen
 * is explained: it takes its time to undo.
 */
export class GeneralLockPopView extends UIView {
  private _bgNode = ref(Node, 'spMask');
  private _lockNode = ref(Node, 'lockNode/nodeLock');
  private _highNode = ref(Toggle, 'lockNode/nodeLock/toggleContainer/togAdvanced');
  private _unlockingNode = ref(Node, 'lockNode/nodeCancel');
  private _unlockNode = ref(Node, 'lockNode/nodeUnlock');
  private _normalTipNode = ref(Label, 'lockNode/nodeNormalTip');
  private _btnSure = ref(Node, 'lockNode/btnSure');
  private _btnCancel = ref(Node, 'lockNode/btnCancel');

  private _equipId = 0;
  private _panel = PANEL_TYPE.LOCK;

  override init({ equip_id, lock_type }: BoundItem): void {
    this._equipId = equip_id;
    this._show(FIRST_PANELS[lock_type]);
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_EQUIP_BIND, this._onBound);
    this._bgNode.on('touch-end', this.disposeSelf, this);
    this._btnCancel.on('click', this.disposeSelf, this);
    this._btnSure.on('click', this._onSure, this);
  }

  private _show(panel: PANEL_TYPE): void {
    this._panel = panel;
    this._lockNode.active = panel === PANEL_TYPE.LOCK;
    this._unlockingNode.active = panel === PANEL_TYPE.CANCEL;
    this._unlockNode.active = panel === PANEL_TYPE.UNLOCK;
    // Only the two explaining panels have a kind; for the others the text is hidden.
    const kind = KINDS[panel];
    this._normalTipNode.node.active = kind !== undefined;
    if (kind) {
      // Seconds are divided by the length of a day: 259200 over 86400 would read 3.
      this._normalTipNode.text = getText('equip.bind.tip', UNLOCK_SECONDS[kind] / CommonConfig.DAY);
    }
  }

  private _onSure(): void {
    // Nothing is sent yet. The next press of the same button meets the explaining panel and sends
    // its kind.
    if (this._panel === PANEL_TYPE.LOCK) {
      this._show(this._highNode.isChecked ? PANEL_TYPE.ADVANCE_TIP : PANEL_TYPE.NORMAL_TIP);
    } else if (this._panel === PANEL_TYPE.CANCEL) {
      // Binds it again. A further "none" might let it go at once.
      const { allEquipList } = Account.get().role.equipment;
      // Restores the kind that is being left; normal binding stands in if the item or that kind is
      // not found.
      this._ask(allEquipList.get(this._equipId)?.leavingBind ?? BIND_TYPE.NORMAL);
    } else {
      // The release panel has no entry in KINDS and so sends NONE.
      this._ask(KINDS[this._panel] ?? BIND_TYPE.NONE);
    }
  }

  private _ask(bind_type: BIND_TYPE): void {
    ask(Protocol.C_2_S_EQUIP_BIND, { eqid: this._equipId, bind_type }, Protocol.S_2_C_EQUIP_BIND);
  }

  private _onBound({ eqid }: Answers['S_2_C_EQUIP_BIND']): void {
    // Replies about other items leave the view open.
    if (eqid === this._equipId) {
      this.disposeSelf();
    }
  }
}
