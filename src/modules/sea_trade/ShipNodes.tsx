import { Animator, BentPicture, Picture, Sprite } from '@/engine';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import { TradeShip } from './TradeShip';
import { WindInSail } from './WindInSail';

const SCENE = 'ui/scenes/sea_trade/ship/';
const EFFECTS = 'effect/ui/sea_trade/';
/** The great sails, from the middle of the waterline. */
const MAIN = { x: 6, y: 236 } as const;
const FORE = { x: 180, y: 192, scale: [0.6, 0.74] } as const;
/** The middle of the pictures, from there. */
const PICTURE = { x: 10, y: 200, size: [760, 540] } as const;

const Sail = ({ name, ...place }: { name: string } & Partial<typeof MAIN | typeof FORE>) => (
  <node name={name} {...place}>
    <Sprite />
    <Animator />
    <BentPicture />
    <WindInSail />
  </node>
);

/** The player's ship: its hull in two halves, with the sails that move between them. */
export const ShipNodes = ({ scale, y }: { scale: number; y: number }) => (
  <node name="going_boat" scale={scale} y={y}>
    <TradeShip _sailSp={`${EFFECTS}open/frame_3`} _sailCloseSp={`${EFFECTS}close/frame_3`} />
    <Wave of="y" by={3} every={3} />
    <Pic path={`${SCENE}back`} {...PICTURE} />
    <Sail name="sail_small" {...FORE} />
    <Sail name="sail" {...MAIN} />
    <Pic path={`${SCENE}sign`} size={[90, 90]} x={2} y={190} />
    <Pic path={`${SCENE}front`} {...PICTURE} />
    <node name="water" y={-24}>
      <Picture />
      <Animator />
    </node>
  </node>
);
