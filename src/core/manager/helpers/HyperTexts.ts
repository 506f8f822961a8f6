import type { HyperTextData } from '@/core/common/HyperTextData';
import { playAsOne, playIfQuiet } from '@/core/common/playAsOne';
import { ToastPlace } from '@/core/common/ToastPlace';
import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import type { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node, type Point, screen, stopTweens, tween } from '@/engine';
import { KitButton } from '@/theme/KitButton';
import type { Overlaid } from '../Screens';
import { UIPoolMgr } from '../UIPoolMgr';
import { UITouchHelper } from '../UITouchHelper';

export type HyperTextPiece = string | HyperTextData | null | undefined;

interface Request {
  strs: string | readonly HyperTextPiece[];
  type: HYPER_TEXT_TYPE;
  gap_sign: string;
}

const REFUSAL = '51-Refuse';
/**
 * Sound for gains and for immediate results of a tap, played only after some seconds of silence.
 */
const GAIN = '5-Collect';
const DONE = '29-Choose';
const QUIET = 1;
const FADE_IN = 0.1;
const FADE_OUT = 0.5;
const TOP = 9999;
const STAY = 'stay';
/** Seconds for which a line keeps clear of the last tap: it comes above it or, where that lies high, below. */
const REACTION = 3;
const ABOVE = 214;
const BELOW = -214;
/** Milliseconds after which a line has been read, and goes with its screen. */
const READ = 800;
/** Between words and the edge of the screen. */
const MARGIN = 24;
/** Most by which a line comes in below its place when the screen is full above it. */
const MOST_SUNK = 100;

/** Toast lines: each fades in below those already shown and pushes them up; they start one after another. */
export class HyperTexts {
  /** The head is the line that is just fading in. */
  private readonly _hyperStrArr: Request[] = [];
  /** The lines on the screen, the oldest first. */
  private _hyperItemArr: Node[] = [];
  private readonly _shownAt = new WeakMap<Node, number>();
  /** Texts of the lines, by which repeated requests are found. */
  private readonly _words = new WeakMap<Node, string>();
  /** Place of the latest line, and how far below it the line came in. */
  private _y = 0;
  private _sunk = 0;

  /** The second argument tells which screen is looked at. */
  constructor(
    private readonly _layer: () => Node,
    private readonly _screen: () => Node | undefined = () => undefined,
  ) {}

  show(strs: Request['strs'], type: HYPER_TEXT_TYPE, gap_sign: string): void {
    if (!strs) {
      console.warn('doShowAni hyperText error strs null');
      return;
    }
    if (type === HYPER_TEXT_TYPE.WARNING) {
      playAsOne(REFUSAL);
    }
    const request = { strs, type, gap_sign };
    this._hyperStrArr.push(request);
    if (this._hyperStrArr.length === 1) {
      this._doShowAni(request);
    }
  }

  /** Removes the texts about a screen that has been left. */
  leave(): void {
    for (const line of this._hyperItemArr) {
      const shownAt = this._shownAt.get(line);
      if (shownAt !== undefined && clock.now - shownAt > READ) {
        stopTweens(line);
        tween(line)
          .tag(STAY)
          .to(FADE_IN, { opacity: 0 })
          .call(() => this._remove(line))
          .start();
      }
    }
  }

  /** Moves lines that would lie over the main button of a screen that has just opened. */
  makeWay(): void {
    const lines = this._hyperItemArr;
    const newest = lines.at(-1);
    if (newest && lines.some(({ y, height }) => this._isOnMainButton(y, height))) {
      this._y = this._freePlace(newest.height).y;
      this._sunk = 0;
      const way = this._y - newest.y;
      for (const line of lines) {
        tween(line).by(FADE_IN, { y: way }).start();
      }
    }
  }

  private async _doShowAni(request: Request): Promise<void> {
    const words = JSON.stringify(request);
    const same = this._hyperItemArr.find((line) => this._words.get(line) === words);
    if (same) {
      this._repeat(same, request.type);
      this._startNext();
      return;
    }
    let node: Node | null = null;
    try {
      node = await UIPoolMgr.instance.createHyperText();
      if (node) {
        this._place(node, request);
        return;
      }
    } catch (error) {
      console.error('A toast line cannot be shown', error);
      node?.destroy();
    }
    this._startNext();
  }

