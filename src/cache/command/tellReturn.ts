/*
 * Turns a reward answer into messages: one story for the whole return, then a line for each item
 * with its number times the rate.
 */
import { Account } from '@/cache/account/Account';
import type { DispatchRewardItem } from '@/network/protocol/ProtocolCommand';
import { MATERIAL_COST_IDENT } from '@/rules/eliteForces';
import type { DispatchTaskInfo } from '@/static_data/DispatchTaskInfo';
import { StaticData } from '@/static_data/StaticData';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { prizesOf } from './prizesOf';

const fill = StringUtil.fillMarkers;
const nameOf = (material: number) => StaticData.instance.material.getMaterialNameById(material);

/** Tells what generals have to tell who come home, and what they have brought. */
export function tellReturn(
  tasks: readonly DispatchTaskInfo[],
  items: readonly DispatchRewardItem[],
  rate: number,
): void {
  tellStories(tasks, items);
  for (const { id, num } of items) {
    informOf(markedText('bless.award.congra', `${nameOf(id)}×${rate * num}`));
  }
}

/** Shows the stories of returned generals, those with the hardest task if there are several. */
function tellStories(
  tasks: readonly DispatchTaskInfo[],
  items: readonly DispatchRewardItem[],
): void {
  // Sorts a copy, because sort would reorder the caller's array. Without tasks there is no story.
  const [task] = [...tasks].sort((one, other) => other.ident - one.ident);
  if (!task) {
    return;
  }
  const { general } = Account.get().role;
  const { dispatchTaskName: lines } = StaticData.instance;
  const speaker = plainText(general.getGeneralById(task.generals[0].gernalId)?.name ?? '');
  // Adds up the certain prizes of all tasks with their office bonus, before the rate: 10 + 2 and
  // 20 + 4 make 36.
  const whole = tasks
    .map((one) => prizesOf(one)[0])
    .reduce((sum, { count, more }) => sum + count + more, 0);
  // With 36 promised, 36 of this material earn the full tale and 35 the 'Half' line; the rate
  // plays no part.
  const isWhole = items.some(({ id, num }) => id === MATERIAL_COST_IDENT && num >= whole);
  informOf(fill(isWhole ? task.tale : lines.getLine('Half', task.id), speaker));
  // An item of another id counts as the lucky find; only the first one gets a line.
  const luck = items.find(({ id }) => id !== MATERIAL_COST_IDENT);
  if (luck) {
    informOf(fill(lines.getLine('Luck', task.id), nameOf(luck.id)));
  }
}
