/*
 * Looks up a completed chain by its id and shows a toast for each goods reward, then one for its
 * effect; an id without a record shows nothing.
 */
import { StaticData } from '@/static_data/StaticData';
import { informOf } from '@/utils/inform';
import { effectOf, goodsOf } from './hitText';

/** Shows the reward of a completed chain. */
export function tellHit(id: number): void {
  const hit = StaticData.instance.eventHitJson.getItemById(id);
  for (const reward of hit ? [...goodsOf(hit), effectOf(hit)] : []) {
    informOf(reward);
  }
}
