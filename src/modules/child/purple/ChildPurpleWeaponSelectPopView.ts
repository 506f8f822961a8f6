/*
 * Offers skills on the left and the weapons of the chosen skill on the right, then sends the
 * choice for the child. Selections arrive as events: the chosen item has marked itself, and this
 * view unmarks the previous one and remembers the new one. A new skill refills the weapons, which
 * selects one of them in turn. In section FOURTEEN only the weapon can change, so the confirm
 * button works just for the child's own skill. The view closes when CHILD_PURPLE_INFO arrives.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import type { Payload } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { announceChild } from '../announceChild';
import { endStage } from '../endStage';
import { KidFigure } from '../KidFigure';
import { purpleRefusal } from '../refusals';
import { ChildPurpleSkillItem } from './ChildPurpleSkillItem';
import { ChildPurpleWeaponItem } from './ChildPurpleWeaponItem';
import { pupilLook } from './pupilLook';

type SkillItem = Payload<EventEnum.CHILD_PURPLE_SKILL_SELECT_EVENT>;
type WeaponItem = Payload<EventEnum.CHILD_PURPLE_WEAPON_SELECT_EVENT>;

/** Choice of the skill and weapon at the end of the purple line; later only of another weapon. */
export class ChildPurpleWeaponSelectPopView extends UIView {
  _leftItem = prefabRef();
  _rightItem = prefabRef();

  private _title = ref(Label, 'bg/title');
  private _leftLayout = ref(Node, 'bg/leftNode/view/content');
  private _rightLayout = ref(Node, 'bg/rightNode');
  private _none = ref(Node, 'bg/none');
  private _kid = ref(KidFigure, 'bg/scene/kid');
  private _sureBtn = ref(Button, 'bg/btnSure');

  private _childData!: ChildData;
  private _skills: readonly number[] = [];
  private _selectedSkillItem: SkillItem | null = null;
  private _selectedWeaponItem: WeaponItem | null = null;

  override init(child: ChildData, skills: readonly number[]): void {
    // In section FOURTEEN the child's own skill must be in the list, since no other can be
    // confirmed. With own skill 7, a list of 5 and 9 becomes 7, 5, 9; before that section the list
    // is kept as it came.
    const isWhole = skills.includes(child.skillId) || child.section !== Section.FOURTEEN;
    this._childData = child;
    // Not every server lists the child's own skill among those that it can choose.
    this._skills = isWhole ? skills : [child.skillId, ...skills];
  }

  override onLoad(): void {
    super.onLoad();
    // The listeners must be in place before the lists are filled, because an item that starts out
    // selected emits its event during initItem.
    this.on(EventEnum.CHILD_PURPLE_SKILL_SELECT_EVENT, this._selectSkillEvent);
    this.on(EventEnum.CHILD_PURPLE_WEAPON_SELECT_EVENT, this._selectWeaponEvent);
    this.on(EventEnum.CHILD_PURPLE_INFO, this.disposeSelf);
    this._kid.show(pupilLook(this._childData), 'wish', 'laugh');
    if (this._isOut) {
      this._title.text = getText('child.purple.rearm');
    }
    this._fillLeftLayout();
  }

  private get _isOut(): boolean {
    return this._childData.section === Section.FOURTEEN;
  }

  /** Fills the skills; after the purple line the child's own comes first. */
  private _fillLeftLayout(): void {
    const own = this._isOut ? this._skills.indexOf(this._childData.skillId) : 0;
    this._skills.forEach((skill, index) => {
      const node = instantiate(this._leftItem);
      this._leftLayout.addChild(node);
      // This flag only preselects and moves nothing: with skills 5 and 7 and own skill 7, index 1
      // is chosen and the order stays. Before section FOURTEEN it falls on index 0.
      const isFirst = index === Math.max(0, own);
      node.getComponent(ChildPurpleSkillItem)?.initItem(skill, this._childData, isFirst);
    });
  }

  private _selectSkillEvent(item: SkillItem): void {
    // Selecting the current skill again changes nothing, so the weapon already picked for it is
    // kept.
    if (this._selectedSkillItem?.skillId !== item.skillId) {
      this._selectedSkillItem?.setSelectNodeStatus(false);
      this._selectedSkillItem = item;
      this._updateRightLayout(item.skillId);
    }
  }

