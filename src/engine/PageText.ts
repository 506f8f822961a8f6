import {
  DOMAdapter,
  type ICanvasRenderingContext2D,
  ImageSource,
  Rectangle,
  Sprite,
  Texture,
} from 'pixi.js';
import { freshRows, IN_STRIPS } from './assets/uploadInStrips';
import { Component } from './Component';
import { clock } from './clock';
import { TEXT_FONT } from './fonts';
import { screen } from './Screen';
import { textWidth } from './textWidth';

/** The size of a page in pixels. */
const [WIDTH, HEIGHT] = [512, 256];
/** Clear pixels round each text. */
const ROOM = 2;

/**
 * A short text that is written on a page with many others, as the graphics card draws a hundred of
 * them as fast as one. Made for maps with many names and numbers.
 */
export class PageText extends Component {
  fontSize = 20;
  /** Width of the outline, half of which shows around the letters; 0 for none. */
  outlineWidth = 0;

  private _text = '';
  private _view: Sprite | null = null;

  get text(): string {
    return this._text;
  }
  set text(text: string) {
    if (text !== this._text) {
      this._text = text;
      this._draw();
    }
  }

  override onRecolor(): void {
    if (this._view) {
      this._view.tint = this.node.color;
    }
  }

  override onDetach(): void {
    this._view?.destroy();
    this._view = null;
  }

  private _draw(): void {
    const { node } = this;
    const texture = textureOf(this._text, this.fontSize, this.outlineWidth);
    if (!this._view) {
      this._view = new Sprite({ texture, anchor: 0.5, tint: node.color });
      node.view.addChildAt(this._view, 0);
    }
    this._view.texture = texture;
    node.setSize(texture.width, texture.height);
  }
}

/** Look of texts, with the texts that are in use. */
interface Look {
  page: Page;
  textures: Map<string, Texture>;
}

const looks = new Map<string, Look>();

clock.everyFrame(() => {
  for (const { page } of looks.values()) {
    page.send();
  }
});

function textureOf(text: string, fontSize: number, outlineWidth: number): Texture {
  const key = `${fontSize} ${outlineWidth} ${screen.density}`;
  let look = looks.get(key);
  const known = look?.textures.get(text);
  if (known) {
    return known;
  }
  look ??= { page: new Page(fontSize, outlineWidth), textures: new Map() };
  let texture = look.page.write(text);
  if (!texture) {
    // Other texts of a full page may be as new as this one, so the whole page is sent.
    look.page.send();
    look = { page: new Page(fontSize, outlineWidth), textures: new Map() };
    texture = look.page.write(text) ?? Texture.EMPTY;
  }
  look.textures.set(text, texture);
  looks.set(key, look);
  return texture;
}

/** Page on which texts stand side by side, in lines. */
class Page {
  private readonly _density = screen.density;
  private readonly _source: ImageSource;
  private readonly _pen: ICanvasRenderingContext2D | null;
  private readonly _font: string;
  private readonly _high: number;
  private _x = 0;
  private _y = 0;
  /** Upper edge of the first line that has not been sent to the graphics card; null for none. */
  private _unsent: number | null = null;

  constructor(
    private readonly _fontSize: number,
    private readonly _outlineWidth: number,
  ) {
    const canvas = DOMAdapter.get().createCanvas(WIDTH, HEIGHT);
    this._font = `700 ${_fontSize}px ${TEXT_FONT}`;
    this._high = Math.ceil(_fontSize * 1.3) + _outlineWidth;
    this._pen = canvas.getContext('2d');
    this._source = new ImageSource({
      resource: canvas,
      resolution: this._density,
      alphaMode: 'premultiply-alpha-on-upload',
      autoGarbageCollect: true,
    });
    this._source.uploadMethodId = IN_STRIPS;
    if (this._pen) {
      this._pen.scale(this._density, this._density);
      this._pen.font = this._font;
      this._pen.textBaseline = 'middle';
      this._pen.lineJoin = 'round';
      this._pen.lineWidth = _outlineWidth;
      this._pen.strokeStyle = '#1a0b07';
      this._pen.fillStyle = '#ffffff';
    }
  }

  /**
   * Sends the texts of the last frame at once, since sending a page takes longer than writing on
   * it.
   */
  send(): void {
    if (this._unsent !== null) {
      const [first, end] = [this._unsent, this._y + this._high].map((y) => y * this._density);
      freshRows.set(this._source, [Math.floor(first), Math.min(HEIGHT, Math.ceil(end))]);
      this._unsent = null;
      this._source.update();
    }
  }

  /** Texture of a text; null if the page is full. */
  write(text: string): Texture | null {
    const wide = Math.ceil(textWidth(text, this._font, this._fontSize)) + this._outlineWidth;
    if ((this._x + wide) * this._density > WIDTH) {
      this._x = 0;
      this._y += this._high + ROOM;
    }
    if ((this._y + this._high) * this._density > HEIGHT) {
      return null;
    }
    const [x, y] = [this._x, this._y];
    const [left, middle] = [x + this._outlineWidth / 2, y + this._high / 2];
    if (this._outlineWidth) {
      this._pen?.strokeText(text, left, middle);
    }
    this._pen?.fillText(text, left, middle);
    this._x += wide + ROOM;
    this._unsent ??= y;
    return new Texture({ source: this._source, frame: new Rectangle(x, y, wide, this._high) });
  }
}
