import { RARE } from '@/core/common/prizeQuality';
import { AudioMgr } from '@/core/manager/AudioMgr';
import {
  Component,
  clock,
  ease,
  instantiate,
  Layer,
  Layout,
  Node,
  prefabRef,
  ref,
  ScrollView,
  stopTweens,
  tween,
} from '@/engine';
import { PrizeCard } from './PrizeCard';

/** Cards in a row; the list follows whenever another one begins. */
const IN_ROW = 5;
const SCROLL_SECONDS = 0.2;
/** The flight of a card, which grows on its way out of the light. */
const FLIGHT_SECONDS = 0.3;
const SMALL = 0.5;
/**
 * Seconds in which the rays open, and the period of their later rotation; the sparks before them
 * twinkle in turn.
 */
const OPENING_SECONDS = 0.25;
const TURN_SECONDS = 24;
const TWINKLE_MS = 1600;

/**
 * Reveals what a draw has given: card after card flies out of the light below into its place, and the rarest steps out
 * of its row, before rays. Any draw can use it: it stands in a `PrizeTable`.
 */
export class PrizeReveal extends Component {
  /** Template of the cards: its root has a `PrizeCard`, whose `init` gets a record of the draw. */
  _itemPb = prefabRef();
  /** Whether all further cards are there at once. */
  _skipAnim = false;

  private _scroll = ref(ScrollView, '.');
  private _grid = ref(Layout, 'view/content');
  private _front = ref(Layer, 'view/front');
  private _rays = ref(Node, 'rays');
  private _sparks = ref(Node, 'sparks');

  private _cards: PrizeCard[] = [];
  /** Number of revealed cards. */
  private _index = 0;
  private _rarest: PrizeCard | undefined;
  private _onShown: (index: number) => void = () => {};

  /** Shows the cards of these records in place of those before, and tells of each as it appears. */
  reveal(records: readonly unknown[], onShown: (index: number) => void): void {
    this.clear();
    this._cards = records.map((record) => {
      const card = instantiate(this._itemPb).getComponent(PrizeCard)!;
      card.init(record);
      return card;
    });
    const best = Math.max(RARE, ...this._cards.map(({ quality }) => quality));
    this._rarest = this._cards.find(({ quality }) => quality === best);
    this._onShown = onShown;
    this._revealNext();
  }

  /** Tells in toasts what the player has not seen, for he leaves early. */
  tellRest(): void {
    while (this._index < this._cards.length) {
      this._onShown(this._index++);
    }
  }

  clear(): void {
    if (this._rarest) {
      this._front.giveBack(this._rarest.node);
      this._rarest = undefined;
    }
    for (const { node } of this._cards) {
      node.destroy();
    }
    this._cards = [];
    this._index = 0;
    for (const light of [this._rays, this._sparks]) {
      stopTweens(light);
      light.opacity = 0;
    }
    // A card in flight has switched it off.
    this._grid.enabled = true;
  }

  override update(seconds: number): void {
    if (this._rays.opacity === 0 || !this._rarest) {
      return;
    }
    this._follow(this._rarest);
    this._rays.angle += (360 / TURN_SECONDS) * seconds;
    const { children: sparks } = this._sparks;
    sparks.forEach((spark, index) => {
      const phase = clock.now / TWINKLE_MS + index / sparks.length;
      spark.opacity = 140 + 115 * Math.sin(phase * 2 * Math.PI);
    });
  }

  override onDestroy(): void {
    this.clear();
  }

  private _revealNext(): void {
    const card = this._cards[this._index];
    if (!card) {
      return;
    }
    this._grid.node.addChild(card.node);
    if (this._index > 0 && this._index % IN_ROW === 0) {
      this._grid.updateLayout();
      this._scroll.scrollToBottom(SCROLL_SECONDS);
    }
    this._onShown(this._index++);
    if (this._skipAnim) {
      this._land(card);
    } else {
      this._fly(card);
    }
  }

  /** The layout gives the card its place, and then keeps still until it has arrived there. */
  private _fly(card: PrizeCard): void {
    const { node, face } = card;
    const { node: content } = this._grid;
    this._grid.updateLayout();
    this._grid.enabled = false;
    const { x, y } = node;
    node.setPosition(0, -Math.max(content.height, this.node.height));
    face.scale = SMALL;
    tween(face).to(FLIGHT_SECONDS, { scale: 1 }).start();
    tween(node)
      .to(FLIGHT_SECONDS, { x, y }, ease.sineOut)
      .call(() => {
        this._grid.enabled = true;
        card.flash();
        void AudioMgr.instance.playSfx('29-Choose');
        this._land(card);
      })
      .start();
  }

  private _land(card: PrizeCard): void {
    if (card === this._rarest) {
      this._honour(card);
    }
    this._revealNext();
  }

  /** The next card does not wait for it. */
  private _honour(card: PrizeCard): void {
    void AudioMgr.instance.playSfx('5-Collect');
    this._grid.updateLayout();
    this._front.take(card.node);
    card.grow();
    this._follow(card);
    this._rays.scale = 0.3;
    tween(this._rays).to(OPENING_SECONDS, { scale: 1, opacity: 255 }, ease.sineOut).start();
    tween(this._sparks).delay(OPENING_SECONDS).to(OPENING_SECONDS, { opacity: 255 }).start();
  }

  private _follow({ node }: PrizeCard): void {
    const place = this.node.toLocal(node.toWorld());
    this._rays.position = place;
    this._sparks.position = place;
  }
}
