import { ease, instantiate, type Node, Picture, type Point, tween } from '@/engine';
import { BLADE, HAUNTS, onScreen } from './soulPlaces';

const SPARKS = 9;
const STEP = 0.05;
const FLIGHT = 0.5;

/** Seconds until the first spark arrives, and until everybody has seen what they bring. */
export const ARRIVAL = FLIGHT;
export const POURING = FLIGHT + 1.2;

/** Sparks fly from the weapon to each soul that has gained something. */
export function pourSouls(sky: Node, gains: readonly number[]): void {
  for (const [soul, haunt] of HAUNTS.entries()) {
    if (gains[soul] > 0) {
      for (let spark = 0; spark < SPARKS; spark++) {
        fly(sky, onScreen(BLADE), onScreen(haunt), spark, haunt.colour);
      }
    }
  }
}

function fly(sky: Node, from: Point, to: Point, index: number, colour: number): void {
  const spark = instantiate(
    <node size={[48, 48]} color={colour} opacity={0} x={from.x} y={from.y}>
      <Picture sizing="custom" path="ui/scenes/souls/spark" />
    </node>,
  );
  sky.addChild(spark);
  // The sparks fan out and meet again.
  const side = (index - (SPARKS - 1) / 2) * 22;
  const [across, up] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(across, up);
  const bend = (part: number): Point => ({
    x: from.x + part * across - (up / length) * side,
    y: from.y + part * up + (across / length) * side,
  });
  tween(spark)
    .delay(index * STEP)
    .to(0, { opacity: 255 })
    .bezier(FLIGHT, [bend(0.2), bend(0.7), to], ease.sineInOut)
    .call(() => spark.destroy())
    .start();
}
