/*
 * Shows either the values of one general or a hint when none is chosen. `onLoad` writes the fixed
 * titles into the rows and `show` later fills in the values. Titles and values meet only by their
 * index.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, refs, Sprite } from '@/engine';
import { GeneralAttrItem } from '@/modules/general/com/GeneralAttrItem';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { INK, KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/**
 * Must keep the order and length of `valuesOf`: index 0 is the level, index 1 `totalLeader`, and
 * index 6 the soldier's name.
 */
export const TITLES = [
  'general.newinfo.label1',
  'general.newinfo.label3',
  'general.newinfo.label4',
  'general.newinfo.label5',
  'general.newinfo.label6',
  'general.info.label6',
  'general.newinfo.label7',
] as const;

/** Values of a general who may become the teacher. */
export class ChildTeacherGeneralnfo extends UIItem {
  /**
   * Seven rows are needed. With fewer, `show` would fail on a value without a row; with more,
   * `onLoad` would look up a title that does not exist.
   */
  _rows = refs(GeneralAttrItem);

  private _teacher = ref(Node, 'teacher');
  private _hint = ref(Node, 'hint');
  private _icon = ref(Sprite, 'teacher/head/icon');
  private _frame = ref(KitSprite, 'teacher/head/quality');
  private _name = ref(Label, 'teacher/name');
  private _calling = ref(Label, 'teacher/calling');

  override onLoad(): void {
    super.onLoad();
    this._rows.forEach((row, index) => {
      row.initItem(getText(TITLES[index]));
    });
  }

  /**
   * For null only the two nodes are switched. The old values stay in the hidden part until the
   * next general overwrites them.
   */
  show(general: GeneralData | null): void {
    this._teacher.active = general !== null;
    this._hint.active = general === null;
    if (!general) {
      return;
    }
    // One number picks both frame and ink: quality 3 gives "ui/kit/cells/3" and `QUALITY_INK[3]`.
    // A general without `general_json` counts as 0.
    const quality = general.general_json?.qualityType ?? 0;
    this._frame.part = `ui/kit/cells/${quality}`;
    this._name.text = general.name;
    this._name.node.color = QUALITY_INK[quality];
    this._calling.text =
      StaticData.instance.types.getOccupation(general.occupationType)?.name ?? '';
    showAsyncImage(this._icon, general.generalIconFile);
    valuesOf(general).forEach((val, index) => {
      this._rows[index].updateAttr({ val, val_color: INK.cream });
    });
  }
}

/** Values in the order of the titles. */
function valuesOf(general: GeneralData): (string | number)[] {
  // A soldier id without an entry gives an empty text, so the row stays and the later indexes do
  // not shift.
  const { skill, soldier } = StaticData.instance;
  const { level, totalLeader, totalAttack, totalMental, max_soldiers, skill_id } = general;
  return [
    level,
    totalLeader,
    totalAttack,
    totalMental,
    max_soldiers,
    skill.getSkillNameById(skill_id),
    soldier.getSoldierById(general.battle_soldier_id)?.name ?? '',
  ];
}
