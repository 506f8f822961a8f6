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
    this._btnChooseHead.active = child.teacherId > 0 && hasLook(child);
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
    this._show(Panel.CHOOSE_HEAD);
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
  const { section, teacherId } = child;
  if (section < Section.TWO) {
    return Panel.NONE;
  }
  if (teacherId <= 0) {
    return Panel.CHOOSE_TEACHER;
  }
  if (!hasLook(child)) {
    return Panel.CHOOSE_HEAD;
  }
  return section === Section.TWO ? Panel.REBUILD_ATTR : Panel.REBUILD_SKILL;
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
