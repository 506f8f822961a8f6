import { fading, picture, rect } from '../../brush';
import type { Drawing } from '../../Drawing';
import { downwards } from '../../ramp';
import { BUILDINGS, buildingPiece } from '../buildings';
import { paintPlaced, stand } from '../Piece';
import { crates, logs } from '../props';
import { ground } from '../Space';
import { paintCity } from './paintCity';
import { SITES } from './plan';

const [WIDTH, HEIGHT] = [1116, 588];
/** The middle of the house in the picture, and the room that it may fill: boards lie over the rest. */
const HOUSE = { x: 440, y: 250, width: 600, height: 430 } as const;

/** A building from near, on its own ground in the city, with what its next level is built from. */
export function fromNear(name: string): Drawing | undefined {
  const [building, place] = [BUILDINGS[name], SITES[name]];
  if (!building || !place) return undefined;
  const { left, top, right, bottom } = buildingPiece(building).box;
  const scale = Math.min(2.5, HOUSE.width / (right - left), HOUSE.height / (bottom - top));
  const [x, y] = ground.at(place);
  /** The upper left corner of the picture on the map of the city. */
  const seenX = x + (left + right) / 2 - HOUSE.x / scale;
  const seenY = y + (top + bottom) / 2 - HOUSE.y / scale;
  const view = {
    left: seenX,
    top: seenY,
    right: seenX + WIDTH / scale,
    bottom: seenY + HEIGHT / scale,
  };
  const { plan, space, depth } = building.house;
  const [corner] = space.at([plan.halfLength, plan.halfDepth]);
  const stock = [
    stand(logs, x + corner + 46, y + depth - 6),
    stand(crates, x + corner + 86, y + depth - 26),
  ];
  const drawing = picture(WIDTH, HEIGHT, (pen) => {
    pen.save();
    pen.scale(scale, scale);
    pen.translate(-seenX, -seenY);
    paintCity(pen, 'spring', view);
    paintPlaced(pen, stock, 'spring');
    pen.restore();
    const dusk = downwards(pen, fading('#16090a', 0, 0.92), HEIGHT - 170, HEIGHT - 20);
    rect(pen, 0, HEIGHT - 170, WIDTH, 170, dusk);
  });
  return { ...drawing, density: 1 };
}
