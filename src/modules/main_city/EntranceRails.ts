import { Component, type Node } from '@/engine';

type Names = readonly string[];

/** Positions of the daily entrances at the edge, one below the other. */
const EDGE = { x: -40, y: -62, step: 77 };
/**
 * Place of the first rail, and the distance of its signs; the other entrances stand in rows beside
 * it.
 */
const RAIL = { x: -80, y: -62, step: 67 };
const SIGN_STEP = 62;
/** The seal with the kind, and the rims. */
const SEAL_ROOM = 40;
/** Longer rails would look out while the bar is folded: the signs draw closer. */
const LONGEST = 9 * SIGN_STEP;

/** Arranges the visible entrances, those of each kind on a rail of their own. */
export class EntranceRails extends Component {
  /** The names of every day's entrances, from above. */
  daily: Names = [];
  /** The names of the others, from the left, by their rails'. What stays longest comes last, where nothing moves it. */
  kinds: Readonly<Record<string, Names>> = {};

  /** Visible signs in reading order. */
  get signs(): readonly Node[] {
    return Object.values(this.kinds).flatMap((names) => this._shown(names));
  }

  override onEnable(): void {
    this.onChildrenChange();
  }

  override onChildrenChange(): void {
    this._shown(this.daily).forEach((button, index) => {
      button.setPosition(EDGE.x, EDGE.y - index * EDGE.step);
    });
    let y = RAIL.y;
    for (const [name, names] of Object.entries(this.kinds)) {
      const signs = this._shown(names);
      const rail = this.node.find(name);
      if (rail) {
        rail.active = signs.length > 0;
        this._hang(rail, signs, y);
      }
      y -= signs.length > 0 ? RAIL.step : 0;
    }
  }

  private _hang(rail: Node, signs: readonly Node[], y: number): void {
    const width = Math.min(LONGEST, signs.length * SIGN_STEP);
    const step = width / signs.length;
    rail.width = width + SEAL_ROOM;
    rail.setPosition(RAIL.x, y);
    signs.forEach((sign, index) => {
      sign.width = step;
      sign.setPosition(RAIL.x - 4 - (signs.length - index - 0.5) * step, y);
    });
  }

  private _shown(names: Names): readonly Node[] {
    return names.flatMap((name) => this.node.find(name) ?? []).filter(({ active }) => active);
  }
}
