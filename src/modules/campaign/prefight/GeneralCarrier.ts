import type { Payload } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { distance, Node, type Point, type PointerInput, ref } from '@/engine';
import { FormationArmy } from '@/modules/pre_fight/FormationArmy';
import type { FormationCell } from '@/modules/pre_fight/FormationCell';

/** A touch that ends closer than this to where it began is a tap. */
const TAP = 30;
/** The list of generals makes room for whom the player carries, unless he carries him straight along it. */
const ALONG = 50;
/** The figure under the finger is a little larger where it cannot be put down. */
const FREE_SCALE = 1.2;
const ABOVE_ALL = 30;

interface Board {
  /** The open places. */
  places(): readonly FormationCell[];
  makeRoom(): void;
  /** Whether a finger that goes this way on the list of generals moves the list. */
  scrolls(way: Point): boolean;
  /** Called when a general is dropped; `place` is undefined beside the formation. */
  drop(general: number, place?: FormationCell): void;
}

/** Lets the player carry his generals from the list to their places, from one place to another, and off the board. */
export class GeneralCarrier extends UIItem {
  /** Follows the finger with whom the player carries. */
  private _moveSp = ref(Node, 'moveSp');
  private _carried = ref(FormationArmy, 'moveSp/formation_army');

  private _board: Board | null = null;
  /** Id of the carried general; 0 for none. */
  private _moveGeneralId = 0;
  private _isFromList = false;
  /** The finger that is on the board, and where its touch has begun while that still matters. */
  private _touch: number | null = null;
  private _touchPosi: Point | null = null;

  get isFromList(): boolean {
    return this._isFromList;
  }

  begin(board: Board): void {
    this._board = board;
    this._moveSp.zIndex = ABOVE_ALL;
    this.on(EventEnum.GENERAL_HEAD_MOVE_ID, this._moveGeneralHeadId);
    // Heads keep their touches from the screen above them, but not from those who hear first.
    this.node.on('touch-start', this._moveStart, this, true);
    this.node.on('touch-move', this._moveEvent, this, true);
    this.node.on('touch-end', this._endEvent, this, true);
    this.node.on('touch-cancel', this._cancelEvent, this, true);
  }

  private _moveStart({ touch }: PointerInput): void {
    if (this._touch === null) {
      this._touch = touch.id;
      this._touchPosi = touch.location;
    }
  }

  /** A head or an army is under the finger. Those of other screens are announced here, too. */
  private _moveGeneralHeadId(head: Payload<EventEnum.GENERAL_HEAD_MOVE_ID>): void {
    if (this._touch !== null) {
      this._moveGeneralId = head.general_id;
      this._isFromList = head.is_list;
    }
  }

  private _moveEvent({ touch, location }: PointerInput): void {
    if (touch.id !== this._touch || !this._moveGeneralId) {
      return;
    }
    const start = this._touchPosi;
    if (start && this._isScrolling(start, location)) {
      return;
    }
    if (start && location.x - start.x < ALONG && distance(location, start) > TAP) {
      this._board?.makeRoom();
      this._touchPosi = null;
    }
    this._showMoveSp();
    this._moveSp.position = this.node.toLocal(location);
    this._moveSp.scale = this._containNode() ? 1 : FREE_SCALE;
  }

  /** Whether the finger is about to scroll the list. */
  private _isScrolling(start: Point, { x, y }: Point): boolean {
    const way = { x: x - start.x, y: y - start.y };
    return this._isFromList && !this._moveSp.active && (this._board?.scrolls(way) ?? false);
  }

  private _showMoveSp(): void {
    if (!this._moveSp.active) {
      this._moveSp.active = true;
      this._carried.updatGeneralSoliers(this._moveGeneralId);
    }
  }

  /** The open place below the figure. */
  private _containNode(): FormationCell | undefined {
    const place = this._moveSp.toWorld();
    return this._board?.places().find(({ node }) => node.contains(node.toLocal(place)));
  }

  /** The touch has ended where it began: that is no drop. */
  private _endEvent({ touch, location }: PointerInput): void {
    if (touch.id !== this._touch) {
      return;
    }
    if (this._moveGeneralId && this._touchPosi && distance(location, this._touchPosi) < TAP) {
      UIManager.instance.open(ViewModule.GENERAL_EXCHANGE_VIEW);
    }
    this._letGo();
  }

  /** A touch that ends elsewhere comes as one that was called off; a list that scrolls takes it away by itself. */
  private _cancelEvent({ touch, simulate }: PointerInput): void {
    if (touch.id !== this._touch) {
      return;
    }
    if (this._moveGeneralId && !simulate) {
      this._board?.drop(this._moveGeneralId, this._containNode());
    }
    this._letGo();
  }

  private _letGo(): void {
    this._carried.clearData();
    this._moveSp.active = false;
    this._moveGeneralId = 0;
    this._touchPosi = null;
    this._touch = null;
  }
}
