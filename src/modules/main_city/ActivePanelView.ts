/*
 * Wires a board of buttons to the modules they open and marks those with something new. start does
 * the wiring, then sets the marks: the mail's at once from the role, the sign button's when the
 * server reports a check-in as needed. Each click disposes of the board before the next screen
 * opens.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { showModule } from '@/core/common/showModule';
import { View } from '@/core/common/View';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Node, ref, WrapMode } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const ACTIVITY_LEVEL = 22;

/** The tabs that the buttons open; the mail has a screen of its own. */
const MODULES: Readonly<Record<string, MOUDLE_TYPE>> = {
  sign_btn: MOUDLE_TYPE.MODULE_VITALITY,
  rank_btn: MOUDLE_TYPE.MODULE_RANK,
  achievement_btn: MOUDLE_TYPE.MOUDLE_ACHIEVEMENT,
  active_btn: MOUDLE_TYPE.MODULE_ACTIVITY,
};

/** A small board of shortcuts to what changes every day. */
export class ActivePanelView extends View {
  private _btnList = ref(Node, 'panel/btn_list');

  override start(): void {
    super.start();
    for (const button of this._btnList.getComponentsInChildren(Button)) {
      this._wire(button, MODULES[button.node.name]);
    }
    const { level, mail } = Account.get().role;
    this.hear(Protocol.S_2_C_VITALITY_INFO, ({ needCheckin }) => {
      if (needCheckin === 1) {
        this._mark('sign_btn');
      }
    });
    this.watch(Protocol.C_2_S_VITALITY_LOAD);
    if (mail.isHasNewMail) {
      this._mark('mail_btn');
    }
    // Shown from level 22 on, that level included; the level is read once, at the start.
    const activity = this._btnList.find('active_btn');
    if (activity) {
      activity.active = level >= ACTIVITY_LEVEL;
    }
  }

  /**
   * A button whose name is not in MODULES has no type and opens the mailbox. A type of 0 would go
   * the same way.
   */
  private _wire(button: Button, type: MOUDLE_TYPE | undefined): void {
    button.node.on('click', () => {
      this.disposeSelf();
      if (type) {
        showModule(type);
      } else {
        UIManager.instance.open(ViewModule.ALL_MAIL_VIEW);
      }
    });
  }

  private _mark(name: string): void {
    const button = this._btnList.find(name);
    const point = button?.find('red_point');
    // An active point means the mark is already there; without this a repeated message would add
    // another looping effect each time.
    if (!point || point.active) {
      return;
    }
    point.active = true;
    const effect = new SingleEffectNode();
    effect.scale = 0.6;
    button?.addChild(effect);
    effect.load(`${VexaPath.EFFECT}ui/new_mail`, true, WrapMode.Loop, false);
  }
}
