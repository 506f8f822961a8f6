/*
 * Supplies three states for the choice, offers each from a certain level on, and shuts the third
 * toggle under purpleGeneralStatus.
 */
import { Account } from '@/cache/account/Account';
import { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { StaticData } from '@/static_data/StaticData';
import { AssistantSetChoice } from './AssistantSetChoice';
import { shut } from './shut';

const { STATE_0, STATE_1, STATE_2 } = ASSISTANT_CHOOSE_STATE;
const SUPER_JARS = 2;

/** Settings for the jars that the assistant breaks. */
export class AssistantSetJar extends AssistantSetChoice {
  protected readonly _states = [STATE_0, STATE_1, STATE_2];

  override onLoad(): void {
    super.onLoad();
    const superJars = this._toggles[SUPER_JARS];
    // Has to follow super.onLoad, which sets the toggles from the settings and would check this
    // one again.
    if (superJars && Account.get().role.purpleGeneralStatus) {
      superJars.setSilently(false);
      shut(superJars);
    }
  }

  protected override _isOffered(index: number): boolean {
    // Rows count from 1: toggle 0 reads row 1. Without a row the toggle is hidden.
    const row = StaticData.instance.hitTankJson.json[index + 1];
    return row !== undefined && Account.get().role.level >= row.beginLv;
  }
}
