/*
 * Tracks one player's way through the chapters, one current chapter at a time, and pays out its
 * rewards. Task progress comes from the book, while the claimed rewards and the current chapter
 * are kept here in closure variables. Each state is worked out afresh from these, so a claim only
 * has to change them and then send the list again. Login, a request from the client and a deed
 * that changes a state send it too.
 */
import { NewTaskRewardEnum } from '@/core/enum/TaskEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import { type SectionTaskRow, TaskSection } from '@/static_data/TaskSectionJson';
import { feature } from '../feature';
import { table } from '../table';
import { TaskBook } from '../task/TaskBook';

const { UNFINISHED, FINISH, RECEIVED } = NewTaskRewardEnum;
/** Task id that means the chapter's own reward. */
const CHAPTER = -1;

const sections = table(TaskSection);

/** Chapters of tasks: six in each, with a reward for every task and for the whole chapter. */
export default feature((player, { on, send, atLogin, gain }) => {
  const book = new TaskBook(player);
  const drawn = new Set<number>();
  // A veteran starts with the last chapter and all its rewards already received, so nothing is
  // left to claim.
  let chapter = player.isVeteran ? sections.maxChapter : 1;
  let isDrawn = player.isVeteran;
  let told = '';

  const section = () => sections.getSelectionById(chapter)!;
  const tasks = () => Object.values(section().Task);
  if (player.isVeteran) for (const { ident } of tasks()) drawn.add(ident);

  const isDone = (task: SectionTaskRow) => drawn.has(task.ident) || book.isDone(task);
  const stateOf = (task: SectionTaskRow) => {
    if (drawn.has(task.ident)) return RECEIVED;
    return isDone(task) ? FINISH : UNFINISHED;
  };
  const chapterState = () => {
    if (isDrawn) return RECEIVED;
    return tasks().every(isDone) ? FINISH : UNFINISHED;
  };
  // Progress counts are left out, so a deed that moves a task from 2 to 3 of 5 sends nothing by
  // itself.
  const statesNow = () => JSON.stringify([chapter, ...tasks().map(stateOf), chapterState()]);
  const tell = () => {
    told = statesNow();
    send(Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO, {
      chapter_id: chapter,
      chapter_status: chapterState(),
      finish_num: tasks().filter(isDone).length,
      task_ary: tasks().map((task) => ({
        task_id: task.ident,
        progress: drawn.has(task.ident) ? task.total : book.progressOf(task),
        reward_status: stateOf(task),
      })),
    });
  };

  atLogin(tell);
  on(Protocol.C_2_S_CHAPTER_TASK_LOAD_INFO, tell);
  player.deeds.onAdd(() => {
    if (statesNow() !== told) tell();
  });

  const give = (task_id: number, rewards: readonly RewardRow[]) => {
    gain(...rewards);
    const reward_ary = rewards.map(({ costType: cost_type, value, num = 1 }) => {
      return { cost_type, value, num };
    });
    send(Protocol.S_2_C_CHAPTER_TASK_DRAW_REWARD, { chapter_id: chapter, task_id, reward_ary });
  };
  const drawChapter = () => {
    if (chapterState() !== FINISH) return;
    // The chapter's reward includes the untaken ones of its tasks.
    const left = tasks().filter((task) => stateOf(task) === FINISH);
    for (const { ident } of left) drawn.add(ident);
    // Has to run before the chapter advances, because both the reward row and the chapter_id sent
    // by give depend on the current chapter.
    give(CHAPTER, summed([...section().Reward, ...left.flatMap(({ Reward }) => Reward)]));
    if (chapter < sections.maxChapter) chapter++;
    else isDrawn = true;
  };
  on(Protocol.C_2_S_CHAPTER_TASK_DRAW_REWARD, ({ chapter_id, task_id }) => {
    const task = section().Task[task_id];
    // Refuses a late or repeated claim for a chapter that the player has already left.
    if (chapter_id !== chapter) return;
    if (task_id === CHAPTER) {
      drawChapter();
    } else if (task && stateOf(task) === FINISH) {
      drawn.add(task_id);
      give(task_id, task.Reward);
    }
    tell();
  });
});

/** Rewards with equal goods added up. */
function summed(rewards: readonly RewardRow[]): RewardRow[] {
  const sums = new Map<string, RewardRow>();
  for (const reward of rewards) {
    const { costType, value, num } = reward;
    // With a num, value is part of the key and the nums add up: 3 and 4 of the same item give 7.
    // Without one, value is itself the amount: 100 and 50 give 150.
    const key = num ? `${costType} ${value}` : `${costType}`;
    const sum = sums.get(key);
    // The copy keeps the additions below from changing the shared table rows.
    if (!sum) sums.set(key, { ...reward });
    else if (num) sum.num = (sum.num ?? 0) + num;
    else sum.value += value;
  }
  return [...sums.values()];
}
