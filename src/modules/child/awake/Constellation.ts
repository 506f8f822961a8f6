import { onScreen } from '@/core/common/onScreen';
import { pop } from '@/core/common/pop';
import { shine } from '@/core/common/shine';
import { Component, Picture, type Point, ref, refs, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { STARS } from './stars';

/** Seconds between two flashing stars of a completed chain, and seconds until it fades. */
const STEP = 0.09;
const SHOWN_TIME = 1.4;

/** Chain of the latest events, drawn as connected stars. */
export class Constellation extends Component {
  _icons = refs(Sprite);

  private _lines = ref(Picture, 'lines');

  private _chain: readonly number[] = [];
  private _isPaying = false;

  override onLoad(): void {
    this._draw([]);
  }

  show(chain: readonly number[]): void {
    const isLonger = chain.length > this._chain.length;
    this._chain = chain;
    if (!this._isPaying) {
      this._draw(chain);
      if (isLonger) {
        pop(this._icons[chain.length - 1].node, '');
      }
    }
  }

  /** Place of the next star; an event that does not fit starts a new chain. */
  placeOf(goesOn: boolean): Point {
    const [x, y] = STARS[goesOn ? Math.min(this._chain.length, STARS.length - 1) : 0];
    return onScreen(x, y);
  }

  /** Flashes the stars of a completed chain in turn. */
  flash(chain: readonly number[]): void {
    this._isPaying = true;
    this._draw(chain);
    chain.forEach((_, place) => {
      this.scheduleOnce(() => pop(this._icons[place].node, ''), place * STEP);
    });
    this.scheduleOnce(() => shine(this._icons[chain.length - 1].node), chain.length * STEP);
    this.scheduleOnce(this._endPaying, SHOWN_TIME);
  }

  private readonly _endPaying = (): void => {
    this._isPaying = false;
    this._draw(this._chain);
  };

  private _draw(chain: readonly number[]): void {
    this._lines.path = `ui/scenes/awakening/chain/${chain.length}`;
    this._icons.forEach((icon, place) => {
      const event = StaticData.instance.awakeJson.getItemById(chain[place] ?? 0);
      icon.node.active = event !== null;
      if (event) {
        showAsyncImage(icon, picturePath(event.icon));
      }
    });
  }
}
