/*
 * Fills the labels, pictures and buttons that describe one child, and opens the views for its name
 * and its weapon. The entry is show, which keeps the child for the button handlers and then fills
 * the parts one after another. Values of the purple line can arrive later: onProspects asks for
 * them, and the event CHILD_PURPLE_INFO fills the panel again if it is open.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { countTo } from '@/core/common/countTo';
import { UIItem } from '@/core/common/UIItem';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { ChildStudyInfoPanel } from '../ChildStudyInfoPanel';
import { nameOf, portraitOf, rankOf } from '../kidLook';

/** Details of a child: name, teacher and values. */
export class ChildFacts extends UIItem {
  private _icon = ref(Sprite, 'headNode/icon');
  private _frame = ref(KitSprite, 'headNode/quality');
  private _name = ref(Label, 'name');
  private _btnName = ref(Node, 'btnName');
  private _sex = ref(Label, 'sex/label');
  private _seal = ref(Node, 'sex');
  private _like = ref(Label, 'like');
  private _character = ref(Label, 'character');
  private _leader = ref(Label, 'attributes/leader');
  private _attack = ref(Label, 'attributes/attack');
  private _mentality = ref(Label, 'attributes/mentality');
  private _leaderInc = ref(Label, 'attributes/leaderInc');
  private _attackInc = ref(Label, 'attributes/attackInc');
  private _mentalityInc = ref(Label, 'attributes/mentalityInc');
  private _skill = ref(Label, 'talents/skill');
  private _profess = ref(Label, 'talents/profess');
  private _weapon = ref(Label, 'talents/weapon');
  private _btnWeapon = ref(Node, 'talents/btnWeapon');
  private _btnProspects = ref(Node, 'btnProspects');
  private _prospects = ref(Node, 'prospects');
  private _prospectsInfo = ref(ChildStudyInfoPanel, 'prospects/ChildStudyInfoPanel');

  private _child: ChildData | null = null;

  override onLoad(): void {
    super.onLoad();
    // The signs behind the name move with its length.
    this._name.node.on('resized', this._lineUp, this);
    // Passing on the present state refills an open panel and leaves a closed one closed.
    this.on(EventEnum.CHILD_PURPLE_INFO, () => this._showProspects(this._prospects.active));
  }

  private _lineUp(): void {
    const end = this._name.node.x + this._name.node.width;
    // Both signs keep a fixed distance from the end of the name: if it ends at 100, the seal goes
    // to 122 and the button to 162.
    this._seal.x = end + 22;
    this._btnName.x = end + 62;
  }

  show(child: ChildData): void {
    // Gains are animated, but not the change to another child.
    const isNew = child !== this._child;
    // Must follow the comparison above, which needs the previous child, and precede
    // _showProspects, which reads this field.
    this._child = child;
    this._showPerson(child);
    this._showTalents(child);
    this._btnProspects.active = child.section >= CHILD_SECTION.TWELVE;
    // The panel stays open only if the same child is shown again and its button is still there;
    // another child starts with it closed.
    this._showProspects(!isNew && this._prospects.active && this._btnProspects.active);
    const attributes: [Label, number][] = [
      [this._leader, child.leader],
      [this._attack, child.strength],
      [this._mentality, child.intellect],
    ];
    for (const [label, value] of attributes) {
      // Rounds down, so 87.9 shows as 87 and a point appears only when it is complete.
      const points = Math.floor(value);
      // For another child the start equals the target, so the number stands still; otherwise
      // countTo picks its own start.
      countTo(label, points, undefined, isNew ? points : undefined);
    }
    // The text is cut after rounding to two decimals: 1.28 becomes 1.2, but 1.296 becomes 1.30 and
    // then 1.3.
    this._leaderInc.text = growthText(child.leaderInc);
    this._attackInc.text = growthText(child.strengthInc);
    this._mentalityInc.text = growthText(child.intellInc);
  }

  private _showPerson(child: ChildData): void {
    const rank = rankOf(child);
    this._frame.part = `ui/kit/cells/${rank}`;
    showAsyncImage(this._icon, portraitOf(child));
    this._name.text = nameOf(child);
    this._name.node.color = QUALITY_INK[rank];
    this._sex.text = child.sexName;
    this._like.text = child.hobbyName;
    this._character.text = child.characterName;
    // The button for the name is missing in the first stage.
    this._btnName.active = child.section > CHILD_SECTION.ONE;
  }

  private _showTalents(child: ChildData): void {
    // The operator also replaces an empty name, not just a missing one.
    this._skill.text = child.skillName || getText('childskillitem.soldier0');
    this._profess.text = child.getProfessionName(true);
    const weapon = StaticData.instance.exclusiveWeapon.getWeaponById(child.weaponId);
    // An id without an entry in the table gets the substitute text.
    this._weapon.text = weapon?.name ?? getText('parite.business.dialogNew.item.text11');
    // Goes by the id alone, so onWeapon has to look for the entry again before it opens anything.
    this._btnWeapon.active = child.weaponId > 0;
  }

  /** Shows the limits of the purple line for a red child. */
  private _showProspects(isShown: boolean): void {
    this._prospects.active = isShown;
    // A hidden panel is not kept up to date; it is filled when it is shown.
    if (isShown && this._child) {
      this._prospectsInfo.updateInfo(this._child);
    }
  }

  onProspects(): void {
    this._showProspects(!this._prospects.active);
    // The panel has already switched with the values at hand. A child at stage twelve has the
    // button too, but only later stages have values to ask for, and loaded ones are not requested
    // again.
    if (this._child && this._child.section > CHILD_SECTION.TWELVE && !this._child.purpleData) {
      // The server sends the purple line's values only on request.
      const { pos } = this._child;
      Connection.get().send(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos });
    }
  }

  onName(): void {
    if (this._child) {
      UIManager.instance.open(ViewModule.CHILD_CHANGE_NAME_VIEW, this._child, false);
    }
  }

  onWeapon(): void {
    // Without a child the id is 0; if no entry is found, the tap does nothing.
    const weapon = StaticData.instance.exclusiveWeapon.getWeaponById(this._child?.weaponId ?? 0);
    if (weapon) {
      UIManager.instance.open(ViewModule.CHILD_PURPLE_WEAPON_INFO_VIEW, weapon);
    }
  }
}

/** Growth with one decimal, rounded down after rounding to two. */
export const growthText = (growth: number): string => growth.toFixed(2).slice(0, -1);
