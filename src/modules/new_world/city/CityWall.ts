import { Component, Node, Picture, ref, refs } from '@/engine';
import { VIEW } from './wallSize';

export const FOLDER = 'ui/scenes/war_city';
/** Seconds in which a whole wall collapses. */
const FALL = 0.5;
/** Distance from the middle within which the gate hides falling stones. */
const GATE = 100;

interface WallLook {
  /** Share of the wall that stands, from 0 to 1. */
  share: number;
  /** Owner and attacker of the city by picture name; "qun" for nobody. */
  holder: string;
  attacker: string;
  /** Whether the war is on, which shows soldiers and fires. */
  isFought: boolean;
}

/**
 * Wall of a city that shows its strength: the missing part has collapsed, and ladders stand there.
 */
export class CityWall extends Component {
  /** Flags of the owner. */
  _flags = refs(Picture);
  /** Attackers, named after their movement. */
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

  /** Moves the edge of the collapsed part, which grows from the right. */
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
