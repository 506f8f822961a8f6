/** What players do again and again. Those of features that are still to come are named already. */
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
  | 'trade'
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
  | 'siege';

/** What players have reached, or have in the end. */
export type Feat =
  | 'city'
  | 'building'
  | 'enemy'
  | 'lord'
  | 'generals'
  | 'heroes'
  | 'veteran'
  | 'weapon'
  | 'confidants';

/** What a task asks for. */
export interface TaskGoal {
  goal: Deed | Feat;
  /** Which building, which enemy, or of which quality. */
  of?: number;
  /** How often, how many or how high. */
  total: number;
}
