/*
 * Offers the candidates for one side of an inheritance and reports the choice by an event. init
 * takes the side, fills the list with the matching generals and chooses the first of them, so the
 * details are filled at once. Each tap goes through _choose, which moves the selection mark, keeps
 * the id and redraws the details. onConfirm closes the view and emits side and id together, so the
 * listener knows which of its two places to fill.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Label, Node, prefabRef, ref, ScrollView, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';
import { InheritGeneralItem } from './InheritGeneralItem';

/** The two sides of an inheritance. */
export enum InheritType {
  /** Choice of the general who leaves. */
  DEMOTION = 0,
  INHERIT = 1,
}

/**
 * Both the highest level at which a recruit is still offered and the level shown for a general who
 * is not in the roster.
 */
const FIRST_LEVEL = 1;

/** Chooses the general for one side of an inheritance: among his own, or among those whom he can recruit. */
export class InheritChooseGeneralView extends View {
  _inheritGeneralItem = prefabRef();

  private _scroll = ref(ScrollView, 'container/scroll');
  private _nobody = ref(Node, 'container/nobody');
  private _details = ref(Node, 'container/details');
  private _head = ref(Sprite, 'container/details/head');
  private _border = ref(Sprite, 'container/details/border');
  private _generalName = ref(Label, 'container/details/generalName');
  private _level = ref(Label, 'container/details/level');
  private _power = ref(Label, 'container/details/power');
  private _skillName = ref(Label, 'container/details/skillName');
  private _skillLevel = ref(Label, 'container/details/skillLevel');
  private _soldier = ref(Label, 'container/details/soldier');
  private _typeTips = ref(Label, 'container/typeTips');

  private _type = InheritType.DEMOTION;
  private _generalId = 0;

  override init(type: InheritType): void {
    this._type = type;
    this._typeTips.text = getText(`inherit.choose.${type}`);
    this._details.active = false;
    for (const id of this._candidates) {
      const node = instantiate(this._inheritGeneralItem);
      const item = node.getComponent(InheritGeneralItem);
      item?.init(id);
      // The handler keeps its own item, so a tap chooses exactly the general of that node. A node
      // without the component ignores taps.
      node.on('touch-end', () => item && this._choose(item), this);
      this._scroll.content?.addChild(node);
    }
    // For the side that inherits, this is a recruit of the highest quality, as the candidates come
    // sorted.
    const first = this._scroll.node.getComponentInChildren(InheritGeneralItem);
    if (first) {
      this._choose(first);
    }
  }

  onConfirm(): void {
    // An id of 0 means that nobody has been chosen, as happens with an empty list.
    if (this._generalId === 0) {
      warn('demotion.token.nobody');
      return;
    }
    // Side and id are read before the view is disposed of, so the event does not depend on a
    // closed view.
    const { _type: type, _generalId: generalId } = this;
    this.disposeSelf();
    EventCenter.instance.emit(EventEnum.INHERIT_GENERAL_SELECT, { type, generalId });
  }

  /**
   * Generals to choose from, without the player's children, and without recruits whose progress
   * would be lost.
   */
  private get _candidates(): number[] {
    const { generalList, inheritCellGenerals, recruitList } = Account.get().role.general;
    if (this._type === InheritType.DEMOTION) {
      return [...generalList.values()]
        .filter(({ id, isChild }) => !isChild && !inheritCellGenerals.has(id))
        .map(({ id }) => id);
    }
    const { general } = StaticData.instance;
    // Entries are pairs of id and progress; a recruit at level 2 or above is left out. Qualities
    // fall along the list: 3, 5, 4 becomes 5, 4, 3, and equal ones keep their former order, since
    // the sort is stable.
    return [...recruitList]
      .filter(([, { lvl }]) => lvl <= FIRST_LEVEL)
      .map(([id]) => id)
      .sort(
        (one, other) => general.getGeneralQualityById(other) - general.getGeneralQualityById(one),
      );
  }

  private _choose(chosen: InheritGeneralItem): void {
    // Sets the mark on every item, not just the new one, so the former choice loses it and exactly
    // one stays selected.
    for (const item of this._scroll.node.getComponentsInChildren(InheritGeneralItem)) {
      item.isSelected = item === chosen;
    }
    this._generalId = chosen.generalId;
    this._showDetails(chosen.generalId);
  }

  private _showDetails(id: number): void {
    const { general: rows, skill, soldier, types } = StaticData.instance;
    const row = rows.getGeneralById(id);
    if (!row) {
      return;
    }
    const { general: roster } = Account.get().role;
    // Undefined for a recruit who is not in the roster. The fields below then fall back to the
    // first level and to the values of the static row.
    const owned = roster.getGeneralById(id);
    this._nobody.active = false;
    this._details.active = true;
    showAsyncImage(this._head, picturePath(row.icon));
    const frame = `${VexaPath.GENERAL_QUALITY_COMMON}${row.qualityType}`;
    showAsyncImage(this._border, frame);
    this._generalName.text = row.name;
    this._generalName.node.color = QUALITY_INK[row.qualityType];
    this._level.text = levelText(owned?.level ?? FIRST_LEVEL);
    // Renames the columns of the static row to the field names of an owned general, so the power
    // formula can take either.
    const { leader, strength: attack, intellect: mental, soldierNum: max_soldiers } = row;
    const atFirst = { leader, attack, mental, max_soldiers };
    this._power.text = Formula.computeGeneralPower(id, owned ?? atFirst);
    this._skillName.text = skill.getSkillNameById(row.skillId);
    this._skillLevel.text = levelText(owned?.skill_level ?? FIRST_LEVEL);
    const occupation = types.getTypesByKeyAndIdent('Occupation', row.occupationType);
    // An owned general shows the soldier he fights with, others the first soldier of their
    // occupation: with soldierId1 at 12, soldier 12 is looked up. If neither is known, the id is
    // 0, and a missing soldier row leaves the label empty.
    const soldierId = owned?.battle_soldier_id ?? occupation?.soldierId1 ?? 0;
    this._soldier.text = soldier.getSoldierById(soldierId)?.name ?? '';
  }
}
