import { onScreen } from '@/core/common/onScreen';
import { UIItem } from '@/core/common/UIItem';
import {
  Animator,
  ease,
  instantiate,
  Node,
  prefabRef,
  ref,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { anyLine } from '../anyLine';
import { KidFigure } from '../KidFigure';
import type { KidLook } from '../kidLook';
import { SpokenWords } from '../SpokenWords';
import { ChildCityDigRewardItem } from './ChildCityDigRewardItem';

/** Hollows in the ground, one for each possible find. */
const HOLLOWS = [
  onScreen(74, 372),
  onScreen(204, 392),
  onScreen(74, 474),
  onScreen(204, 494),
  onScreen(74, 576),
  onScreen(910, 384),
  onScreen(790, 536),
  onScreen(914, 506),
  onScreen(1050, 560),
  onScreen(1184, 548),
];

/** Fist with the spade, from the child's feet. */
export const FIST = { x: 70, y: 112 } as const;
/** Number of strokes in a dig, and their depth. */
const STROKES = 3;
const STROKE = 0.18;
const DEPTH = 34;
const TILT = 20;
/** Depth that each dig adds to the pit, and the greatest depth. */
const STEP = 3;
const DEEPEST = 40;
/** Seconds of a find's jump to the child, and seconds for which it is held up. */
const JUMP = 0.5;
const HOLD = 0.7;
const HANDS = 300;
/** Number of digs after which the dog carries an ingot past the child. */
const DIGS_BEFORE_DOG = 10;
const BURROW = [onScreen(774, 440), onScreen(806, 350), onScreen(806, 290), onScreen(-60, 290)];

/** Ground with its hollows, in which a child digs. */
export class DigSite extends UIItem {
  _itemPrefab = prefabRef();
  /** Number of visible hollows. */
  hollows = HOLLOWS.length;

  private _finds = ref(Node, 'finds');
  private _pit = ref(Node, 'pit');
  private _digger = ref(Node, 'digger');
  private _kid = ref(KidFigure, 'digger/kid');
  private _spade = ref(Node, 'digger/spade');
  private _animation = ref(Animator, 'animation');
  private _found = ref(Sprite, 'found');
  private _spoken = ref(SpokenWords, 'spoken');
  private _dog = ref(Node, 'dog');
  private _ingot = ref(Node, 'dog/ingot');

  private _look: KidLook | null = null;
  private _digs = 0;
  private _dogHome = { x: 0, y: 0 };

  override onLoad(): void {
    super.onLoad();
    this._dogHome = this._dog.position;
    this._found.node.active = false;
    this._ingot.active = false;
    this._animation.node.active = false;
    this._animation.node.on('animation-finished', () => {
      this._animation.node.active = false;
    });
  }

  /** Shows the child, the possible finds and what it says. */
  show(look: KidLook, kinds: readonly number[], words: string): void {
    this._look = look;
    this._spoken.say(anyLine(words));
    this._rest();
    this._finds.destroyChildren();
    const isFull = kinds.length > this.hollows;
    kinds.slice(0, this.hollows).forEach((kind, index) => {
      const node = instantiate(this._itemPrefab);
      const item = node.getComponent(ChildCityDigRewardItem);
      node.position = HOLLOWS[index];
      this._finds.addChild(node);
      if (isFull && index === this.hollows - 1) {
        item?.showRest(kinds);
      } else {
        item?.initItem(kind);
      }
    });
  }

  /** Plays a dig that finds a kind of goods, or a skill without one. */
  dig(kind: number, onEnd = () => {}): void {
    const hollow = this._finds
      .getComponentsInChildren(ChildCityDigRewardItem)
      .find((item) => item.kind === kind);
    this._digs++;
    this._rest();
    const strokes = tween(this._spade);
    for (let stroke = 0; stroke < STROKES; stroke++) {
      strokes
        .to(STROKE, { y: FIST.y - DEPTH, angle: TILT }, ease.sineIn)
        .to(STROKE, { y: FIST.y, angle: 0 }, ease.sineOut);
    }
    strokes.call(() => this._find(hollow, onEnd)).start();
    this._animation.node.active = true;
    this._animation.play('QT198');
    this._sink();
    if (this._digs % DIGS_BEFORE_DOG === 0) {
      this._showOff();
    }
  }

  private _rest(): void {
    for (const node of [this._spade, this._found.node]) {
      stopTweens(node);
    }
    Object.assign(this._spade, { y: FIST.y, angle: 0, active: true });
    this._found.node.active = false;
    if (this._look) {
      this._kid.show(this._look, 'grip', 'laugh');
    }
  }

  private _sink(): void {
    const depth = Math.min(DEEPEST, this._digs * STEP);
    const by = depth - Math.min(DEEPEST, (this._digs - 1) * STEP);
    for (const node of [this._pit, this._digger]) {
      tween(node).delay(STROKE).by(STROKE, { y: -by }).start();
    }
  }

  private _find(hollow: ChildCityDigRewardItem | undefined, onEnd: () => void): void {
    const { node } = this._found;
    const { x, y } = this._digger;
    showAsyncImage(this._found, hollow?.picture ?? 'ui/sign/scroll');
    hollow?.take();
    node.active = true;
    node.position = hollow?.node.position ?? { x, y };
    if (this._look) {
      this._kid.show(this._look, 'wish', 'glad');
      this._spade.active = false;
    }
    const [from, to] = [node.position, { x, y: y + HANDS }];
    tween(node)
      .bezier(JUMP, [from, { x: (from.x + to.x) / 2, y: to.y + 80 }, to], ease.sineOut)
      .delay(HOLD)
      .call(() => {
        this._rest();
        onEnd();
      })
      .start();
  }

  /** Plays the dog with its ingot. */
  private _showOff(): void {
    const { _dog: dog, _dogHome: lair } = this;
    stopTweens(dog);
    this._ingot.active = true;
    const way = tween(dog);
    for (const place of BURROW) {
      way.to(0.5, place);
    }
    way
      .call(() => {
        this._ingot.active = false;
        dog.position = lair;
      })
      .start();
  }
}
