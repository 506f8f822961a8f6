/*
 * Paints a walled city from back to front: ground, far walls, the pieces and towers within, near
 * walls, then the gate and the front tower. Nothing is hidden afterwards, so this order alone
 * decides what covers what.
 */
import { wallTower } from '../buildings';
import { type Placed, paintPlaced, put, scaled } from '../Piece';
import { ground } from '../Space';
import { type Stretch, Strip } from '../Strip';
import type { Season } from '../seasons';
import { paintCityWall } from '../terrain';

const WALL_HEIGHT = 36;
const tower = (x: number, y: number) => put(scaled(wallTower('corner'), 0.8), x, y);

/** A walled city seen from outside: its far walls, what stands within, and the near walls with a gate. */
export function paintFortress(
  pen: CanvasRenderingContext2D,
  season: Season,
  halfLength: number,
  halfDepth: number,
  within: readonly Placed[],
): void {
  const [a, b] = [halfLength, halfDepth];
  const wall = (stretch: Stretch) => paintCityWall(pen, new Strip(stretch), WALL_HEIGHT, season);
  pen.fillStyle = season === 'winter' ? '#e4e7e0' : '#c6b98c';
  pen.fill(ground.face([-a, -b], [a, -b], [a, b], [-a, b]));
  wall({ x: -a, from: -b, to: b, half: 6 });
  wall({ y: -b, from: -a, to: a, half: 6 });
  paintPlaced(pen, [...within, tower(-a, -b), tower(-a, b), tower(a, -b)], season);
  wall({ y: b, from: -a, to: a, half: 6 });
  wall({ x: a, from: -b, to: b, half: 6 });
  const gate = new Path2D();
  // Steps of 0.125 are exact in binary, so part ends on exactly 1 and the root never gets a
  // negative number. The arch is 30 wide and 28 high, 8 below the wall's top.
  for (let part = -1; part <= 1; part += 0.125) {
    gate.lineTo(...ground.at([part * 15, b, 28 * Math.sqrt(1 - part * part)]));
  }
  pen.fillStyle = '#4a2a1c';
  pen.fill(gate);
  paintPlaced(pen, [tower(a, b)], season);
}
