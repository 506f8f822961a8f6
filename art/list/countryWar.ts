/*
 * Lists still pictures and clips for the sieges and their results. Under `like`, two of the `tz_`
 * clips are paired with the other two.
 */
import type { List } from '../paint/List';

/**
 * Carries its own braces, so `{seal,holder}/` before it gives 2 × 4 = 8 names. The lists without
 * `qun` are spelled out instead.
 */
const COUNTRIES = '{qun,shu,wu,wei}';

/** The sieges of the new world, and what a war comes to. */
export default {
  pictures: {
    'ui/scenes/country_war': [
      '{land,won,lost,stroke,stone,own}',
      `{seal,holder}/${COUNTRIES}`,
      'flag/{shu,wu,wei}',
      'sign/{life,wall}',
    ],
    'ui/scenes/war_result': [
      'stroke',
      'medal/{1,2,3}',
      '{field,winner}/{shu,wu,wei}',
      'bearer/{second,third}/{shu,wu,wei}',
    ],
  },
  clips: [
    'effect/battle_group/tz_{atk_1,atk_2,def_3,def_4}',
    'effect/new_world/{wall_atk,wall_fly,wall_hit,xsj_start_fight,fire,thrower}',
  ],
  like: {
    'effect/battle_group/tz_atk_1': 'effect/battle_group/tz_atk_2',
    'effect/battle_group/tz_def_3': 'effect/battle_group/tz_def_4',
  },
} satisfies List;
