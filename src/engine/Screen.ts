import { autoDetectRenderer, type Renderer } from 'pixi.js';
import { clock } from './clock';
import { FrameLimit } from './FrameLimit';
import { Input } from './Input';
import { Node } from './Node';
import { PageStage } from './PageStage';
import type { Point, Size } from './Point';
import { drawTextsInTurn } from './pixi/drawTextsInTurn';
import './pixi/drawWithoutHinting';
import { prepareGrey } from './pixi/GreyBatcher';
import { keepTexts } from './pixi/keepTexts';
import './pixi/sliceOnCanvas';

/** More pixels than this for one design pixel cost memory and are not seen. */
const MAX_DENSITY = 3;
/** Scroll distance for a notch of the mouse wheel. */
const WHEEL_NOTCH = 120;
const WHEEL_PIXELS = 100;
const FRAMES_PER_SECOND = 60;
/** Width of a finger in the page's own pixels. */
const FINGER = 44;

/**
 * The window onto the game: it owns the root of the scene, shows it on a canvas of any size and density, and
 * brings in fingers, mouse and wheel. Without `open` it works as well, only unseen, as tests need it.
 */
class Screen {
  /** Root of the scene: its origin is the lower left corner, its unit a design pixel. */
  readonly root = new Node('scene');
  readonly input = new Input(this.root);
  canvas: HTMLCanvasElement | null = null;

  private _renderer: Renderer | null = null;
  private _frameSize: Size = { width: 1280, height: 720 };
  private _notch = 0;
  private _design: Size = { width: 1280, height: 720 };
  private _policy: 'fixed-width' | 'fixed-height' = 'fixed-height';
  private _textsToDraw = () => 0;
  private readonly _persistent = new WeakSet<Node>();
  private readonly _resizeListeners = new Set<() => void>();

  constructor() {
    this.root.setAnchor(0, 0);
    this._layOut();
    this.root._setActiveInScene(true);
  }

  /** The window's size in its own pixels. */
  get frameSize(): Size {
    return this._frameSize;
  }

  /** Visible part of the game's space, in design pixels. */
  get visibleSize(): Size {
    return this.root.size;
  }

  /** Device pixels for one design pixel: pictures and texts are drawn that fine. */
  get density(): number {
    const pixels = typeof devicePixelRatio === 'number' ? devicePixelRatio : 1;
    return Math.min(MAX_DENSITY, (this._frameSize.height / this.visibleSize.height) * pixels);
  }

  /** Number of design pixels in one of the page's pixels. */
  get pagePixel(): number {
    return this.visibleSize.height / this._frameSize.height;
  }

  /** Width of a finger in design pixels. */
  get fingerSize(): number {
    return FINGER * this.pagePixel;
  }

  /** Width of a phone's notch in design pixels, in which nothing tappable should lie. */
  get notch(): number {
    return this._notch * this.pagePixel;
  }

  get renderer(): Renderer | null {
    return this._renderer;
  }

  /** Whether all texts of the last frame could be drawn in it. */
  get isComplete(): boolean {
    return this._textsToDraw() === 0;
  }

  /** Shows the scene in the page and starts the frames. */
  async open(parent: HTMLElement): Promise<void> {
    this._renderer = await autoDetectRenderer({
      preference: 'webgl',
      backgroundAlpha: 0,
      antialias: true,
      powerPreference: 'high-performance',
      resolution: this.density,
    });
    prepareGrey(this._renderer);
    keepTexts(this._renderer);
    this._textsToDraw = drawTextsInTurn(this._renderer);
    this.canvas = this._renderer.canvas as HTMLCanvasElement;
    // A long press on an iPhone selects nothing, and offers no menu.
    this.canvas.style.cssText =
      'position:absolute;inset:0;width:100%;height:100%;touch-action:none;' +
      'user-select:none;-webkit-user-select:none;-webkit-touch-callout:none';
    const stage = new PageStage(parent);
    stage.element.appendChild(this.canvas);
    this._listen(this.canvas, stage);
    new ResizeObserver(() => this._measure(stage)).observe(parent);
    this._measure(stage);
    this._runFrames();
  }

  /** Shows another scene in place of the present one. Nodes that were made persistent stay. */
  enterScene(scene: Node): void {
    for (const node of [...this.root.children]) {
      if (!this._persistent.has(node)) {
        node.destroy();
      }
    }
    for (const node of [...scene.children]) {
      this.root.addChild(node);
    }
  }

