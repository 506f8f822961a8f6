/*
 * Shows one target as a picture and a line of text, both chosen at the moment taskInfo is
 * assigned. The index must be set before that, because an unfinished target takes its picture from
 * it.
 */
import { UIItem } from '@/core/common/UIItem';
import { TargetTaskEnum } from '@/core/enum/TaskEnum';
import { Label, ref, Sprite } from '@/engine';
import type { NewTaskInfo } from '@/network/protocol/ProtocolTask';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** Target of the player. */
export class TargetTaskItem extends UIItem {
  /** Picture of a finished target, followed by those of the places. */
  _pictures: readonly string[] = [];

  /** Index in the list, set first. */
  index = 0;

  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');

  private _taskInfo: NewTaskInfo | null = null;

  get isDone(): boolean {
    return this._taskInfo?.is_complete === TargetTaskEnum.COMPLETE;
  }

  get taskInfo(): NewTaskInfo | null {
    return this._taskInfo;
  }
  set taskInfo(info: NewTaskInfo | null) {
    this._taskInfo = info;
    // Null leaves the old picture and name in place, so the owner has to hide the node.
    if (info) {
      // Entry 0 is the finished picture, so an unfinished target at index 2 takes entry 3.
      const picture = this._pictures[this.isDone ? 0 : this.index + 1];
      showAsyncImage(this._icon, picture ?? '');
      this._name.text = this.isDone
        ? getText('targettask.getgift')
        : (StaticData.instance.task.getTaskNameById(info.task_id) ?? '');
    }
  }
}
