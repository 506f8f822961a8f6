/*
 * Fills an announcement from the static data of the role's current supremacy stage and refreshes
 * the time left once a second. Its buttons close it, one of them going on to the supremacy module.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Picture, RichText, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { describeFunctions } from '../supremacy/describeFunctions';
import { leftTime } from '../supremacy/leftTime';

/** Announces the stage that the whole server has just reached. */
export class SupremacyReadyView extends UIView {
  private _leftTime = ref(Label);
  private _stageName = ref(Label, 'stage/stroke/letters');
  private _foe = ref(Picture, 'foe');
  private _target = ref(RichText);
  private _functions = ref(RichText);

  override start(): void {
    super.start();
    const { curState } = Account.get().role.supremacy;
    const stage = StaticData.instance.supremacy.getItemById(curState);
    // An unknown state leaves the texts untouched and starts no timer.
    if (!stage) {
      return;
    }
    const { conditionDesc } = stage.GlobalRewards[0];
    this._stageName.text = stage.name;
    this._foe.path = `ui/scenes/supremacy/foe/${curState}/armed`;
    // Only a missing description falls back to the standard text here, while the line below
    // replaces an empty one as well.
    this._target.text = conditionDesc ?? getText('world.nocityfeature');
    this._functions.text = describeFunctions(stage) || getText('world.nocityfeature');
    // Shown at once, so that the label need not wait for the first tick of the schedule.
    this._showTime();
    this.schedule(() => this._showTime(), 1);
  }

  /** The rewards wait in the window of the stages. */
  onTakeReward(): void {
    this.onClose();
    UIManager.instance.showMoudle(MOUDLE_TYPE.MODULE_SUPREMACY);
  }

  onClose(): void {
    this.disposeSelf();
  }

  private _showTime(): void {
    this._leftTime.text = leftTime(Account.get().role.supremacy.curState);
  }
}
