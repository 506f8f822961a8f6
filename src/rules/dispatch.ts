import { MATERIAL_SPEED_IDENT } from './eliteForces';

/** Seconds that they are away. */
export const DISPATCH_TIME = 7200;
/** Gold for each task that is exchanged for another one. */
export const EACH_TASK_REFRESH_COST = 11;
/** Possible wishes: the skill books, and the cards that speed up forces. */
export const MATERIAL_IDS = [73, 74, 75, 76, 77, 78, 79, 80, 81, 82, MATERIAL_SPEED_IDENT] as const;

/** Whether a mission brings at most one of a material, as with cards that save hours. */
export const comesAlone = (material: number): boolean => material === MATERIAL_SPEED_IDENT;

/** A general brings the arms of both of his soldiers. */
export type Arms = readonly [number, number];

/** Whether each slot finds the arm that it asks for. An arm that somebody brings serves one slot. */
export function fitSlots(needs: readonly number[], sent: readonly Arms[]): boolean[] {
  const pool = sent.flat();
  return needs.map((need) => {
    const place = need > 0 ? pool.indexOf(need) : -1;
    if (place >= 0) {
      pool.splice(place, 1);
    }
    return place >= 0;
  });
}

/** The chance of the whole prize in percent: all arms that a task asks for make it certain. */
export const chanceOfSuccess = (grade: number, fits: number): number =>
  50 + Math.trunc((50 / grade) * fits);

/** Bonus of each level of the army office for the prizes. */
export const SHARE_OF_OFFICE = 0.001;

export const withOffice = (count: number, officeLevel: number): number =>
  Math.floor(count + officeLevel * count * SHARE_OF_OFFICE);
