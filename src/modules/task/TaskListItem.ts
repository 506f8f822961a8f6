/*
 * Shows a main task as a name, a state picture and a board that marks the selected row. The
 * setters store their value first and then draw, but drawing is held back until the row has
 * started; start then draws all three parts from what was stored. The task info is shared with the
 * owner of the row, not copied.
 */
import { UIItem } from '@/core/common/UIItem';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { TaskState } from '@/core/enum/TaskEnum';
import { Label, ref, Sprite } from '@/engine';
import type { TaskInfo } from '@/network/protocol/ProtocolTask';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme/KitSprite';
import type { KitPath } from '@/theme/kit';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A main task in the list. It may be told what to show before it starts. */
export class TaskListItem extends UIItem {
  /** Offered, accepted, and done. */
  _statePictures: readonly string[] = [];
  /** Boards of a usual and of a selected row. */
  _boards: readonly KitPath[] = [];

  private _name = ref(Label, 'task_name');
  private _icon = ref(Sprite, 'icon');
  private _board = ref(KitSprite, 'board');

  private _taskInfo: TaskInfo | null = null;
  private _taskState = TaskState.NOT_ACCEPT;
  private _state = InteractionStateEnum.NORMAL;
  /**
   * Without this guard a setter called early would draw on a row that has not started.
   */
  private _isStarted = false;

  get taskInfo(): TaskInfo | null {
    return this._taskInfo;
  }
  set taskInfo(info: TaskInfo | null) {
    this._taskInfo = info;
    if (info) {
      // Goes through the setter, so the state picture follows the new info at once.
      this.taskState = info.state;
    }
    this._showName();
  }

  get taskState(): TaskState {
    return this._taskState;
  }
  set taskState(state: TaskState) {
    this._taskState = state;
    if (this._taskInfo) {
      // Written into the shared info object as well, so that the owner's list sorts and reads the
      // same state as the row.
      this._taskInfo.state = state;
    }
    this._showState();
  }

  set state(state: InteractionStateEnum) {
    this._state = state;
    this._showBoard();
  }

  override start(): void {
    this._isStarted = true;
    this._showName();
    this._showState();
    this._showBoard();
  }

  private _showName(): void {
    if (this._isStarted) {
      const { task } = StaticData.instance;
      this._name.text = (this._taskInfo && task.getTaskNameById(this._taskInfo.task_id)) ?? '';
    }
  }

  private _showState(): void {
    if (this._isStarted) {
      // An accepted task shows picture 1, or 2 once is_complete is 1. An offer shows picture 0
      // even if it is already complete.
      const accepted = this._taskInfo?.is_complete === 1 ? 2 : 1;
      const picture = this._taskState === TaskState.NOT_ACCEPT ? 0 : accepted;
      showAsyncImage(this._icon, this._statePictures[picture] ?? '');
    }
  }

  private _showBoard(): void {
    if (this._isStarted) {
      this._board.part = this._boards[this._state === InteractionStateEnum.SELECT ? 1 : 0] ?? null;
    }
  }
}
