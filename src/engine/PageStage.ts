import type { Point, Size } from './Point';

/** Painted grounds are made for windows between these two shapes, as width through height. */
const TALLEST = 1280 / 900;
const WIDEST = 1600 / 720;

/**
 * The part of the page in which the game lies, with all that lies over its canvas: the middle of it, as far as the
 * painted grounds reach. On a phone that is held upright it is turned by a quarter, so that the game fills the screen.
 */
export class PageStage {
  readonly element = document.createElement('div');

  private _isTurned = false;
  private _margin: Point = { x: 0, y: 0 };

  constructor(private readonly _parent: HTMLElement) {
    _parent.appendChild(this.element);
  }

  /** Largest width of a phone's notch on either side. */
  get notch(): number {
    const { paddingLeft, paddingRight } = getComputedStyle(this.element);
    const reach = Math.max(Number.parseFloat(paddingLeft), Number.parseFloat(paddingRight));
    return Math.max(0, reach - this._margin.x);
  }

  /** Fills its parent, and gives the size that the game has there; none while the page is hidden. */
  fit(): Size | null {
    const { clientWidth: width, clientHeight: height } = this._parent;
    if (width === 0 || height === 0) {
      return null;
    }
    this._isTurned = height > width && matchMedia('(pointer: coarse)').matches;
    const whole = this._isTurned ? { width: height, height: width } : { width, height };
    const size = {
      width: Math.min(whole.width, Math.floor(whole.height * WIDEST)),
      height: Math.min(whole.height, Math.floor(whole.width / TALLEST)),
    };
    // Whole pixels, so that nothing is blurred and no gap shows at the edges.
    const x = Math.floor((whole.width - size.width) / 2);
    const y = Math.floor((whole.height - size.height) / 2);
    this._margin = { x, y };
    const [start, end] = this._isTurned ? ['top', 'bottom'] : ['left', 'right'];
    Object.assign(this.element.style, {
      position: 'absolute',
      left: '0',
      top: '0',
      width: `${size.width}px`,
      height: `${size.height}px`,
      boxSizing: 'border-box',
      paddingLeft: `env(safe-area-inset-${start})`,
      paddingRight: `env(safe-area-inset-${end})`,
      transformOrigin: '0 0',
      transform: `${this._isTurned ? `translateX(${width}px) rotate(90deg) ` : ''}translate(${x}px, ${y}px)`,
    });
    return size;
  }

  /** Position of an event on the stage, from its upper left corner. */
  placeOf(event: MouseEvent): Point {
    const { left, top, width } = this._parent.getBoundingClientRect();
    const x = event.clientX - left;
    const y = event.clientY - top;
    const place = this._isTurned ? { x: y, y: width - x } : { x, y };
    return { x: place.x - this._margin.x, y: place.y - this._margin.y };
  }
}
