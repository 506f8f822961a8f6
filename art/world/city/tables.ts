import { BUILDINGS, buildingPiece, houseShadow } from '../buildings';
import { middleOf } from '../pictureOf';
import { ground } from '../Space';
import { MAP, SITES } from './plan';

/** Positions of a building, its shadow and its name plate in the game's tables; y runs up. */
export interface TablePlace {
  x: number;
  y: number;
  shadow_x: number;
  shadow_y: number;
  name_x: number;
  name_y: number;
  zIndex: number;
}

/** The name plate hangs below the front corner of the house. */
const PLATE_DROP = 10;

/** Computes the places that put a building's pictures onto its ground. */
export function tablePlace(name: string): TablePlace {
  const { house } = BUILDINGS[name]!;
  const [x, y] = ground.at(SITES[name]!);
  const picture = middleOf(buildingPiece(BUILDINGS[name]!));
  const shadow = middleOf(houseShadow(house));
  const [corner] = house.space.at([house.plan.halfLength, house.plan.halfDepth]);
  return {
    x: Math.round(x + picture.x),
    y: -Math.round(y + picture.y),
    shadow_x: Math.round(x + shadow.x),
    shadow_y: -Math.round(y + shadow.y),
    name_x: Math.round(corner - picture.x),
    name_y: -Math.round(house.depth + PLATE_DROP - picture.y),
    zIndex: Math.round(y + MAP.height / 2),
  };
}
