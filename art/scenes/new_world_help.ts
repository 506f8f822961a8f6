import { at, line, type Pen, picture, SCREEN, write } from '../brush';
import type { Drawing } from '../Drawing';
import type { Country } from '../faces';
import { SIDES } from '../land/maps';
import { paintBlock } from '../troops/ranks';
import type { Point } from '../world/Space';
import { curve } from '../world/scenes/stream';
import war from './country_war';
import lands from './lands';
import marks from './marks';
import map, { CITIES, wayThrough } from './new_world';
import result from './war_result';

/** Size of the pictures that introduce the new world, one a page. */
const SIZE = [800, 400] as const;

/** Lays a drawing with its middle at a place. */
const lay = (pen: Pen, drawing: Drawing, x: number, y: number, scale = 1, turn = 1) =>
  at(pen, x, y, scale, () => {
    pen.scale(turn, 1);
    pen.translate(-drawing.width / 2, -drawing.height / 2);
    drawing.paint(pen);
  });

/** Cuts a page out of the painting of a whole screen, with this place of it in the upper left corner. */
const cut = (pen: Pen, painting: Drawing, x: number, y: number, scale = 1) =>
  at(pen, scale * (SCREEN.left - x), scale * (SCREEN.top - y), scale, () => painting.paint(pen));

const HOLDERS: readonly Country[] = ['qun', 'shu', 'wu', 'wei'];

/** The land round a place, with its cities and their flags, and what lies on its roads. */
function paintLand(pen: Pen, [x, y]: Point, scale: number, onRoads?: () => void): void {
  pen.scale(scale, scale);
  pen.translate(SIZE[0] / 2 / scale - x, SIZE[1] / 2 / scale - y);
  map.land.paint(pen);
  onRoads?.();
  for (const city of CITIES.toSorted((one, other) => one.y - other.y)) {
    const kind = city.icon.replace(/.*\/|\..*/g, '');
    lay(pen, map.city(kind), city.x, city.y - 8);
    if (city.cityType > 1 && city.cityType < 6)
      lay(pen, marks.flag(HOLDERS[city.country]!), city.x - 74, city.y - 22, 1.5);
  }
}

const realm = picture(...SIZE, (pen) => paintLand(pen, [1500, 980], 0.42));

/** The player's troop on its red road, to where its legion gathers. */
const march = picture(...SIZE, (pen) => {
  const way = wayThrough('襄阳-宛城-许昌');
  const [[homeX, homeY], [goalX, goalY]] = [way[0]!, way.at(-1)!];
  const middle = [(homeX + goalX) / 2, (homeY + goalY) / 2 - 50] as const;
  paintLand(pen, middle, 0.74, () => {
    pen.lineCap = 'round';
    for (const [width, colour] of [
      [37, 'rgba(255,196,70,0.28)'],
      [19, '#5a1f10'],
      [13, '#d8402a'],
    ] as const)
      line(pen, curve(way), width, colour);
  });
  const [x, y] = way[Math.floor(way.length * 0.4)]!;
  lay(pen, marks.ring('gold'), x, y, 0.8);
  lay(pen, marks.march('shu'), x, y - 62, 1.7);
  lay(pen, marks.pennon, goalX, goalY - 110, 1.9);
  write(pen, '集结', goalX, goalY - 114, 46, '#fff3cf');
});

/** Men of one country before the gate of another. */
const siege = picture(...SIZE, (pen) => {
  cut(pen, war.land, 470, 170);
  for (const [side, x, y] of [
    ['shu', 110, 176],
    ['shu', 210, 262],
    ['wei', 90, 360],
  ] as const) {
    const [letter, colour, livery] = SIDES[side];
    paintBlock(pen, { soldier: { weapon: 'spear', livery, shield: true }, letter, colour, x, y });
  }
  const [letter, colour, livery] = SIDES.wu;
  const guards = { soldier: { weapon: 'spear', livery, shield: true }, letter, colour } as const;
  paintBlock(pen, { ...guards, x: 392, y: 262, left: true });
  lay(pen, war.meeting, 304, 226, 1.2);
});

const fields = picture(...SIZE, (pen) => {
  cut(pen, lands.valley, 440, 90);
  for (const [holders, x, y] of [
    ['5', 200, 120],
    ['0', 610, 130],
    ['3', 210, 330],
    ['2', 620, 330],
  ] as const)
    lay(pen, lands.estate('huge', holders), x, y);
  lay(pen, marks.flag('shu'), 116, 84, 1.1);
  lay(pen, marks.flag('wu'), 126, 294, 1.1);
  lay(pen, marks.flag('wei'), 536, 294, 1.1);
  lay(pen, lands.guard, 130, 176);
});

/** The countries that have lost carry the one that has won. */
const glory = picture(...SIZE, (pen) => {
  cut(pen, result.field('shu'), -30, 34, 0.86);
  lay(pen, result.winner('shu'), 400, 174, 0.86);
  lay(pen, result.bearer('second', 'wei'), 163, 247, 0.53);
  lay(pen, result.bearer('third', 'wu'), 637, 247, 0.53, -1);
});

export default { realm, march, siege, fields, glory };
