import type { List } from '../paint/List';

/** The port, the channel and the ships on it. */
export default {
  pictures: {
    'ui/scenes/sea_trade': [
      '{harbour,quay,channel}',
      'ship/{back,front,sign}',
      'sailing/{shu,wu,wei}',
      'crate/{back,front}',
      'ring/{ffc84e,ff5a3a}',
    ],
  },
  clips: ['effect/ui/sea_trade/{ship,water,going,open,close}'],
} satisfies List;
