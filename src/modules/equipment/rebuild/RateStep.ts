import { UIItem } from '@/core/common/UIItem';
import { Label, Node, Picture, type PointerInput, ref, Sprite, screen } from '@/engine';
import { POINT, TUBE } from './tube';

const GAIN = 0x00dc00;
const LOSS = 0xdc0000;
const HANDLES = 'ui/scenes/rebuild/handle/';
/** Share of the way that the metal moves in a second. */
const HASTE = 16;

/** A rate of an item as metal in a tube, and how far it is about to move. A finger pulls it up and down. */
export class RateStep extends UIItem {
  /** Hears by how many points a finger moves it; 0 is the first touch. */
  onPull: (event: PointerInput, points: number) => void = () => {};

  private _attr = ref(Label, 'attr');
  private _addText = ref(Label, 'addText');
  private _value = ref(Label, 'value');
  private _next = ref(Label, 'next');
  private _old = ref(Node, 'old');
  private _tube = ref(Node, 'tube');
  private _metal = ref(Sprite, 'tube/metal');
  private _surface = ref(Node, 'tube/surface');
  private _lid = ref(Node, 'tube/lid');
  private _handle = ref(Picture, 'tube/handle');

  private _rate = 0;
  private _change = 0;
  /** Shown height of the metal in points. */
  private _level = 0;
  /** Start of the drag, and the metal's offset at that time. */
  private _heldAt = 0;
  private _heldChange = 0;

  override onLoad(): void {
    super.onLoad();
    this._tube.on('touch-start', this._onHold, this);
    this._tube.on('touch-move', this._onMove, this);
  }

  override start(): void {
    this._level = this._rate + this._change;
    this._draw();
  }

  override update(seconds: number): void {
    const missing = this._rate + this._change - this._level;
    if (missing !== 0) {
      this._level += Math.abs(missing) < 0.1 ? missing : missing * Math.min(1, HASTE * seconds);
      this._draw();
    }
  }

  get rate(): number {
    return this._rate;
  }
  set rate(rate: number) {
    this._rate = rate;
    this._attr.text = rate;
    this._old.y = this._attr.node.y = TUBE.foot + rate * POINT;
    this._showNext();
  }

  /** Always a whole number. */
  get change(): number {
    return this._change;
  }
  set change(change: number) {
    const color = change < 0 ? LOSS : GAIN;
    this._change = change;
    this._addText.text = change < 0 ? '-' : '+';
    this._addText.node.color = color;
    this._value.text = Math.abs(change);
    this._value.node.color = color;
    this._showNext();
  }

  /** Closes the tube where the shop's art ends; without any there is nothing to pull. */
  set ceiling(ceiling: number) {
    this._lid.y = ceiling * POINT + 8;
    this._handle.node.active = ceiling > 0;
  }

  /** The chosen rate has the red pearl; the former values stand beside the tubes while there is one. */
  mark(isChosen: boolean, hasChoice: boolean): void {
    this._handle.path = `${HANDLES}${isChosen ? 'chosen' : 'resting'}`;
    this._handle.node.scale = isChosen ? 1 : 0.8;
    for (const node of [this._old, this._attr.node, this._addText.node, this._value.node]) {
      node.active = hasChoice;
    }
  }

  private _showNext(): void {
    this._next.text = String(Number((this._rate + this._change).toFixed(1)));
  }

  private _draw(): void {
    const height = Math.max(0, Math.min(TUBE.height, this._level * POINT));
    this._metal.fill = height / TUBE.height;
    this._surface.y = height;
    this._handle.node.y = height;
  }

  // Pulling

  private _onHold(event: PointerInput): void {
    event.stopPropagation();
    screen.input.takeOver(event.touch.id, this._tube);
    this.onPull(event, 0);
    this._heldAt = this._tube.toLocal(event.location).y;
    this._heldChange = this._change;
  }

  private _onMove(event: PointerInput): void {
    event.stopPropagation();
    const way = this._tube.toLocal(event.location).y - this._heldAt;
    const points = this._heldChange + Math.round(way / POINT) - this._change;
    if (points !== 0) {
      this.onPull(event, points);
    }
  }
}
