import type { List } from '../paint/List';

/** Two generals who fight alone. */
export default {
  clips: ['effect/battle/challenge/{challenge,TZTX002,TZTX003}'],
} satisfies List;
