/*
 * Shows a general's force and turns taps into actions: a look at a skill, a change of force, a
 * dismissal or the way to the mansion. show must come first, since it stores the general and the
 * force on which the other handlers rely; before that, taps on skills, change and leave do
 * nothing.
 */
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, refs, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import type { GeneralData } from '@/static_data/GeneralData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { refusedByForces } from './army/forceWishes';
import { offerForces, openMansion } from './offerForces';
import { showSkill } from './showSkill';

/** The elite force that a general commands, with its skills and the ways to another one. */
export class CommandedForce extends UIItem {
  /** Frames by skill slot. */
  _skillFrames = refs(Node);

  private _icon = ref(Sprite, 'spIcon');
  private _name = ref(Label, 'lbName');

  private _general: GeneralData | null = null;
  private _force: CommandSoldierData | null = null;

  show(general: GeneralData, force: CommandSoldierData): void {
    this._general = general;
    this._force = force;
    this._name.text = force.name;
    showAsyncImage(this._icon, force.soliderIcon);
    for (const skill of force.skillsArray) {
      // The frame is picked by the skill's pos, not by its place in the array, so _skillFrames
      // needs a node for each pos that occurs. A frame without a skill keeps its former look.
      showSkill(this._skillFrames[skill.pos], skill);
    }
  }

  onSkill(_event: unknown, slot: string): void {
    // The slot comes as text and pos is a number: '2' must become 2 before the strict comparison
    // can match.
    const skill = this._force?.skillsArray.find(({ pos }) => pos === Number(slot));
    if (skill) {
      UIManager.instance.open(ViewModule.COMMAND_CUR_SKILL_VIEW, skill, skill.next);
    }
  }

  onChange(): void {
    if (this._general) {
      offerForces(this._general);
    }
  }

  onLeave(): void {
    if (this._general) {
      // The request names only the general. The stored general and force stay as they are until
      // show is called again.
      const { id: general_id } = this._general;
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN,
        { general_id },
        Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN,
        refusedByForces,
      );
    }
  }

  onGo(): void {
    openMansion();
  }
}
