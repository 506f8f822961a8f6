/*
 * Describes two stops of the tour: the hunting screen, and a hunt started there with btn1.
 */
import { tour, type Visitor } from '@test/tour/Stop';

export default tour(
  { see: 'HUNTING_VIEW' },
  {
    see: 'HUNTING_VIEW',
    as: 'run',
    from: 'HUNTING_VIEW',
    first: ({ player }: Visitor) => player.pass(1),
    tap: 'btn1',
    // Running animals overlap.
    isFine: 'text over text',
  },
);
