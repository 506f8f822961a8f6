import { Account } from '@/cache/account/Account';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Component, ease, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { figureOf } from '@/modules/competition/figures';
import { showAsyncImage } from '@/utils/asyncPictures';
import { SIGHTS } from './hallPlaces';

const PICTURES = 'ui/scenes/ancient_city/';
/** Height of a floor. */
const STOREY = 444;
/** Seconds in which the door opens, the general goes through it, and the next floor comes up. */
const [DOOR, WAY, DESCENT] = [0.4, 0.5, 0.7];
/** Place of the general before the door, from his usual place. */
const BEFORE_DOOR = { x: 284, y: 30 };

/** The light in the halls of each city, and what stands there. */
const CITIES: Readonly<Record<number, { light: number; sight: string }>> = {
  1: { light: 0xffe4bc, sight: 'sand' },
  2: { light: 0xffffff, sight: 'ding' },
  3: { light: 0xcce2ff, sight: 'ice' },
  4: { light: 0xa4e0f0, sight: 'coral' },
  5: { light: 0xf4bc94, sight: 'clay' },
};
/** Share by which each floor is darker than the one above it. */
const DUSK = 0.045;

/** A hall below an ancient city, cut open: the player's general stands before a door of bronze. */
export class AncientHall extends Component {
  private _storey = ref(Node, 'storey');
  private _land = ref(Node, 'storey/land');
  private _leaves = [ref(Node, 'storey/leaf_left'), ref(Node, 'storey/leaf_right')];
  private _slit = ref(Node, 'storey/slit');
  private _sights = ref(Node, 'storey/sights');
  private _below = ref(Node, 'below');
  private _own = ref(Node, 'own');
  private _figure = ref(GeneralFigure, 'own');
  private _light = ref(Node, 'light');

  private _ownPlace = { x: 0, y: 0 };

  override onLoad(): void {
    const { imgType, imgId } = Account.get().role.master;
    this._figure.show(figureOf({ imgType, imgID: imgId }));
    this._ownPlace = this._own.position;
  }

  /** No two floors look the same. */
  show(city: number, floor: number): void {
    const { light, sight } = CITIES[city] ?? CITIES[1];
    const tone = darken(light, 1 - DUSK * (floor - 1));
    for (const stone of [this._land, this._below, ...this._leaves]) {
      stone.color = tone;
    }
    for (const [index, node] of this._sights.children.entries()) {
      const { x, y } = SIGHTS[index];
      node.active = index < 2 + (floor % 3);
      node.setPosition(x + ((floor * 29) % 50) - 25, y);
      const sprite = node.getComponent(Sprite);
      if (sprite) {
        showAsyncImage(sprite, `${PICTURES}sight/${sight}`);
      }
    }
  }

  /** The way is free: the door opens, and the general goes through it down to the next floor. */
  goDown(onArrived: () => void): void {
    for (const leaf of this._leaves) {
      tween(leaf)
        .to(DOOR, { scaleX: leaf.scaleX * 0.12 }, ease.sineIn)
        .start();
    }
    this._slit.opacity = 0;
    tween(this._own)
      .delay(DOOR * 0.7)
      .by(WAY, BEFORE_DOOR, ease.sineInOut)
      .start();
    tween(this._own)
      .delay(DOOR * 0.7)
      .to(WAY, { scale: 0.5, opacity: 0 }, ease.sineIn)
      .start();
    tween(this._light)
      .delay(DOOR)
      .to(WAY, { opacity: 210 }, ease.sineIn)
      .call(() => this._descend(onArrived))
      .to(DESCENT, { opacity: 0 }, ease.sineOut)
      .start();
  }

  private _descend(onArrived: () => void): void {
    const { _storey: storey, _below: below } = this;
    below.opacity = 0;
    below.active = true;
    below.y = -STOREY;
    tween(below).to(DESCENT, { y: 0 }, ease.sineInOut).start();
    // The next floor appears before the present one moves away.
    tween(below).to(0.2, { opacity: 255 }).start();
    tween(storey)
      .to(DESCENT, { y: STOREY }, ease.sineInOut)
      .call(() => {
        this._reset();
        onArrived();
      })
      .start();
  }

  private _reset(): void {
    this._storey.y = 0;
    this._below.active = false;
    this._slit.opacity = 255;
    for (const [index, leaf] of this._leaves.entries()) {
      leaf.scaleX = index === 0 ? 1 : -1;
    }
    stopTweens(this._own);
    this._own.setPosition(this._ownPlace.x - 60, this._ownPlace.y);
    this._own.scale = 1;
    tween(this._own).to(0.3, { x: this._ownPlace.x, opacity: 255 }, ease.sineOut).start();
  }
}

function darken(colour: number, share: number): number {
  const channel = (shift: number) => Math.round(((colour >> shift) & 0xff) * share) << shift;
  return channel(16) | channel(8) | channel(0);
}
