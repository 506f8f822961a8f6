/*
 * Checks the painted world in four ways: that building pictures are whole and stay within their
 * bounds, that the static tables agree with the computed places, that ways and purses stay
 * visible, and that the city's tiles meet without seams. The tests paint onto real sheets and read
 * the pixels back, mostly through `coverOf`, so they judge the result and not the drawing calls.
 * The tile tests compare each tile strip with the same strip of the ground painted in one go. The
 * last group samples other places and checks which paths `findWorldPicture` declines.
 */
import castleMap from '@assets/static_data/cn/CastleMap.json';
import layout from '@assets/static_data/cn/H5Cfg.json';
import { describe, expect, it } from 'vitest';
import type { Drawing } from '../Drawing';
import { sheet } from '../onNode';
import { findWorldPicture } from '.';
import { BUILDINGS, buildingPiece } from './buildings';
import { CityGround } from './city/CityGround';
import { MAP, PURSES, SITES, WALKS } from './city/plan';
import { tablePlace } from './city/tables';
import { put } from './Piece';
import { steps } from './Roof';
import { SEASONS, type Season } from './seasons';

const CITY = 'images/modules/main_city';
/**
 * The file name without folder and extension; an icon that several objects share appears here more
 * than once, hence the Set in the first test.
 */
const names = Object.values(castleMap.Object).map(({ icon }) => /(\w+)\.png$/.exec(icon)![1]!);

/** Coverage of each pixel, from 0 to 255. */
function coverOf({ width, height, paint }: Drawing): (x: number, y: number) => number {
  const { pen } = sheet(width, height);
  paint(pen);
  const { data } = pen.getImageData(0, 0, width, height);
  // A pixel takes four bytes and the fourth is its alpha. On a sheet 100 wide, (2.5, 1) reads byte
  // 4 * (100 + 2) + 3 = 411. Fractions are rounded down, but an x outside the sheet would silently
  // read a neighbouring row.
  return (x, y) => data[4 * (Math.floor(y) * width + Math.floor(x)) + 3]!;
}

describe('buildings', () => {
  it.each(SEASONS)('are painted whole in %s', (season) => {
    for (const name of new Set(names)) {
      const picture = findWorldPicture(`${CITY}/${season}/${name}_1`)!;
      const { width, height } = picture;
      const cover = coverOf(picture);
      // Samples along the four edges; since the largest must be 0, even a faint smoothed pixel on
      // the rim fails the test.
      const rim = [
        ...steps(0, width - 1, width - 1).flatMap((x) => [cover(x, 0), cover(x, height - 1)]),
        ...steps(0, height - 1, height - 1).flatMap((y) => [cover(0, y), cover(width - 1, y)]),
      ];
      expect(Math.max(...rim), `${name} reaches beyond its picture`).toBe(0);
      // Fully opaque samples down the middle column; in a picture 300 high there must be more than
      // 100 of them, though they need not be adjacent.
      const middle = steps(0, height - 1, height - 1).filter((y) => cover(width / 2, y) === 255);
      expect(middle.length, name).toBeGreaterThan(height / 3);
    }
  });

  it('stand where the tables say; after a change run art/world/city/placeBuildings.ts', () => {
    for (const { ident, icon, x, y } of Object.values(castleMap.Object)) {
      const place = tablePlace(/(\w+)\.png$/.exec(icon)![1]!);
      // The cast to '0' only satisfies the type of the JSON; the real key is the object's `ident`.
      // The layout entry may hold further fields besides those of the place.
      expect(layout.Map[0]!.Object[`${ident}` as '0']).toMatchObject(place);
      expect({ x, y }).toEqual({ x: place.x, y: place.y });
    }
  });

  it('leave the ways of people and the purses in sight', () => {
    const ways = WALKS.flatMap((walk) =>
      walk.slice(1).flatMap(([toX, toY], index) => {
        // `slice(1)` shifts the index by one, so `walk[index]` is the corner before (toX, toY).
        // Between (0, 0) and (40, 20) a part of 0.5 gives the point (20, 10).
        const [x, y] = walk[index]!;
        return steps(0, 1, 40).map((part) => [x + (toX - x) * part, y + (toY - y) * part] as const);
      }),
    );
    const { width, height } = MAP;
    const cover = coverOf({
      width,
      height,
      paint(pen) {
        // Places are measured from the middle of the map, so the origin moves there before any
        // building is placed.
        pen.translate(width / 2, height / 2);
        for (const [name, [x, y]] of Object.entries(SITES)) {
          const placed = put(buildingPiece(BUILDINGS[name]!), x, y);
          // Without save and restore the shift of one building would be added to that of the next.
          pen.save();
          pen.translate(placed.x, placed.y);
          placed.piece.paint(pen, 'spring');
          pen.restore();
        }
      },
    });
    // Map points have y pointing up from the middle, pixels have it pointing down from the top: on
    // a map 600 high, y = 100 falls on row 200. Cover up to 100 of 255 is tolerated, so faint
    // edges do not count as hiding.
    const hidden = [...ways, ...PURSES].filter(
      ([x, y]) => cover(x + width / 2, height / 2 - y) > 100,
    );
    // Comparing with an empty list makes a failure print the hidden points themselves.
    expect(hidden).toEqual([]);
  });
});

