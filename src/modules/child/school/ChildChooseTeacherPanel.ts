/*
 * Shows a child's standing figure and its card, and leads on to the choice of a teacher. The child
 * given to updateInfo is kept, because onChoose hands it to the next view.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ref } from '@/engine';
import { KidFigure } from '../KidFigure';
import { lookOf } from '../kidLook';
import { SchoolStage } from '../SchoolStage';
import { ChildSimpleInfoItem } from './ChildSimpleInfoItem';

/** Panel of a child without a teacher. */
export class ChildChooseTeacherPanel extends SchoolStage {
  override readonly needsBoard = true;

  private _kid = ref(KidFigure, 'sceneSpr/kid');
  private _card = ref(ChildSimpleInfoItem, 'card/ChildSimpleItem');

  /**
   * Null until the first updateInfo; a tap before that does nothing.
   */
  private _child: ChildData | null = null;

  updateInfo(child: ChildData): void {
    this._child = child;
    this._kid.show(lookOf(child), 'stand');
    this._card.updateInfo(child);
  }

  onChoose(): void {
    if (this._child) {
      UIManager.instance.open(ViewModule.CHILD_TEACHER_VIEW, this._child);
    }
  }
}
