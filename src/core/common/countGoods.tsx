import { VexaPath } from '@/config/VexaPath';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UITouchHelper } from '@/core/manager/UITouchHelper';
import {
  Component,
  ease,
  instantiate,
  type Label,
  type Node,
  Picture,
  type Point,
  tween,
} from '@/engine';
import { INK, Text } from '@/theme';
import { inShort } from '@/utils/inShort';
import { countTo } from './countTo';
import { playIfQuiet } from './playAsOne';

/** Pieces that fly, and the seconds between them. */
const PIECES = 6;
const STEP = 0.05;
const FLIGHT = 0.45;
const SIZE = 40;
/** Seconds after a touch within which a change counts as its result. */
const REACTION = 1.5;
/**
 * Sounds: payments are heard at once, and gains at their arrival, unless another sound has been
 * played for the action.
 */
const PAID = { sound: '9-Buy', after: 0.05, silence: 0.3 } as const;
const WON = { sound: '5-Collect', after: FLIGHT, silence: 0.6 } as const;

/**
 * Shows how much the player has of something. What he spends flies from there to the button that he has tapped, what
 * he wins comes from it, and the difference is told below the number.
 */
export function countGoods(label: Label, kind: REWARD_GOODS_TYPE, amount: number): void {
  const { node } = label;
  const goods = node.getComponent(GoodsCount) ?? node.addComponent(GoodsCount);
  goods.show(label, kind, amount);
}

class GoodsCount extends Component {
  private _kind = REWARD_GOODS_TYPE.EMPTY;
  private _amount = 0;

  show(label: Label, kind: REWARD_GOODS_TYPE, amount: number): void {
    const before = kind === this._kind ? this._amount : amount;
    const change = amount - before;
    this._kind = kind;
    this._amount = amount;
    countTo(label, amount, inShort, before);
    if (change !== 0 && this.node.activeInScene) {
      tellChange(this.node, change);
      const finger = UITouchHelper.instance.placeWithin(REACTION);
      if (finger) {
        const here = this.node.toWorld();
        const [from, to] = change > 0 ? [finger, here] : [here, finger];
        flyGoods(kind, from, to);
        this._ring(change > 0 ? WON : PAID);
      }
    }
  }

  private _ring({ sound, after, silence }: typeof WON | typeof PAID): void {
    this.scheduleOnce(() => playIfQuiet(sound, silence), after);
  }
}

/** Gains rise to the number, losses fall from it. */
function tellChange(node: Node, change: number): void {
  const text = `${change > 0 ? '+' : '-'}${inShort(Math.abs(change))}`;
  const color = change > 0 ? INK.gain : INK.loss;
  const line = instantiate(<Text text={text} size={22} color={color} outline={4} y={-34} />);
  addAbove(line, node.toWorld({ x: 0, y: -34 }));
  tween(line)
    .by(0.9, { y: change > 0 ? 12 : -12 }, ease.sineOut)
    .to(0.3, { opacity: 0 })
    .call(() => line.destroy())
    .start();
}

/** Flies goods from one place on the screen to another. */
export function flyGoods(kind: REWARD_GOODS_TYPE, from: Point, to: Point): void {
  const picture = `${VexaPath.IMAGES_UI}common/icon/res_${kind}`;
  for (let piece = 0; piece < PIECES; piece++) {
    const node = instantiate(
      <node size={[SIZE, SIZE]} opacity={0}>
        <Picture sizing="custom" path={picture} />
      </node>,
    );
    addAbove(node, from);
    const start = node.position;
    const end = node.parent?.toLocal(to) ?? start;
    // The pieces fan out and meet again.
    const side = (piece - (PIECES - 1) / 2) * 36;
    const bend = { x: start.x + side, y: start.y + 60 - Math.abs(side) / 2 };
    tween(node)
      .delay(piece * STEP)
      .to(0, { opacity: 255 })
      .bezier(FLIGHT, [bend, { x: end.x + side, y: end.y - 40 }, end], ease.sineInOut)
      .call(() => node.destroy())
      .start();
  }
}

function addAbove(node: Node, place: Point): void {
  const { tips } = UIManager.instance;
  node.position = tips.toLocal(place);
  tips.addChild(node);
}
