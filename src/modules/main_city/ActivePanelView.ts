import { Account } from '@/cache/Account';
import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { View } from '@/core/common/View';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, ref, WrapMode } from '@/engine';
import { features } from './features';
import { showModule } from './showModule';

const ACTIVITY_LEVEL = 22;

const ACTIONS: Readonly<Record<string, () => void>> = {
  sign_btn: () => showModule(MOUDLE_TYPE.MODULE_VITALITY),
  rank_btn: () => showModule(MOUDLE_TYPE.MODULE_RANK),
  achievement_btn: () => showModule(MOUDLE_TYPE.MOUDLE_ACHIEVEMENT),
  mail_btn: () => UIManager.instance.open(ViewModule.ALL_MAIL_VIEW),
  active_btn: () => showModule(MOUDLE_TYPE.MODULE_ACTIVITY),
};

/** A small board of shortcuts to what changes every day. */
export class ActivePanelView extends View {
  private _btnList = ref(Node, 'panel/btn_list');

  override start(): void {
    super.start();
    for (const button of this._btnList.children) {
      button.on('click', () => {
        this.disposeSelf();
        ACTIONS[button.name]?.();
      });
    }
    const { vitailtyInfo, level } = Account.get().role;
    if (needsCheckIn(vitailtyInfo)) {
      this._mark('sign_btn');
    }
    if (features().mail.isHasNewMail) {
      this._mark('mail_btn');
    }
    const activity = this._btnList.find('active_btn');
    if (activity) {
      activity.active = level >= ACTIVITY_LEVEL;
    }
  }

  private _mark(name: string): void {
    const effect = new SingleEffectNode();
    effect.scale = 0.6;
    this._btnList.find(name)?.addChild(effect);
    effect.load(`${VexaPath.EFFECT}ui/new_mail`, true, WrapMode.Loop, false);
  }
}

function needsCheckIn(vitality: object | null): boolean {
  return vitality !== null && 'needCheckin' in vitality && vitality.needCheckin === 1;
}
