/*
 * Holds the dispatch tasks and the wished find as the server tells them. A list comes as a begin,
 * parts and an end; the parts gather apart and replace the visible list at the end, so readers do
 * not meet half a list. A dispatch or a reward asks for a fresh list, whereas a recall and a wish
 * change the local state directly. Changes are announced through the event center.
 */
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { MATERIAL_TYPE } from '@/core/enum/CommandEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISPATCH_STATUS_TYPE } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { MATERIAL_IDS } from '@/rules/dispatch';
import { DispatchTaskInfo } from '@/static_data/DispatchTaskInfo';
import { tellReturn } from './tellReturn';

/** The tasks for which generals leave the army for hours. */
export class Dispatches extends Model {
  /** Tasks in the server's order. */
  tasksList: readonly DispatchTaskInfo[] = [];
  /** Kind of the wished find; 0 for any. */
  dispatchSkillReward = 0;

  /** The part of a new list that has come so far. */
  private _incoming: DispatchTaskInfo[] = [];

  constructor(name: string) {
    super(name);
    this.hear(
      Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN,
      this._s2cDispatchListBegin,
    );
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, this._s2cDispatchList);
    this.hear(
      Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END,
      this._s2cDispatchListEnd,
    );
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, this._s2cDispatchTask);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH, this._s2cRecall);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH, this._s2cReward);
    this.hear(
      Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST,
      this._s2cDispatchListReward,
    );
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, this._s2cRewardWish);
  }

  /** The ids of the generals who are away. */
  get disptachingGenerals(): ReadonlySet<number> {
    // A place with id 0 has no general in it and is dropped: places [5, 0] and [7] give the set
    // {5, 7}.
    const sent = this.tasksList.flatMap(({ generals }) => generals.map(({ gernalId }) => gernalId));
    return new Set(sent.filter((id) => id > 0));
  }

  loadTasks(): void {
    Connection.get().send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST);
  }

  private _s2cDispatchListBegin(): void {
    // A new array, not an emptied one: after an end the visible list is this very array, and
    // clearing it would wipe the shown tasks before the new ones are complete.
    this._incoming = [];
  }

  private _s2cDispatchList({
    reward_choose1,
    reward_choose2,
    task,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST']): void {
    // One of them is the wish, the other one its kind.
    const choices = [reward_choose1, reward_choose2];
    // The search follows the order of MATERIAL_IDS, not that of the choices, and gives 0 if
    // neither is among them. Each part sets the wish again, before the list itself is exchanged.
    this.dispatchSkillReward = MATERIAL_IDS.find((id) => choices.includes(id)) ?? 0;
    const known = task.filter(({ ident }) => ident > 0);
    this._incoming.push(...known.map((entry) => new DispatchTaskInfo(entry)));
  }

  private _s2cDispatchListEnd(): void {
    this.tasksList = this._incoming;
    EventCenter.instance.emit(EventEnum.COMMAND_DISPATCH_INFO_EVENT);
  }

  /** The next list contains the generals who have left. */
  private _s2cDispatchTask({
    id,
    cd_time,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH']): void {
    // An id that is not in the list is passed over; the event and the new request follow all the
    // same.
    this._find(id)?.start(cd_time);
    EventCenter.instance.emit(EventEnum.COMMAND_DISPATCH_SUCCESS_EVENT, id);
    this.loadTasks();
  }

  private _s2cRecall({
    id,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH']): void {
    this._find(id)?.initGenerals();
    EventCenter.instance.emit(EventEnum.COMMAND_DISPATCH_INFO_EVENT);
  }

  private _s2cReward({
    id,
    rate,
    items,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH']): void {
    // Needs the present list, so it runs before a new one is asked for. An unknown id gives no
    // tasks: the items are told, but no story.
    tellReturn(
      this.tasksList.filter((task) => task.id === id),
      items,
      rate,
    );
    this.loadTasks();
  }

  private _s2cDispatchListReward({
    rate,
    items,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST']): void {
    // One answer covers several tasks and names none of them, so they are picked by their status.
    tellReturn(
      this.tasksList.filter(({ status }) => status === DISPATCH_STATUS_TYPE.GET),
      items,
      rate,
    );
    this.loadTasks();
  }

  private _s2cRewardWish({
    wishType,
    itemId,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH']): void {
    this.dispatchSkillReward = wishType === MATERIAL_TYPE.CANCEL ? 0 : itemId;
    EventCenter.instance.emit(EventEnum.COMMAND_DISPATCH_INFO_EVENT);
  }

  private _find(id: number): DispatchTaskInfo | undefined {
    return this.tasksList.find((task) => task.id === id);
  }
}
