/** What players do again and again. */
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

/** What players have reached, or have in the end. */
export type Feat =
  'city' | 'building' | 'enemy' | 'lord' | 'generals' | 'general' | 'gear' | 'corps';

/** What a task asks for. */
export interface TaskGoal {
  goal: Deed | Feat;
  /** Which building or enemy it is about; the way to the task leads there. */
  of?: number;
  /** The enemy's chapter. */
  at?: number;
  /** Required count, amount or level. */
  total: number;
  /** Place of the task, a row of "Forward". */
  forwardId?: number;
}
