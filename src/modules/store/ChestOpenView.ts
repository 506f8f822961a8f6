import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ease, instantiate, Label, Node, Picture, prefabRef, ref, Sprite, tween } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { GiftItem } from './GiftItem';
import { StoreRightLogic } from './StoreRightLogic';
import { showLarge } from './showLarge';

/** Angles of the shaking chest before it opens. */
const SHAKE_ANGLES = [-4, 5, -6, 7, -8, 6, 0];
const TREMOR_STEP = 0.05;
const OPENS_AFTER = SHAKE_ANGLES.length * TREMOR_STEP;
/** Seconds between two things that fly out, and how long each flies. */
const GAP = 0.07;
const FLIGHT = 0.32;
/** Things in a row, and from one to the next. */
const IN_ROW = 7;
const STEP = { x: 140, y: 148 } as const;

/** A chest gives way: light breaks out, and all that was in it flies to its place, large enough to be enjoyed. */
export class ChestOpenView extends UIView {
  _giftItem = prefabRef();

  private _chest = ref(Sprite, 'chest');
  private _glow = ref(Node, 'glow');
  private _light = ref(Picture, 'glow/light');
  private _title = ref(Label, 'title/letters');
  private _goods = ref(Node, 'goods');
  private _hint = ref(Node, 'hint');
  private _detailNode = ref(Node, 'detail');
  private _detail = ref(StoreRightLogic, 'detail/store_right');

  private _isDone = false;

  override init(chest: EquipmentData, goods: readonly CostInfoData[]): void {
    showLarge(this._chest, chest);
    this._light.path = `ui/scenes/won/light/${chest.qualityType}`;
    this._title.text = chest.name;
    for (const [index, reward] of goods.entries()) {
      const { icon, name, num } = reward;
      const node = instantiate(this._giftItem);
      node.on('click', () => this._explain(reward), this);
      node.getComponent(GiftItem)?.initData(icon, name, num);
      node.position = placeOf(index, goods.length);
      this._goods.addChild(node);
    }
  }

  override start(): void {
    super.start();
    this._tremble();
    this.scheduleOnce(() => this._burst(), OPENS_AFTER);
    this._goods.children.forEach((thing, index) => {
      this._flyOut(thing, OPENS_AFTER + index * GAP);
    });
  }

  /** Closes the screen after everything has been shown. */
  onTap(): void {
    if (this._isDone) {
      this.disposeSelf();
    }
  }

  /** Equipment has a story of its own; of several pieces of one kind the newest tells it. */
  private _explain({ type, ident }: CostInfoData): void {
    const { storeItemsList } = Account.get().role.equipment;
    const item =
      type === REWARD_GOODS_TYPE.EQUIPMENT &&
      [...storeItemsList.values()].findLast(({ id }) => id === ident);
    this._detailNode.active = Boolean(item);
    if (item) {
      this._detail.init(item);
    }
  }

  private _tremble(): void {
    const moves = tween(this._chest.node);
    for (const angle of SHAKE_ANGLES) {
      moves.to(TREMOR_STEP, { angle });
    }
    moves.to(0.1, { scale: 1.12 }).to(0.2, { scale: 1 }, ease.backOut).start();
  }

  private _burst(): void {
    shine(this._chest.node, '5-Collect');
    tween(this._glow).to(0.2, { opacity: 255 }).start();
  }

  private _flyOut(thing: Node, delay: number): void {
    const { position, scale } = thing;
    const isLast = thing === this._goods.children.at(-1);
    thing.position = this._goods.toLocal(this._chest.node.toWorld());
    thing.scale = 0.2;
    thing.opacity = 0;
    tween(thing)
      .delay(delay)
      .to(FLIGHT, { ...position, scale, opacity: 255 }, ease.backOut)
      .call(() => {
        this._isDone ||= isLast;
        this._hint.active = this._isDone;
      })
      .start();
  }
}

/** Rows below the chest, each in the middle. */
function placeOf(index: number, count: number) {
  const row = Math.floor(index / IN_ROW);
  const inRow = Math.min(IN_ROW, count - row * IN_ROW);
  return { x: ((index % IN_ROW) - (inRow - 1) / 2) * STEP.x, y: -row * STEP.y };
}