  /** Lets a node at the top of the scene outlive changes of the scene. */
  makePersistent(node: Node): void {
    this._persistent.add(node);
  }

  /** Sets which side of the design keeps its size; the other one shows more when the window is longer there. */
  fit(width: number, height: number, policy: 'fixed-width' | 'fixed-height'): void {
    this._design = { width, height };
    this._policy = policy;
    this._layOut();
  }

  onResize(callback: () => void): void {
    this._resizeListeners.add(callback);
  }

  offResize(callback: () => void): void {
    this._resizeListeners.delete(callback);
  }

  /** Takes a new window size; tests call it in place of a window. */
  setFrameSize(width: number, height: number, notch = 0): void {
    this._frameSize = { width, height };
    this._notch = notch;
    this._layOut();
    for (const callback of [...this._resizeListeners]) {
      callback();
    }
  }

  /** Converts a point of the page, whose y points down, to the game's space. */
  fromPage(x: number, y: number): Point {
    const { width, height } = this.visibleSize;
    const frame = this._frameSize;
    return { x: (x / frame.width) * width, y: height - (y / frame.height) * height };
  }

  /** Converts a point of the game's space to the page, for elements over the canvas. */
  toPage(point: Point): Point {
    const { width, height } = this.visibleSize;
    const frame = this._frameSize;
    return { x: (point.x / width) * frame.width, y: ((height - point.y) / height) * frame.height };
  }

  private _measure(stage: PageStage): void {
    const size = stage.fit();
    if (size) {
      this.setFrameSize(size.width, size.height, stage.notch);
    }
  }

  private _layOut(): void {
    const frame = this._frameSize;
    const scale =
      this._policy === 'fixed-height'
        ? frame.height / this._design.height
        : frame.width / this._design.width;
    this.root.setSize(frame.width / scale, frame.height / scale);
    this.root.view.y = this.root.height;
    this._renderer?.resize(this.root.width, this.root.height, this.density);
  }

  private _runFrames(): void {
    const limit = new FrameLimit(FRAMES_PER_SECOND);
    let last = performance.now();
    const frame = (now: number) => {
      requestAnimationFrame(frame);
      if (!limit.takes(now)) {
        return;
      }
      const seconds = Math.max(0, now - last) / 1000;
      last = now;
      clock.tick(seconds, Math.min(seconds, 1 / FRAMES_PER_SECOND));
      // A window that moves to a finer display keeps its size there, and is told nothing.
      if (this._renderer?.resolution !== this.density) {
        this.setFrameSize(this._frameSize.width, this._frameSize.height, this._notch);
      }
      this._renderer?.render(this.root.view);
    };
    requestAnimationFrame(frame);
  }

  private _listen(canvas: HTMLCanvasElement, stage: PageStage): void {
    const at = (event: MouseEvent) => {
      const { x, y } = stage.placeOf(event);
      return this.fromPage(x, y);
    };
    const isMouse = (event: PointerEvent) => event.pointerType === 'mouse';
    canvas.addEventListener('pointerdown', (event) => {
      // Only the main button of a mouse is a finger.
      if (event.button !== 0) {
        return;
      }
      canvas.setPointerCapture(event.pointerId);
      if (isMouse(event)) {
        this.input.mouseDown(at(event));
      }
      this.input.touchStart(event.pointerId, at(event), isMouse(event) ? 0 : this.fingerSize);
    });
    canvas.addEventListener('pointermove', (event) => {
      if (isMouse(event)) {
        this.input.mouseMove(at(event));
      }
      this.input.touchMove(event.pointerId, at(event));
    });
    canvas.addEventListener('pointerup', (event) => {
      if (isMouse(event)) {
        this.input.mouseUp(at(event));
      }
      this.input.touchEnd(event.pointerId, at(event));
    });
    canvas.addEventListener('pointercancel', (event) => this.input.touchCancel(event.pointerId));
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    canvas.addEventListener(
      'wheel',
      (event) => {
        event.preventDefault();
        this.input.wheel(at(event), (-event.deltaY / WHEEL_PIXELS) * WHEEL_NOTCH);
      },
      { passive: false },
    );
  }
}

export const screen = new Screen();
