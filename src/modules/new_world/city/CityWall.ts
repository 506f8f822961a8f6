import { Component, Node, Picture, ref, refs } from '@/engine';
import { VIEW } from './wallSize';

export const FOLDER = 'ui/scenes/war_city';
/** The seconds in which the whole wall falls. */
const FALL = 0.5;
/** Falling stones are not seen behind the gate, so far from the middle. */
const GATE = 100;

interface WallLook {
  /** How much of it still stands, 0 to 1. */
  share: number;
  /** Who holds the city, and who attacks it: "shu", or "qun" for nobody. */
  holder: string;
  attacker: string;
  /** Outside the war nobody stands on the ladders, and nothing burns. */
  isFought: boolean;
}

/** The wall of a city is the bar of its defence: what has fallen is missing, and there the ladders stand. */
export class CityWall extends Component {
  /** The flags of whoever holds the city. */
  _flags = refs(Picture);
  /** Those who attack it, each named after what he does. */
  _men = refs(Picture);

  private _whole = ref(Node, 'whole');
  private _guards = ref(Picture, 'whole/wall');
  private _broken = ref(Node, 'broken');
  private _fires = ref(Node, 'broken/fires');
  private _assault = ref(Node, 'broken/assault');
  private _breach = ref(Node, 'breach');

  private _share = 1;
  private _stands = 1;

  show({ share, holder, attacker, isFought }: WallLook): void {
    this._share = share;
    this._guards.path = `${FOLDER}/wall/whole/${holder}`;
    for (const flag of this._flags) {
      flag.path = `ui/scenes/marks/flag/${holder}`;
    }
    this._fires.active = isFought;
    this._assault.active = isFought;
    for (const man of this._men) {
      man.path = `${FOLDER}/attacker/${attacker}/${man.node.name}`;
    }
    this._draw();
  }

  /** It falls from the right, and is built up again from the left. */
  override update(seconds: number): void {
    const way = this._share - this._stands;
    if (way !== 0) {
      this._stands += Math.sign(way) * Math.min(Math.abs(way), seconds / FALL);
      this._draw();
    }
  }

  private _draw(): void {
    const { width, height } = VIEW;
    const seam = (this._stands - 0.5) * width;
    this._whole.setSize(this._stands * width, height);
    this._broken.setSize((1 - this._stands) * width, height);
    this._breach.x = seam;
    this._breach.active = this._stands > 0 && this._stands < 1 && Math.abs(seam) > GATE;
  }
}
