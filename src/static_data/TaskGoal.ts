/** Repeated action that tasks count. */
export type Deed =
  | 'login'
  | 'victory'
  | 'elite'
  | 'raid'
  | 'occupy'
  | 'plunder'
  | 'build'
  | 'harvest'
  | 'draft'
  | 'patrol'
  | 'develop'
  | 'orders'
  | 'recruit'
  | 'drill'
  | 'feast'
  | 'insight'
  | 'soldiers'
  | 'dress'
  | 'forge'
  | 'rebuild'
  | 'skill'
  | 'levy'
  | 'shop'
  | 'workshop'
  | 'research'
  | 'talk'
  | 'arena'
  | 'jar'
  | 'hunt'
  | 'tower'
  | 'explore'
  | 'boss'
  | 'appoint'
  | 'horse'
  | 'sail'
  | 'donate'
  | 'siege'
  | 'spy'
  | 'scout'
  | 'dispatch'
  | 'caravan'
  | 'court'
  | 'confide'
  | 'spend';

/** Reached value that tasks check. */
export type Feat =
  'city' | 'building' | 'enemy' | 'lord' | 'generals' | 'general' | 'gear' | 'corps';

/** Goal of a task. */
export interface TaskGoal {
  goal: Deed | Feat;
  /** Building or enemy of the goal, to which the task's link leads. */
  of?: number;
  /** The enemy's chapter. */
  at?: number;
  /** Required count, amount or level. */
  total: number;
  /** Place of the task, a row of "Forward". */
  forwardId?: number;
}
