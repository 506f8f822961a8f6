import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { CHILD_PANEL_TYPE as Panel, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { LearntBar } from '../LearntBar';
import { SchoolStage } from '../SchoolStage';

type Next =
  | Panel.CHOOSE_TEACHER
  | Panel.CHOOSE_HEAD
  | Panel.COMPARE_OLD
  | Panel.REBUILD_ATTR
  | Panel.REBUILD_SKILL;

/** Panel of a child at school with its progress and its next step. */
export class ChildSectionInfoPanel extends SchoolStage {
  private _learnt = ref(LearntBar, 'learnt');
  private _btnChooseHead = ref(Node, 'btnChooseHead');
  private _headCaption = ref(Label, 'btnChooseHead/label');
  private _btnCompare = ref(Node, 'btnCompare');
  private _caption = ref(Label, 'confirm/label');

  private _child: ChildData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CHILD_PROJECT_UPDATE, ({ pos }) => {
      if (pos === this._child?.pos) {
        this.updateInfo(this._child);
      }
    });
  }

  updateInfo(child: ChildData): void {
    this._child = child;
    const next = nextOf(child);
    this._learnt.show(child);
    this._btnChooseHead.active = mayLearn(child);
    this._headCaption.text = getText(child.teacherId > 0 ? 'child.way.head' : 'child.way.teacher');
    this._btnCompare.active = child.oldOccId > 0;
    this._caption.text = getText(CAPTIONS[next]);
  }

  onConfirm(): void {
    if (!this._child) {
      return;
    }
    const next = nextOf(this._child);
    if (next === Panel.NONE) {
      UIManager.instance.open(ViewModule.CHILD_CHANGE_NAME_VIEW, this._child, false);
    } else {
      this._show(next);
    }
  }

  onHead(): void {
    this._show(choiceOf(this._child));
  }

  onCompare(): void {
    this._show(Panel.COMPARE_OLD);
  }

  /** Opens the next step, and closes the school's dialogue. */
  private _show(type: Next): void {
    if (this._child) {
      const { CHILD_SCHOOL_SHOW_PANEL } = EventEnum;
      EventCenter.instance.emit(CHILD_SCHOOL_SHOW_PANEL, { type: Panel.TALK_PANEL, isShow: false });
      EventCenter.instance.emit(CHILD_SCHOOL_SHOW_PANEL, { type, data: this._child });
    }
  }
}

/** Next step of a child: name, teacher, looks, and then the lessons. */
function nextOf(child: ChildData): Next | Panel.NONE {
  if (child.section < Section.TWO) {
    return Panel.NONE;
  }
  if (!mayLearn(child)) {
    return choiceOf(child);
  }
  return child.section === Section.TWO ? Panel.REBUILD_ATTR : Panel.REBUILD_SKILL;
}

/** The teacher is chosen before the looks. */
const choiceOf = (child: ChildData | null): Next =>
  child && child.teacherId > 0 ? Panel.CHOOSE_HEAD : Panel.CHOOSE_TEACHER;

/**
 * Whether a child can go to its lessons. Some servers take teacher and looks before the first
 * lesson, others only after the last one for attributes, and teach no skills before.
 */
function mayLearn(child: ChildData): boolean {
  const { section, lookStage, teacherId, trainProgress } = child;
  if (section === lookStage) {
    return true;
  }
  const hasBegun = section === Section.TWO && trainProgress > 0;
  return section !== Section.THREE && (hasBegun || (teacherId > 0 && hasLook(child)));
}

/**
 * Whether the looks of a child are chosen. A server may not name the general before the end of
 * school, but it gets the first teacher only after that choice.
 */
const hasLook = ({ pos, generalId }: ChildData): boolean =>
  generalId > 0 || (Account.get().role.child.getProjectByPos(pos)?.teacherId ?? 0) > 0;

const CAPTIONS: Record<Next | Panel.NONE, string> = {
  [Panel.NONE]: 'child.way.name',
  [Panel.CHOOSE_TEACHER]: 'child.way.teacher',
  [Panel.CHOOSE_HEAD]: 'child.way.look',
  [Panel.COMPARE_OLD]: 'child.way.compare',
  [Panel.REBUILD_ATTR]: 'child.way.study',
  [Panel.REBUILD_SKILL]: 'child.way.study',
};
