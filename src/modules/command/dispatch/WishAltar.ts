/*
 * Draws the wish kept in the account's command data and sends the player's choice of another. A
 * tap on a slot changes nothing on the altar by itself: it asks the server, whose answer folds the
 * list away, while COMMAND_DISPATCH_INFO_EVENT makes `_updatePrayReward` read the stored wish
 * again. `_wish` remembers the wish last drawn, so that an event which leaves it as it was does
 * not replay the smoke.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { MATERIAL_TYPE } from '@/core/enum/CommandEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ease, Label, Node, Picture, ref, stopTweens, tween } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { MATERIAL_IDS } from '@/rules/dispatch';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { refusedByTasks } from './refusedByTasks';

const PICTURES = 'ui/scenes/dispatch/wish/';
const OPEN_TIME = 0.1;
/** The old wish goes up in smoke; the new one comes out of the censer. */
const GO = { seconds: 0.2, up: 40 } as const;
const COME = { seconds: 0.3, from: -150, scale: 0.3 } as const;

/** The altar whose smoke carries a wish upwards: what generals shall find besides. */
export class WishAltar extends UIItem {
  private _curSp = ref(Picture, 'float/curSp');
  private _lb = ref(Label, 'plate/lb');
  private _laySp = ref(Node, 'laySp');
  private _lay = ref(Node, 'laySp/lay');

  /**
   * The wish whose picture is shown or on its way, 0 for none. It agrees with the `any` picture
   * set in `onLoad`, so opening without a wish plays no animation.
   */
  private _wish = 0;

  override onLoad(): void {
    super.onLoad();
    this._laySp.scaleY = 0;
    this._curSp.path = `${PICTURES}any`;
    this.on(EventEnum.COMMAND_DISPATCH_INFO_EVENT, this._updatePrayReward);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, () => this._fold(0));
    this._updatePrayReward();
  }

  private _updatePrayReward(): void {
    const { dispatchSkillReward: wish } = Account.get().role.command;
    const { material } = StaticData.instance;
    this._lb.text = wish ? material.getMaterialNameById(wish) : getText('rich.house.random');
    for (const [index, slot] of this._lay.children.entries()) {
      const label = slot.getComponentInChildren(Label);
      if (label) {
        // Runs on each update, even for an unchanged wish. Slots past the end of MATERIAL_IDS
        // yield 0 and are gold while there is no wish.
        label.node.color = wishOf(index) === wish ? INK.gold : INK.cream;
      }
    }
    if (wish !== this._wish) {
      this._wish = wish;
      this._change(`${PICTURES}${wish || 'any'}`);
    }
  }

  private _change(path: string): void {
    const { node } = this._curSp;
    // A change that comes during an earlier one takes over from wherever the picture is; otherwise
    // two tweens would pull at the same node.
    stopTweens(node);
    tween(node)
      .to(GO.seconds, { y: GO.up, opacity: 0 })
      .call(() => {
        // The picture is swapped here because the node is fully transparent at this moment, which
        // also hides its jump down to the censer.
        this._curSp.path = path;
        Object.assign(node, { y: COME.from, scale: COME.scale });
      })
      .to(COME.seconds, { y: 0, scale: 1, opacity: 255 }, ease.sineOut)
      .start();
  }

  // The choice

  /** Opens or closes the list; taps during its animation are ignored. */
  _prayBtnClickEvent(): void {
    const { scaleY } = this._laySp;
    if (scaleY === 0 || scaleY === 1) {
      this._fold(1 - scaleY);
    }
  }

  private _fold(scaleY: number): void {
    stopTweens(this._laySp);
    tween(this._laySp).to(OPEN_TIME, { scaleY }).start();
  }

  _prayMaterialClickEvent(_event: unknown, slot: string): void {
    const itemId = wishOf(Number(slot));
    // The current wish needs no request, so this tap just closes the list.
    if (itemId === this._wish) {
      this._prayBtnClickEvent();
      return;
    }
    // A slot without a material goes out as CANCEL with item 0; the others go out as SKILL with
    // their id.
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH,
      { wishType: itemId ? MATERIAL_TYPE.SKILL : MATERIAL_TYPE.CANCEL, itemId },
      Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH,
      refusedByTasks,
    );
  }
}

/** The last place of the list stands for no wish. */
const wishOf = (slot: number): number => MATERIAL_IDS[slot] ?? 0;
