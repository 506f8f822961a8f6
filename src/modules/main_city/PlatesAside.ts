import { GUIDE_BTN_KEY } from '@/core/enum/GuideEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import {
  BlockInput,
  type Box,
  Button,
  boxContains,
  boxesOverlap,
  boxUnion,
  Component,
  clock,
  distance,
  type Node,
  type Point,
  type Size,
  screen,
} from '@/engine';
import { BuildItem } from './BuildItem';

const PLATE = 'name_bg';
/** Between a name and the button that it has given way to; its level hangs over its end. */
const GAP = { x: 38, y: 14 };
/** How much wider and higher the level makes a plate. */
const LEVEL = { x: 35, y: 24 };
/** Share of the way that a plate moves in a second. */
const SPEED = 9;
/** So far a plate gives way and still names its own building, even where it stands closer to another. */
const NEAR = 40;
/** Number of button columns at each edge of the screen. */
const ROWS = 3;
/** Buttons come and go. */
const LOOK_MS = 500;

/**
 * Names of buildings glide out from under the buttons over the city, wherever the player moves the map. Those under
 * the chat or a hint fade, as do those that the guide's light would cut, and those that would cover another name or
 * stand at another building.
 */
export class PlatesAside extends Component {
  /** Original positions of the plates. */
  private readonly _places = new Map<Node, Point>();
  private _buttons: readonly Box[] = [];
  private _covers: readonly Box[] = [];
  private _buildings: readonly BuildItem[] = [];
  private _lookAt = 0;

  override update(seconds: number): void {
    if (clock.now >= this._lookAt) {
      this._lookAt = clock.now + LOOK_MS;
      const buttons = nodesWith(Button, ViewModule.MENU_VIEW, ViewModule.RIGHT_TOP_BAR_VIEW);
      this._buttons = buttons.map(boxWithoutHint);
      const hints = buttons.flatMap((button) => button.find(GUIDE_BTN_KEY.WEAK_ITEM) ?? []);
      const chat = nodesWith(BlockInput, ViewModule.MENU_VIEW);
      this._covers = [...hints, ...chat].map(({ worldBox }) => worldBox);
      this._buildings = this.node.getComponentsInChildren(BuildItem);
    }
    const part = Math.min(1, seconds * SPEED);
    const plates = this.node.children.filter(({ name }) => name === PLATE);
    for (const plate of plates) {
      this._glide(plate, part);
    }
    for (const plate of plates) {
      const isHidden =
        this._isCovered(plate) ||
        this._isAstray(plate) ||
        plates.some((other) => this._wouldCover(plate, other));
      plate.ignoresTouches = isHidden;
      fade(plate, isHidden ? 0 : 255, part);
    }
  }

  private _glide(plate: Node, part: number): void {
    const place = this._places.get(plate) ?? plate.position;
    this._places.set(plate, place);
    const way = this._wayOut(plate, place);
    const x = place.x + way.x - plate.x;
    const y = place.y + way.y - plate.y;
    if (Math.abs(x) + Math.abs(y) > 0.5) {
      plate.setPosition(plate.x + x * part, plate.y + y * part);
    }
  }

  private _isCovered(plate: Node): boolean {
    const { light } = NewGuideMgr.instance;
    return (
      this._covers.some((box) => boxContains(box, plate.toWorld())) ||
      (light !== null && boxesOverlap(light, plate.worldBox))
    );
  }

  /** Whether a plate has given way so far that it would name another building. */
  private _isAstray(plate: Node): boolean {
    const own = this._buildings.find((building) => building.plate === plate);
    if (!own || this._wayFromPlace(plate) < NEAR) {
      return false;
    }
    const wayTo = ({ node }: BuildItem) => distance(plate.position, node.position);
    return this._buildings.some((building) => wayTo(building) < wayTo(own));
  }

  /** Whether a plate has given way onto another that stands nearer to its own building. */
  private _wouldCover(plate: Node, other: Node): boolean {
    const away = this._wayFromPlace(plate);
    return (
      away > 1 &&
      Math.abs(plate.x - other.x) < plate.width * plate.scaleX + LEVEL.x &&
      Math.abs(plate.y - other.y) < plate.height * plate.scaleY + LEVEL.y &&
      this._wayFromPlace(other) < away
    );
  }

  private _wayFromPlace(plate: Node): number {
    return distance(plate.position, this._places.get(plate) ?? plate.position);
  }

  /** Shortest way of a plate from its place out from under the buttons. */
  private _wayOut(plate: Node, place: Point): Point {
    const { scaleX: scale } = this.node;
    const start = this.node.toWorld(place);
    const size = {
      width: plate.width * plate.scaleX * scale + 2 * GAP.x,
      height: plate.height * plate.scaleY * scale + 2 * GAP.y,
    };
    let at = start;
    for (let row = 0; row < ROWS; row++) {
      const way = this._stepAside(at, size);
      at = { x: at.x + way.x, y: at.y + way.y };
    }
    return { x: (at.x - start.x) / scale, y: (at.y - start.y) / scale };
  }

  /** Towards the middle of the screen, past every button there. */
  private _stepAside(at: Point, { width, height }: Size): Point {
    const { width: across, height: up } = screen.visibleSize;
    let [x, y] = [0, 0];
    for (const button of this._buttons) {
      const middle = { x: button.x + button.width / 2, y: button.y + button.height / 2 };
      const reach = { x: (width + button.width) / 2, y: (height + button.height) / 2 };
      if (Math.abs(at.x - middle.x) >= reach.x || Math.abs(at.y - middle.y) >= reach.y) {
        continue;
      }
      const isAtSide = Math.min(middle.x, across - middle.x) < Math.min(middle.y, up - middle.y);
      if (isAtSide) {
        x = further(x, middle.x + Math.sign(across / 2 - middle.x) * reach.x - at.x);
      } else {
        y = further(y, middle.y + Math.sign(up / 2 - middle.y) * reach.y - at.y);
      }
    }
    return { x, y };
  }
}

function fade(plate: Node, opacity: number, part: number): void {
  const change = opacity - plate.opacity;
  if (change !== 0) {
    plate.opacity += Math.abs(change) > 4 ? change * part : change;
  }
}

const further = (one: number, other: number): number =>
  Math.abs(other) > Math.abs(one) ? other : one;

function nodesWith(
  type: typeof Button | typeof BlockInput,
  ...views: readonly ViewModule[]
): Node[] {
  return views.flatMap((view) => {
    const parts = UIManager.instance.getView(view)?.node.getComponentsInChildren(type) ?? [];
    return parts.map(({ node }) => node).filter(({ activeInScene }) => activeInScene);
  });
}

/** A button with its caption. A hint on it would send the names far away. */
const boxWithoutHint = (button: Node): Box =>
  button.children
    .filter(({ active, name }) => active && name !== GUIDE_BTN_KEY.WEAK_ITEM)
    .reduce((box, part) => boxUnion(box, part.worldBox), button.ownWorldBox);
