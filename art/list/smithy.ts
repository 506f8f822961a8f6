import type { List } from '../paint/List';

/** The smithy, and the hearth where silver rebuilds a thing. */
export default {
  pictures: {
    'ui/scenes/smithy': ['{forge,glow,spark}'],
    'ui/scenes/rebuild': ['{hearth,anvil,metal,surface,shine,lid}', 'handle/{chosen,resting}'],
  },
} satisfies List;
