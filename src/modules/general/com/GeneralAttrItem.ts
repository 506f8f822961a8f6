/*
 * Shows one value of a general and remembers what a tap on it should open. `initItem` registers
 * the touch handlers and is meant to run once, before the first `updateAttr`. Each update replaces
 * the skill, soldiers and source together, so whatever a row leaves out can no longer be opened;
 * only the general's id is carried over.
 */
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, optionalRef, type PointerInput, ref, withCommas } from '@/engine';

/** Value of a row with its components. */
export interface AttrRow {
  val: string | number;
  val_color: number;
  /** Whose skill it is; 0 leaves the one before. */
  general_id?: number;
  name?: string;
  skill_id?: number;
  skill_lvl?: number;
  current_soldiers?: number;
  max_soldiers?: number;
  /** Lets a tap tell where an attribute comes from. */
  attr_source_data?: AttrSource;
}

export interface AttrSource {
  id: number;
  leader: number;
  attack: number;
  mental: number;
}

export interface SoldierTarget {
  current_soldiers: number;
  max_soldiers: number;
  general_id: number;
}

/** A value with its name. Behind some of them more can be opened. */
export class GeneralAttrItem extends UIItem {
  private _titleLb = optionalRef(Label, 'lbTitle');
  private _attrLb = ref(Label, 'lbVal');
  private _nameLb = optionalRef(Label, 'lbName');
  private _skillNode = optionalRef(Node, 'skillBtn');

  private _skill: { skill_id: number; skill_lvl?: number } | null = null;
  private _soldiers: SoldierTarget | null = null;
  private _source: AttrSource | null = null;
  private _generalId = 0;

  initItem(title: string): void {
    if (this._titleLb) {
      this._titleLb.text = title;
    }
    this._skillNode?.on('touch-end', this._onSkillTap, this);
    this.node.on('touch-end', this._onRowTap, this);
  }

  updateAttr(row: AttrRow): void {
    this._generalId = row.general_id || this._generalId;
    this._attrLb.text = typeof row.val === 'number' ? withCommas(row.val) : row.val;
    this._attrLb.node.color = row.val_color;
    if (this._nameLb) {
      this._nameLb.text = row.name ?? '';
    }
    const { skill_id, skill_lvl, current_soldiers = 0, max_soldiers = 0 } = row;
    this._skill = skill_id ? { skill_id, skill_lvl } : null;
    if (this._skillNode) {
      this._skillNode.active = this._skill !== null;
    }
    // Without a maximum there is no limit to edit, so the tap falls through to the source, if
    // there is one.
    this._soldiers = max_soldiers
      ? { current_soldiers, max_soldiers, general_id: this._generalId }
      : null;
    this._source = row.attr_source_data ?? null;
  }

  /**
   * The id is reset by hand afterwards, because `updateAttr` keeps the old one when a row brings
   * none.
   */
  clearAttr(): void {
    this.updateAttr({ val: '', val_color: ColorConfig.WHITE });
    this._generalId = 0;
  }

  private _onSkillTap(event: PointerInput): void {
    // Keeps the touch from rising to the row, whose own handler could open a second view.
    event.stopPropagation();
    if (this._skill) {
      UIManager.instance.open(ViewModule.GENERAL_SKILL_INFO_VIEW, this._skill, this._generalId);
    }
  }

  private _onRowTap(): void {
    if (this._soldiers) {
      UIManager.instance.open(ViewModule.GENERAL_SOLDIRES_LOCK_VIEW, this._soldiers);
    } else if (this._source) {
      UIManager.instance.open(ViewModule.GENERAL_ATTR_SOURCE_VIEW, this._source);
    }
  }
}
