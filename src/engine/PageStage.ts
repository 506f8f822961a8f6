import type { Point, Size } from './Point';

/**
 * The part of the page in which the game lies, with all that lies over its canvas. On a phone that is held upright
 * it is turned by a quarter, so that the game fills the screen.
 */
export class PageStage {
  readonly element = document.createElement('div');

  private _isTurned = false;

  constructor(private readonly _parent: HTMLElement) {
    _parent.appendChild(this.element);
  }

  /** Fills its parent, and gives the size that the game has there; none while the page is hidden. */
  fit(): Size | null {
    const { clientWidth: width, clientHeight: height } = this._parent;
    if (width === 0 || height === 0) {
      return null;
    }
    this._isTurned = height > width && matchMedia('(pointer: coarse)').matches;
    const size = this._isTurned ? { width: height, height: width } : { width, height };
    Object.assign(this.element.style, {
      position: 'absolute',
      left: '0',
      top: '0',
      width: `${size.width}px`,
      height: `${size.height}px`,
      transformOrigin: '0 0',
      transform: this._isTurned ? `translateX(${width}px) rotate(90deg)` : '',
    });
    return size;
  }

  /** Where on the stage something has happened, from its upper left corner. */
  placeOf(event: MouseEvent): Point {
    const { left, top, width } = this._parent.getBoundingClientRect();
    const x = event.clientX - left;
    const y = event.clientY - top;
    return this._isTurned ? { x: y, y: width - x } : { x, y };
  }
}
