import { ease, instantiate, type Node, Picture, tween } from '@/engine';

/** Distance of the dust on each side in widths of the house, and the size of a puff. */
const PUFFS = [
  [-0.62, 0.5],
  [-0.4, 0.7],
  [-0.14, 0.56],
  [0.16, 0.6],
  [0.42, 0.72],
  [0.64, 0.48],
] as const;
/** The feet of the walls, in heights of the house from its middle. */
const FOOT = -0.34;
const SECONDS = 0.9;

/** A house of the city has risen: it swells and settles in a cloud of dust, and its plate turns to the new level. */
export function raise(house: Node, plate: Node): void {
  tween(house).to(0.14, { scale: 1.08 }, ease.sineOut).to(0.28, { scale: 1 }, ease.backOut).start();
  const { scale } = plate;
  plate.scaleY = 0;
  tween(plate).delay(0.15).to(0.25, { scaleY: scale }, ease.backOut).start();
  for (const [side, size] of PUFFS) {
    blow(house, side, size);
  }
}

function blow(house: Node, side: number, size: number): void {
  const puff = instantiate(
    <node
      name="dust"
      size={[210, 84]}
      color={0xf2e2bc}
      x={side * 0.4 * house.width}
      y={FOOT * house.height}
      scale={size * 0.5}
    >
      <Picture sizing="custom" path="ui/world/cloud" />
    </node>,
  );
  house.addChild(puff);
  tween(puff)
    .to(SECONDS, { x: side * house.width, scale: size * 1.8 }, ease.quintOut)
    .call(() => puff.destroy())
    .start();
  tween(puff).to(SECONDS, { opacity: 0 }, ease.sineIn).start();
}