describe('tiles of the main city', () => {
  const { tileWidth, tileHeight } = MAP;
  // Width in pixels of the strips compared on either side of a seam.
  const STRIP = 6;

  /** The colours of a part of a tile; its corner lies at `left`, `top` of the tile. */
  function pixels(season: Season, tile: number, left: number, top: number, w: number, h: number) {
    // A tile is painted on a sheet of its own, exactly its size, so whatever it draws past its
    // border is lost, as it is in use.
    const { pen } = sheet(tileWidth, tileHeight);
    findWorldPicture(`${CITY}/${season}/nc_2_${tile}`)!.paint(pen);
    return pen.getImageData(left, top, w, h).data;
  }

  /** Part of the whole map, painted at once. */
  function whole(season: Season, left: number, top: number, width: number, height: number) {
    const { pen } = sheet(width, height);
    // Moves the map point (left, top) to the corner of the sheet; `view` names the same rectangle
    // in map coordinates for the ground.
    pen.translate(-left, -top);
    const view = { left, top, right: left + width, bottom: top + height };
    new CityGround(pen, season, view).paint();
    return pen.getImageData(0, 0, width, height).data;
  }

  /** Edges of shapes may be smoothed a little differently; whatever is missing weighs far more. */
  const difference = (one: Uint8ClampedArray, other: Uint8ClampedArray) =>
    one.reduce((sum, value, index) => sum + Math.abs(value - other[index]!), 0) / one.length;

  it('join without a seam', () => {
    // The border between the first and second column, and the one between the two rows. With a map
    // 3000 wide and tiles of 1000, seamX is -500.
    const [seamX, seamY] = [-MAP.width / 2 + tileWidth, 0];
    const right = whole('spring', seamX, -tileHeight, STRIP, tileHeight);
    // The limit is a mean per colour byte: a strip of 6 by 500 pixels has 12000 bytes, so its
    // differences may add up to just under 3600.
    expect(difference(pixels('spring', 2, 0, 0, STRIP, tileHeight), right)).toBeLessThan(0.3);
    // The other side of the same seam: the last columns of tile 1 against the strip that ends at
    // seamX.
    const left = whole('spring', seamX - STRIP, -tileHeight, STRIP, tileHeight);
    const edge = pixels('spring', 1, tileWidth - STRIP, 0, STRIP, tileHeight);
    expect(difference(edge, left)).toBeLessThan(0.3);
    // Tile 5 lies right below tile 2, so its upper edge checks the seam between the rows, here in
    // winter.
    const below = whole('winter', seamX, seamY, tileWidth, STRIP);
    expect(difference(pixels('winter', 5, 0, 0, tileWidth, STRIP), below)).toBeLessThan(0.3);
  });
});

describe('places', () => {
  it.each([
    'ui/login/title_bg',
    'ui/login/signin_logo',
    'ui/world/junk_han',
    'images/battle_bg/night',
    'images/MapBg/area_river',
    'images/MapBg/world',
    'images/NewWorld/map_4',
    'images/NewWorld/yiji',
    'images/MapIcon/WorldIcon/farm_2',
    'images/common/country/country_1_1',
    'images/tower/ta005',
    'images/ConfidantScene/scene_2',
  ])('paints %s', (path) => {
    const picture = findWorldPicture(path)!;
    // One opaque point a little below the middle shows that something solid was painted there.
    expect(coverOf(picture)(picture.width / 2, picture.height * 0.55)).toBe(255);
  });

  it('leaves flags and things to others', () => {
    // Only a suffix separates this path from `country_1_1` above, which does have a picture.
    expect(findWorldPicture('images/common/country/country_1')).toBeUndefined();
    expect(findWorldPicture('images/NewWorld/LegionIcon/ghjt3')).toBeUndefined();
    expect(findWorldPicture('images/Child/d1473_1')).toBeUndefined();
  });
});
