import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  clock,
  ease,
  Label,
  type Layer,
  Node,
  type Point,
  ref,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import type { DropPlace } from './Dragging';
import { isOnPlace } from './drillGround';

const CLOSED = 'ui/scenes/formation/closed/';
/** Opacity of a dragged general, and of possible targets. */
const FADED = 102;
const TURN_SECONDS = 0.16;

export interface PlaceData {
  /** The formation's level that opens the place; absent where the formation has none. */
  limit_lvl?: number;
  cur_lvl: number;
  /** Number of the place, from 1 to 9. */
  location: number;
  formation_id: number;
}

/** A place of a formation: missing, locked, or open for somebody, who can be dragged and, by two taps, sent off. */
export abstract class PlaceItem<Data extends PlaceData> extends UIItem implements DropPlace {
  /** Pictures for unused places, by their rank from the front. */
  closed: readonly string[] = [];

  private _haveNode = ref(Node, 'haveNode');
  private _noNode = ref(Node, 'noNode');
  private _closedSp = ref(Sprite, 'noNode/ground');
  private _lock = ref(Node, 'noNode/lock');
  private _lockLb = ref(Label, 'noNode/lock/lb');
  private _clickSp = ref(Node, 'haveNode/clickSp');
  private _spSelected = ref(Node, 'haveNode/spSelected');
  private _spOffer = ref(Node, 'haveNode/spOffer');
  protected _headNode = ref(Node, 'haveNode/headNode');

  /** Over all places: nobody's name is covered by those who stand before him. */
  private _plates: Layer | null = null;
  private _itemData: Data | null = null;
  /** When the place was tapped last, 0 for never. */
  private _clickTime = 0;

  get itemData(): Data | null {
    return this._itemData;
  }

  get haveNode(): Node {
    return this._haveNode;
  }

  get isOpen(): boolean {
    const { limit_lvl, cur_lvl } = this._itemData ?? { cur_lvl: 0 };
    return limit_lvl !== undefined && limit_lvl <= cur_lvl;
  }

  set plates(layer: Layer) {
    this._plates = layer;
    if (this.isRunning) {
      layer.take(this._headNode);
    }
  }

  override onLoad(): void {
    super.onLoad();
    this._clickSp.touchArea = (point) => this._isMeant(point);
    this._clickSp.on('touch-start', this._selectItemStart, this);
    this._clickSp.on('touch-end', this._selectItemEnd, this);
  }

  override onEnable(): void {
    this._plates?.take(this._headNode);
  }

  override onDisable(): void {
    this._plates?.giveBack(this._headNode);
  }

  initItem(data: Data, select: boolean): void {
    this._itemData = data;
    this._updateItem(data);
    if (select) {
      this.select();
    }
  }

  /** Selects the place like a tap. */
  select(): void {
    this.selectStatus(true);
    this.announceSelection();
  }

  selectStatus(isSelected: boolean): void {
    this._spSelected.active = isSelected;
  }

  clearData(): void {
    this._itemData = null;
    this._clickTime = 0;
    this._noNode.active = true;
    this._haveNode.active = false;
    this.selectStatus(false);
    this.offer('nothing');
  }

  isUnder(world: Point): boolean {
    return this._clickSp.contains(this._clickSp.toLocal(world));
  }

  /** Shows that the place has come into use, or fallen out of it. */
  turnOver(delay: number): void {
    stopTweens(this.node);
    this.node.scaleY = 0.01;
    tween(this.node).delay(delay).to(TURN_SECONDS, { scaleY: 1 }, ease.sineOut).start();
  }

  /** Fades the general of this place while he is being dragged away. */
  fade(isFaded: boolean): void {
    for (const node of this.memberNodes) {
      node.opacity = isFaded ? FADED : 255;
    }
  }

  offer(state: 'nothing' | 'place' | 'here'): void {
    this._spOffer.active = state !== 'nothing';
    this._spOffer.opacity = state === 'here' ? 255 : FADED;
  }

  /** Draws who stands on an open place. */
  protected abstract showMember(data: Data): void;
  protected get memberNodes(): readonly Node[] {
    return [this._headNode];
  }
  /** Whether somebody stands there. */
  abstract get isFilled(): boolean;
  protected abstract announceSelection(): void;
  protected abstract announceDrag(): void;
  protected abstract sendOff(): void;

  private _updateItem(data: Data): void {
    const { isOpen } = this;
    this._noNode.active = !isOpen;
    this._haveNode.active = isOpen;
    if (isOpen) {
      this.showMember(data);
      return;
    }
    const rank = Math.floor((data.location - 1) / 3);
    showAsyncImage(this._closedSp, CLOSED + this.closed[rank]);
    this._lock.active = data.limit_lvl !== undefined;
    this._lockLb.text = getText('formation.place.locked', data.limit_lvl ?? 0);
  }

  private _selectItemStart(): void {
    if (this.isFilled) {
      this.announceDrag();
    }
  }

  private _selectItemEnd(): void {
    this.select();
    if (!this.isFilled) {
      return;
    }
    const { now } = clock;
    const isSecond = this._clickTime > 0 && now - this._clickTime <= CommonConfig.DOUBLE_CLICK_TIME;
    this._clickTime = isSecond ? 0 : now;
    if (isSecond) {
      this.sendOff();
    }
  }

  // Touch area

  /** Whether the finger means this place: its general's plate counts, whatever ground lies there. */
  private _isMeant(point: Point): boolean {
    if (this._isOnPlate(point)) {
      return true;
    }
    const world = this.node.toWorld(point);
    return (
      isOnPlace(point) &&
      !this._neighbours.some((other) => other._isOnPlate(other.node.toLocal(world)))
    );
  }

  private _isOnPlate(point: Point): boolean {
    const { _headNode: plate } = this;
    return this.isOpen && plate.active && plate.contains(plate.fromParent(point));
  }

  private get _neighbours(): PlaceItem<PlaceData>[] {
    const places = this.node.parent?.children ?? [];
    return places.flatMap((node) => node.getComponent(PlaceItem) ?? []);
  }
}
