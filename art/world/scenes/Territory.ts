/*
 * Paints the map of a country around places that a game has already fixed. The plan gives size,
 * season, relief and the places to keep open, while dice made from the name decide the rest.
 * Ground, streams and ways come first; then a loose grid is walked and each piece it suggests is
 * tested against the open places and the banks before it is placed. Mist, clouds and a dark rim
 * close the picture. The steps share one Dice, so their order influences the result.
 */
import type { Drawing } from '../../Drawing';
import { type Dice, dice } from '../../dice';
import { downwards, faint, mix, outwards } from '../../ramp';
import { housePiece, smallHouse } from '../buildings';
import { paintCloud, paintMassif, paintMist, tonesOf } from '../mountains';
import { box, type Piece, type Placed, paintPlaced, scaled } from '../Piece';
import { pine, tree } from '../plants';
import { field } from '../props';
import { steps } from '../Roof';
import type { Point } from '../Space';
import { SEASON_LOOKS, type Season } from '../seasons';
import { paintTrail } from '../terrain';
import { paintStreams } from './stream';

/** A country seen from a high hill: what lies in it, and what must be left open. */
export interface TerritoryPlan {
  width: number;
  height: number;
  season: Season;
  /** Amount of mountains, from 0 for open land to 1 for as many as possible. */
  relief: number;
  /** Positions of the game's armies, cities or fields. */
  open: readonly Point[];
  /** The way that leads from one of these places to the next. */
  road?: boolean;
  /** Narrow roads; whatever grows keeps off them. */
  trails?: readonly (readonly Point[])[];
  streams?: readonly (readonly Point[])[];
}

/** Free space round an open place: on each side, above and below. */
const ROOM = { aside: 74, above: 70, below: 46 };

/**
 * Serves a single painting, because its dice move on with each roll.
 */
class Territory {
  private readonly _look;
  private readonly _chance: Dice;
  /** Points of the streams and trails, at small distances. */
  private readonly _banks: readonly Point[];

  constructor(
    private readonly _pen: CanvasRenderingContext2D,
    private readonly _plan: TerritoryPlan,
    name: string,
  ) {
    this._look = SEASON_LOOKS[_plan.season];
    this._chance = dice(name);
    // Lines are broken into points because `_isFree` tests points only; a long stretch between two
    // corners would otherwise go unnoticed beneath a piece.
    this._banks = [...(_plan.streams ?? []), ...(_plan.trails ?? [])].flatMap(dotted);
  }

  paint(): void {
    const { _pen: pen } = this;
    const { width, height, season, open, road, streams = [], trails = [] } = this._plan;
    this._paintGround();
    const frozen = this._look.snow;
    paintStreams(
      pen,
      streams.map((points) => ({ points, width: 26, frozen })),
    );
    for (const trail of trails) paintTrail(pen, trail, 9, season);
    // A road ties the places together; without one, each place gets a soft patch of paving to
    // stand on.
    if (road) this._paintRoad();
    else for (const [x, y] of open) this._paintSoft(x, y, 92, this._look.paving, 0.9);
    paintPlaced(pen, this._settle(), season);
    this._paintRim(width, height);
  }

  private _paintGround(): void {
    const { _pen: pen, _look: look } = this;
    const { between, pick } = this._chance;
    const { width, height } = this._plan;
    const soil = look.ground.map(
      ([place, colour]) => [place, mix(colour, '#e6d8ae', 0.3)] as const,
    );
    pen.fillStyle = downwards(pen, soil, 0, height);
    pen.fillRect(0, 0, width, height);
    for (let patch = 0; patch < 40; patch++) {
      const [x, y, radius] = [between(0, width), between(0, height), between(90, 260)];
      this._paintSoft(x, y, radius, pick(look.patches), 0.55);
    }
  }

  private _paintSoft(x: number, y: number, radius: number, colour: string, strength: number) {
    const { _pen: pen } = this;
    const soft = [
      [0, faint(colour, strength)],
      [1, faint(colour, 0)],
    ] as const;
    pen.save();
    pen.translate(x, y);
    // Flattened like ground seen at a slant: a radius of 92 reaches only about 41 up and down.
    pen.scale(1, 0.45);
    pen.fillStyle = outwards(pen, soft, 0, 0, radius);
    pen.fillRect(-radius, -radius, 2 * radius, 2 * radius);
    pen.restore();
  }

  private _paintRoad(): void {
    const { _pen: pen, _look: look } = this;
    const { open, season } = this._plan;
    paintTrail(pen, open, 20, season);
    const dots = new Path2D();
    // On an empty path the first `lineTo` merely sets the starting point, so no `moveTo` is
    // needed.
    for (const [x, y] of open) dots.lineTo(x, y);
    // Dashes of 2 with round caps of width 4 look like dots about 6 long with gaps of 9.
    pen.setLineDash([2, 13]);
    pen.lineCap = 'round';
    pen.lineWidth = 4;
    pen.strokeStyle = faint(look.snow ? '#6f8790' : '#8a5a34', 0.5);
    pen.stroke(dots);
    // Dashes and caps are set back, or the outlines painted later would be dotted as well.
    pen.setLineDash([]);
    pen.lineCap = 'butt';
  }