  private _place(node: Node, { strs, type, gap_sign }: Request): void {
    if (type === HYPER_TEXT_TYPE.GET_REWAED) {
      playIfQuiet(GAIN, QUIET);
    } else if (UITouchHelper.instance.placeWithin(QUIET)) {
      playIfQuiet(DONE, QUIET);
    }
    this._layer().addChild(node, TOP);
    const item = node.getComponent<Overlaid[ViewModule.HYPER_TEXT_ITEM]>('HyperTextItem');
    item?.show(strs, type, gap_sign);
    const { x, y } = keepInSight(this._freePlace(node.height), item?.text.node.width ?? 0);
    this._makeRoom(node.height, y);
    this._hyperItemArr.push(node);
    stopTweens(node);
    node.opacity = 0;
    node.scale = 1;
    node.position = { x, y: y - this._sunk };
    this._shownAt.delete(node);
    this._words.set(node, JSON.stringify({ strs, type, gap_sign }));
    tween(node)
      .to(FADE_IN, { opacity: 255 })
      .call(() => {
        this._shownAt.set(node, clock.now);
        this._stay(node, type);
        this._startNext();
      })
      .start();
  }

  /** Lifts the lines above a new one; at the top of the screen the new one gives way instead. */
  private _makeRoom(height: number, y: number): void {
    const lines = this._hyperItemArr;
    const sunk = y === this._y ? this._sunk : 0;
    // All rise together, or lines of different heights would come to lie on each other.
    const rise = ((lines.at(-1)?.height ?? 0) + height) / 2 + sunk;
    const top = Math.max(...lines.map((line) => line.y + line.height / 2)) + rise;
    this._y = y;
    const most = ToastPlace.current?.sinks ?? MOST_SUNK;
    this._sunk = Math.min(most, Math.max(0, top - screen.visibleSize.height / 2));
    for (const line of lines) {
      tween(line)
        .by(FADE_IN, { y: rise - this._sunk })
        .start();
    }
  }

  private _stay(line: Node, type: HYPER_TEXT_TYPE): void {
    tween(line)
      .tag(STAY)
      .delay(type === HYPER_TEXT_TYPE.NATION_BENEFIT ? 5 : 3)
      .to(FADE_OUT, { opacity: 0 })
      .call(() => this._remove(line))
      .start();
  }

  /** Repeats a shown text: the line moves, and stays as long as a new one. */
  private _repeat(line: Node, type: HYPER_TEXT_TYPE): void {
    if (!this._shownAt.has(line)) {
      return; // It is just coming in.
    }
    stopTweens(line, STAY);
    line.opacity = 255;
    tween(line).to(FADE_IN, { scale: 1.06 }).to(FADE_IN, { scale: 1 }).start();
    this._stay(line, type);
  }

  private _freePlace(height: number): Point {
    if (ToastPlace.current) {
      return this._layer().toLocal(ToastPlace.current.node.toWorld());
    }
    const finger = UITouchHelper.instance.placeWithin(REACTION);
    const isHigh = finger !== null && this._layer().toLocal(finger).y > ABOVE / 2;
    const places = finger ? [isHigh ? BELOW : ABOVE, 0] : [0, ABOVE, BELOW];
    const [usual] = places;
    return { x: 0, y: places.find((y) => !this._isOnMainButton(y, height)) ?? usual };
  }

  /** Whether a line there would lie over what the player is to tap next. */
  private _isOnMainButton(y: number, height: number): boolean {
    const buttons = this._screen()?.getComponentsInChildren(KitButton) ?? [];
    return buttons.some(({ node, dress: [colour] }) => {
      const middle = this._layer().toLocal(node.toWorld()).y;
      const isBeside = Math.abs(middle - y) >= (node.height + height) / 2;
      return colour === 'gold' && node.activeInScene && !isBeside;
    });
  }

  private _startNext(): void {
    this._hyperStrArr.shift();
    const next = this._hyperStrArr[0];
    if (next) {
      this._doShowAni(next);
    }
  }

  private _remove(node: Node): void {
    this._hyperItemArr = this._hyperItemArr.filter((line) => line !== node);
    UIPoolMgr.instance.delHyperText(node);
  }
}

/** Place near the given one at which the whole line is visible. */
function keepInSight({ x, y }: Point, width: number): Point {
  const most = Math.max(0, (screen.visibleSize.width - width) / 2 - MARGIN);
  return { x: Math.max(-most, Math.min(x, most)), y };
}