  private _selectWeaponEvent(item: WeaponItem): void {
    // After a change of skill no weapon is remembered, so the first one to report itself is
    // accepted whatever its id.
    if (this._selectedWeaponItem?.weaponId !== item.weaponId) {
      this._selectedWeaponItem?.setSelectNodeStatus(false);
      this._selectedWeaponItem = item;
      this._updateSureBtn();
    }
  }

  /** Fills the weapons of a skill. */
  private _updateRightLayout(skill: number): void {
    const weapons = weaponsFor(skill);
    // Preselects the weapon that the child bears: with weapons 11, 12, 13 and weapon 12 the index
    // is 1. A weapon outside the list gives -1, which becomes 0, the first one.
    const own = Math.max(0, weapons.indexOf(this._childData.weaponId));
    // Must be cleared before the items are refilled. For a skill without weapons the old choice
    // would otherwise remain and keep the confirm button usable.
    this._selectedWeaponItem = null;
    this._none.active = weapons.length === 0;
    while (this._rightLayout.children.length < weapons.length) {
      this._rightLayout.addChild(instantiate(this._rightItem));
    }
    this._rightLayout.children.forEach((node, index) => {
      node.active = index < weapons.length;
      if (node.active) {
        node.getComponent(ChildPurpleWeaponItem)?.initItem(weapons[index], index === own);
      }
    });
    // Needed for an empty list, where no item reports a selection that would update the button.
    this._updateSureBtn();
  }

  private _updateSureBtn(): void {
    const { _selectedSkillItem: skill, _selectedWeaponItem: weapon } = this;
    // Before section FOURTEEN any skill may be confirmed; from then on other skills can be looked
    // at, but not confirmed.
    const isOpen = !this._isOut || skill?.skillId === this._childData.skillId;
    this._sureBtn.interactable = weapon !== null && isOpen;
  }

  _sureClickEvent(): void {
    const skill = this._selectedSkillItem?.skillJson;
    const weapon = this._selectedWeaponItem?.weaponJson;
    // A selected item can still lack data if its id is unknown, and then nothing is sent.
    if (!skill || !weapon) {
      return;
    }
    if (!this._isOut) {
      // The question holds on to this skill and weapon, so what is sent is what the text named,
      // even if the selection changes meanwhile.
      MessageBox.Show(markedText('child.purple.tip.7', skill.name, weapon.name), '', () =>
        this._leave(skill.ident, weapon.ident),
      );
    } else if (weapon.ident === this._childData.weaponId) {
      // The weapon already borne is turned down here, without a request.
      warn('purple.child.tip.6');
    } else {
      MessageBox.Show(markedText('purple.child.tip.5', weapon.name), '', () =>
        this._change(weapon.ident),
      );
    }
  }

  private _leave(skillId: number, weaponId: number): void {
    const child = this._childData;
    const { pos } = child;
    endStage(
      child,
      Protocol.C_2_S_PURPLE_CHILD_SELECT_SKILL,
      { pos, skillId, weaponId },
      {
        onRefusal: purpleRefusal(pos).onRefusal,
        onEnd: () => announceChild(child, 'purple'),
      },
    );
  }

  /**
   * Sends no skill, since the one that the child has stays as it is.
   */
  private _change(weaponId: number): void {
    const { pos } = this._childData;
    ask(
      Protocol.C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON,
      { pos, weaponId },
      Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO,
      purpleRefusal(pos),
    );
  }
}

/** Weapons for a skill in the player's country. */
function weaponsFor(skill: number): number[] {
  const rows = StaticData.instance.purpleChildrenSkill.skillMap.get(Account.get().role.countryId);
  const weapons = rows?.get(skill)?.weapon ?? '';
  // Splitting an empty text gives one empty part, which Number would turn into a weapon with id 0;
  // the filter drops such parts, so no text gives no weapons, and "3,,5" gives 3 and 5.
  return weapons.split(',').filter(Boolean).map(Number);
}
