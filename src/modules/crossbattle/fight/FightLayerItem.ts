import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  instantiate,
  Node,
  type Point,
  prefabRef,
  ref,
  ScrollView,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import type { RaidObjectRow } from '@/static_data/RaidMap';
import { showAsyncImage } from '@/utils/asyncPictures';
import { ArmyItem } from './ArmyItem';
import { isWatching } from './isWatching';
import { Siege } from './Siege';

/** The plane on which the tables place the objects. */
const PLANE = { width: 1000, height: 600 } as const;
/** Place of the marked target in the window, clear of the members and their generals. */
const ASIDE: Point = { x: 120, y: -30 };
const SLIDE = 0.5;
const DIM = 0.3;
/** Seconds in which the player sees a camp fall, before the team goes on. */
const FALL = 1.2;
/** A battle whose report does not come begins no later than this. */
const LATEST = 4;

/** The map of the raid, with all that the team can attack. */
export class FightLayerItem extends View {
  _armyPfb = prefabRef();

  private _scroll = ref(ScrollView, 'scroll');
  private _content = ref(Node, 'scroll/view/content');
  private _land = ref(Sprite, 'scroll/view/content/land');
  private _veil = ref(Node, 'scroll/view/content/veil');
  private _siege = ref(Siege, 'scroll/view/content/siege');

  private readonly _items: ArmyItem[] = [];
  /** Target before which the members stand; undefined before the first update. */
  private _stormed: ArmyItem | null | undefined;
  /** Beaten in a battle that the player is still watching. */
  private _fallen: ArmyItem | null = null;

  private readonly _onLate = () => this.showFall();

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST, this.updateData);
    this.on(EventEnum.CROSSBATTLE_UPDATE_PROGRESS, this.updateData);
    this.on(EventEnum.CROSSBATTLE_UPDATE_GENERAL, this._showMembers);
    this.on(EventEnum.CROSSBATTLE_ON_MARK, this.updateData);
    this.on(EventEnum.CROSSBATTLE_ON_BATTLE_RESULT, this._onBattle);
    this._layOut();
  }

  override start(): void {
    this.updateData();
  }

  private _layOut(): void {
    const { battleID } = CrossBattle.instance;
    if (CrossBattle.instance.getRaidMap()) {
      showAsyncImage(this._land, `ui/scenes/raid_fight/land/${battleID}`);
    }
    for (const [index, object] of CrossBattle.instance.getRaidObjects().entries()) {
      const node = instantiate(this._armyPfb);
      node.position = this._placeOf(object, node);
      // Figures further down stand nearer and cover the others.
      this._content.addChild(node, object.y);
      const item = node.getComponent(ArmyItem);
      if (item) {
        item.init(object, index);
        this._items.push(item);
      }
    }
  }

  /** The tables say where its upper left corner lies. */
  private _placeOf({ x, y }: RaidObjectRow, { width, height }: Node): Point {
    const { _content: map } = this;
    return {
      x: (x * map.width) / PLANE.width - map.width / 2 + width / 2,
      y: map.height / 2 - (y * map.height) / PLANE.height - height / 2,
    };
  }

  updateData(): void {
    for (const item of this._items) {
      item.refresh();
    }
    if (!this._fallen) {
      this._turnToMark();
    }
    this._showMembers();
  }

  private _showMembers(): void {
    this._siege.refresh();
  }

  // Attacked object

  private _turnToMark(): void {
    const { team } = CrossBattle.instance;
    const marked = this._items[team?.mark ?? -1];
    const stormed = marked && !marked.isBeaten ? marked : null;
    if (stormed !== this._stormed) {
      const seconds = this._stormed === undefined ? 0 : SLIDE;
      this._storm(stormed);
      this._showMembers();
      if (stormed) {
        this._slideTo(stormed.node, seconds);
      }
    }
  }

  private _storm(item: ArmyItem | null): void {
    const former = this._stormed;
    this._stormed = item;
    for (const one of new Set([former, item])) {
      one?.storm(one === item);
    }
    this._siege.turnTo(item);
    const { _veil: veil } = this;
    veil.active = item !== null;
    if (item) {
      stopTweens(veil);
      veil.position = item.node.position;
      veil.opacity = 0;
      tween(veil).to(DIM, { opacity: 255 }).start();
    }
  }

  private _slideTo({ x, y }: Node, seconds: number): void {
    const { _content: map, _scroll: scroll } = this;
    const { width, height } = scroll.node;
    const offset = {
      x: x + (map.width - width) / 2 - ASIDE.x,
      y: (map.height - height) / 2 - y + ASIDE.y,
    };
    scroll.scrollToOffset(offset, seconds);
  }

  // After a battle

  /** Keeps the members in their places while the fight is being watched. */
  private _onBattle(): void {
    if (this._stormed?.isBeaten) {
      this._fallen = this._stormed;
      this.scheduleOnce(this._onLate, LATEST);
    }
    this.updateData();
  }

  /** Shows how what was beaten falls, as soon as nothing lies over the map. Gives whether there was anything. */
  showFall(): boolean {
    const { _fallen: fallen } = this;
    if (!fallen || isWatching()) {
      return false;
    }
    this._fallen = null;
    this._storm(null);
    fallen.fall();
    this.scheduleOnce(() => this._turnToMark(), FALL);
    return true;
  }
}