  /** Mountains, woods, fields and hamlets on the remaining space. */
  private _settle(): Placed[] {
    const { between, next, pick } = this._chance;
    const { width, height, relief, season } = this._plan;
    const { near } = tonesOf(this._look.snow);
    const placed: Placed[] = [];
    // The box is what `_isFree` tests. The mist reaches beyond it and may drift into the kept
    // room.
    const mountain = (halfWidth: number, tall: number): Piece => ({
      box: box(-halfWidth, -tall, halfWidth, 20),
      paint: (pen) => {
        paintMist(pen, 0, 0, halfWidth * 1.2, 22, 0.5);
        paintMassif(pen, { x: 0, y: 8, halfWidth, height: tall, tones: near });
      },
    });
    // A piece without room is dropped, but its rolls are already spent. Moving an open place
    // therefore changes only which pieces are left out, not what the others look like.
    const add = (piece: Piece, x: number, y: number) => {
      if (this._isFree(piece, x, y)) placed.push({ piece, x, y });
    };
    for (let row = 50; row < height + 60; row += 62) {
      // A fresh start and uneven steps keep the columns of neighbouring rows from lining up.
      for (let column = between(-60, 40); column < width + 60; column += between(110, 170)) {
        const [x, y] = [column, row + between(-22, 22)];
        // Two waves make ranges instead of scattered peaks, and the relief both shifts and lifts
        // them. At 0 the waves must exceed 1.1 together; at 1 a sum above −0.9 is enough.
        const rises = Math.sin(x / 210 + relief * 9) + Math.sin(y / 130 - relief * 5) + 2 * relief;
        const kind = next();
        if (rises > 1.1) {
          add(mountain(between(66, 118), between(58, 112)), x, y);
        } else if (kind < 0.5) {
          // Each plant is tested by itself, so a wood beside a road or a place can be thinned out
          // rather than lost.
          for (let one = 0; one < 5; one++) {
            const size = between(0.55, 0.8);
            const plant = next() < 0.3 ? pine(size) : tree(pick(['round', 'tall']), next(), size);
            add(plant, x + between(-46, 46), y + between(-18, 18));
          }
        } else if (kind < 0.66 && season !== 'winter') {
          // Fields take the rolls from 0.5 to 0.66. In winter these fall through to the houses,
          // and from 0.8 on the spot stays empty.
          add(scaled(field(34, pick(['rice', 'grain'])), 0.7), x, y);
        } else if (kind < 0.8) {
          add(scaled(housePiece(smallHouse(pick(['thatch', 'slate']), next() < 0.5)), 0.5), x, y);
        }
      }
    }
    return placed;
  }

  private _isFree({ box: reach }: Piece, x: number, y: number): boolean {
    const { open } = this._plan;
    // The room is added to the piece's box, so `above` widens its lower edge. A mountain at y =
    // 300 whose box ends 20 lower is dropped for a place at 380, since 380 < 320 + 70, but may
    // stand for one at 395.
    const covers = ([openX, openY]: Point, { aside, above, below }: typeof ROOM) =>
      openX > x + reach.left - aside &&
      openX < x + reach.right + aside &&
      openY > y + reach.top - below &&
      openY < y + reach.bottom + above;
    // Streams and trails need less room than the places, so things may stand close to them.
    const bank = { aside: 16, above: 18, below: 16 };
    return !(
      open.some((place) => covers(place, ROOM)) || this._banks.some((place) => covers(place, bank))
    );
  }

  private _paintRim(width: number, height: number): void {
    const { _pen: pen } = this;
    const { between } = this._chance;
    for (const [x, y] of [
      [0.06, 0.05],
      [0.42, 0.03],
      [0.88, 0.06],
      [0.03, 0.93],
      [0.95, 0.9],
    ] as const) {
      paintMist(pen, x * width, y * height, 260, 60, 0.7);
      paintCloud(pen, x * width + between(-30, 30), y * height, between(0.7, 1));
    }
    const edge = [
      [0, 'rgba(70,48,24,0)'],
      [0.7, 'rgba(70,48,24,0)'],
      [1, 'rgba(50,32,16,0.3)'],
    ] as const;
    // Half the diagonal, so the shade is full exactly in the corners for any size of plan.
    pen.fillStyle = outwards(pen, edge, width / 2, height / 2, Math.hypot(width, height) / 2);
    pen.fillRect(0, 0, width, height);
  }
}

function dotted(points: readonly Point[]): Point[] {
  // Leaving out the first point shifts the index, so `points[index]` is the start of the stretch
  // that ends here. A single point gives nothing. The parts are shares of the stretch, so longer
  // stretches have wider spacing.
  return points.slice(1).flatMap(([toX, toY], index) => {
    const [x, y] = points[index]!;
    return steps(0, 1, 8).map((part): Point => [x + (toX - x) * part, y + (toY - y) * part]);
  });
}

/** The map of a country; its name decides by chance what the plan leaves open. */
export function territory(name: string, plan: TerritoryPlan): Drawing {
  const { width, height } = plan;
  // A new Territory for each call starts the dice afresh.
  return { width, height, paint: (pen) => new Territory(pen, plan, name).paint() };
}
