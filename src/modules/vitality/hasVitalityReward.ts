/*
 * Weighs the server's vitality info against the static liveness tables and stops at the first
 * thing that can be claimed. A national war swaps the list of chests, while the tasks come from
 * the same table either way.
 */
import type { Answers } from '@/network/protocol/Protocol';
import { isClaimable } from '@/rules/vitality';
import { StaticData } from '@/static_data/StaticData';

/** Whether today's check-in, tasks or chests have something for a player of this level. */
export function hasVitalityReward(info: Answers['S_2_C_VITALITY_INFO'], level: number): boolean {
  const { livenessJson } = StaticData.instance;
  const tasks = livenessJson.getItemByKey('Task');
  const list = info.inNationalWar === 1 ? 'RLLivenessList' : 'LivenessList';
  const chests = Object.values(livenessJson.getItemByKey(list)[0].Liveness);
  // An id missing from the table gives `undefined <= level`, which is false, so `isClaimable`
  // never gets an undefined task.
  const isTaskReady = ({ id, num }: { id: number; num: number }) =>
    tasks[id]?.needlevel <= level && isClaimable(tasks[id], num);
  // Bit `index` of `rewardTaken` marks a chest as emptied: a value of 5 rules out chests 0 and 2,
  // whatever the credit.
  const isChestReady = (chest: { credit: number }, index: number) =>
    info.credit >= chest.credit && (info.rewardTaken & (1 << index)) === 0;
  return info.needCheckin === 1 || info.VitalityItem.some(isTaskReady) || chests.some(isChestReady);
}
