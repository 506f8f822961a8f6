import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewEnum } from '@/core/enum/ViewEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Node, type PointerInput, Sprite, tween } from '@/engine';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** No finger rests on the picture. */
const UNTOUCHED = -1;
/** Scales of the picture when it is picked up. */
const PULSE = [0.85, 0.75, 0.8] as const;
const PULSE_SECONDS = 0.1;

/**
 * A general's picture that the leader takes up by resting his finger on it, and carries to a place of the team's
 * formation. Released over itself, it stays where it was.
 */
export abstract class GeneralDrag extends UIItem {
  /** The picture that follows the finger. */
  private _dragNode: Node | null = null;
  private _dragged: CrossBattlePlayer | null = null;
  /** Milliseconds for which the finger has rested. */
  private _limit = UNTOUCHED;
  private _finger = 0;

  /** Whose general it shows; none when he cannot be moved. */
  protected abstract get _member(): CrossBattlePlayer | null;

  override onEnable(): void {
    this.node.on('touch-start', this._onTouchStart, this);
    this.node.on('touch-move', this._onTouchMove, this);
    this.node.on('touch-end', this._onTouchEnd, this);
    this.node.on('touch-cancel', this._onTouchCancel, this);
  }

  override onDisable(): void {
    this.node.off('touch-start', this._onTouchStart, this);
    this.node.off('touch-move', this._onTouchMove, this);
    this.node.off('touch-end', this._onTouchEnd, this);
    this.node.off('touch-cancel', this._onTouchCancel, this);
    this._letGo();
  }

  override update(seconds: number): void {
    const { _member: member, _dragged: dragged } = this;
    if (dragged) {
      this._leaveWith(dragged);
      return;
    }
    const isTouched = this._limit !== UNTOUCHED;
    if (!isTouched || !member?.general.generalId || !CrossBattle.instance.isTeamLeader()) {
      return;
    }
    if (this._limit < CommonConfig.DRAG_LIMIT) {
      this._limit += seconds * 1000;
    } else {
      this._takeUp(member);
    }
  }

  private _takeUp(member: CrossBattlePlayer): void {
    const layer = UIManager.instance.getTypeNode(ViewEnum.POP);
    const node = new Node('dragged_general');
    const sprite = node.addComponent(Sprite);
    sprite.sizing = 'custom';
    node.setSize(this.node.width, this.node.height);
    node.ignoresTouches = true;
    node.position = layer.toLocal(this.node.toWorld());
    layer.addChild(node);
    const { general } = StaticData.instance;
    showAsyncImage(sprite, general.getGeneralHeadIconById(member.general.generalId));
    const pulse = tween(node);
    for (const scale of PULSE) {
      pulse.to(PULSE_SECONDS, { scale });
    }
    pulse.start();
    this._dragNode = node;
    this._dragged = member;
  }

  /** A general whose lord has left the team meanwhile cannot be placed any more. */
  private _leaveWith(dragged: CrossBattlePlayer): void {
    if (!CrossBattle.instance.members.includes(dragged)) {
      this._letGo();
    }
  }

  /** Gives whose general was being carried. */
  private _letGo(): CrossBattlePlayer | null {
    const dragged = this._dragged;
    this._dragNode?.destroy();
    this._dragNode = null;
    this._dragged = null;
    this._limit = UNTOUCHED;
    return dragged;
  }

  private _onTouchStart({ touch }: PointerInput): void {
    if (this._limit === UNTOUCHED) {
      this._limit = 0;
      this._finger = touch.id;
    }
  }

  private _onTouchMove({ touch, location }: PointerInput): void {
    if (this._dragNode?.parent && touch.id === this._finger) {
      this._dragNode.position = this._dragNode.parent.toLocal(location);
    }
  }

  private _onTouchEnd(event: PointerInput): void {
    if (event.touch.id === this._finger && this._letGo()) {
      event.stopPropagation();
    }
  }

  private _onTouchCancel(e: PointerInput): void {
    const member = e.touch.id === this._finger ? this._letGo() : null;
    if (!member) {
      return;
    }
    e.stopPropagation();
    // A finger that somebody else has taken over has dropped nobody.
    if (!e.simulate) {
      const fun = (slot: number) => CrossBattle.instance.msg.moveGeneralReq(member.index, slot);
      EventCenter.instance.emit(EventEnum.CROSSBATTLE_ON_LIST_GENERAL_DRAG, { e, fun });
    }
  }
}
