/*
 * Lists the steps of one of a weapon's two skill tracks and lets the player switch the reached
 * skill on or off. init must come before start, which reads the weapon and the track. A tap only
 * sends the wish; the marks change when the server's answer has been written into the weapon.
 */
import { UIView } from '@/core/common/UIView';
import { addCopy, Node, prefabRef, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { GeneralWeaponSkillItem } from './GeneralWeaponSkillItem';
import { switchWeaponSkill } from './switchWeaponSkill';

/** Steps of an exclusive weapon's skill, with the switch of the reached one. */
export class GeneralWeaponSkillPopView extends UIView {
  _itemPrefab = prefabRef();

  private _icon = ref(Sprite, 'panel/skillIcon/icon');
  private _switch = ref(Node, 'panel/switch');
  private _on = ref(Node, 'panel/switch/on');
  private _off = ref(Node, 'panel/switch/off');
  private _inactive = ref(Node, 'panel/inactive');
  private _list = ref(Node, 'panel/steps/view/content');

  private _weapon!: ExclusiveWeaponData;
  private _track: 1 | 2 = 1;

  override init(weapon: ExclusiveWeaponData, track: number): void {
    this._weapon = weapon;
    // Whatever is not 2 becomes track 1, so the property names built from the track always exist.
    this._track = track === 2 ? 2 : 1;
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON, this._onSkills);
    const steps = this._weapon[`skillArr${this._track}`];
    // Before a step is reached, the first step lends its icon; a track without steps has none to
    // lend.
    const shown = this._weapon.getCurrentSkillData(this._track) ?? steps[0];
    showAsyncImage(this._icon, picturePath(shown?.skillIcon));
    for (const step of steps) {
      addCopy(this._list, this._itemPrefab, GeneralWeaponSkillItem).setData(step, this._weapon);
    }
    this._showSwitch();
  }

  onSwitch(): void {
    switchWeaponSkill(this._weapon, this._track, !this._isOn);
  }

  private get _isOn(): boolean {
    return this._weapon[`skillStat${this._track}`] > 0;
  }

  private _onSkills(answer: Answers['S_2_C_GENERAL_EXTRA_SET_WEAPON']): void {
    // Answers about other generals are passed over. The states are stored before the redraw, which
    // reads them back through _isOn.
    if (answer.general_id === this._weapon.generalId) {
      this._weapon.updateSkillStats(answer.skillIds);
      this._showSwitch();
    }
  }

  private _showSwitch(): void {
    // Without a reached step there is nothing to switch, so the notice takes the place of the
    // switch.
    const isReached = this._weapon.getCurrentSkillData(this._track) !== undefined;
    this._switch.active = isReached;
    this._inactive.active = !isReached;
    this._on.active = this._isOn;
    this._off.active = !this._isOn;
  }
}
