/*
 * Draws one place of the team, reports touches on it and serves as a target for dragging. The
 * team's component sets pos once, calls show for whoever stands here and sets state when the
 * selection changes. A touch goes out through EventCenter, so the place needs no reference to its
 * team. During a drag, isUnder tests a point and offer sets how strongly the figure shows.
 */
import { EventCenter } from '@/cache/EventCenter';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { Label, Node, type Point, ref } from '@/engine';
import type { DropPlace } from '@/modules/formation/Dragging';
import type { NpcMutiBattlePlayerInfo } from '@/network/protocol/ProtocolMutiBattle';
import { KitSprite } from '@/theme';
import type { KitPath } from '@/theme/kit';
import { getText } from '@/utils/getText';

const { NORMAL, SELECT } = InteractionStateEnum;
/**
 * Text colours for each state. The keys also fix which states the setter accepts.
 */
const INKS = {
  [NORMAL]: { name: 0x78a3a1, level: 0x78a3a1 },
  [SELECT]: { name: 0xffffff, level: 0xffffcc },
} as const;

/** Opacities during a drag: of a place, and of the one under the finger. */
const OPACITY = { nothing: 255, place: 170, here: 255 } as const;

/** Place in the player's team with its member. */
export class SelfTeamMembertem extends UIItem implements DropPlace {
  /** Backgrounds of the name, usually and for the selected member. */
  _frames: readonly KitPath[] = [];

  /** Index of the place; 0 is the leader's. */
  pos = 0;

  private _plate = ref(KitSprite, 'plate');
  private _itemName = ref(Label, 'plate/item_name');
  private _level = ref(Label, 'plate/level');
  private _leader = ref(Node, 'leader');
  private _figure = ref(GeneralFigure, 'figure');

  private _playerInfo: NpcMutiBattlePlayerInfo | null = null;
  private _state: keyof typeof INKS = NORMAL;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', () => {
      // Carries whoever stands here at the moment of the touch, or null before the first show.
      EventCenter.instance.emit(EventEnum.SELF_TEAM_MEMBER_MOVE_ID, { data: this._playerInfo });
    });
  }

  get playerInfo(): NpcMutiBattlePlayerInfo | null {
    return this._playerInfo;
  }

  /** @param head of the figure that stands there */
  show(playerInfo: NpcMutiBattlePlayerInfo, head: string): void {
    this._playerInfo = playerInfo;
    this._itemName.text = playerInfo.name;
    this._level.text = getText('troop.level', playerInfo.level);
    this._leader.active = this.pos === 0;
    this._figure.show(head);
  }

  get state(): keyof typeof INKS {
    return this._state;
  }
  set state(state: keyof typeof INKS) {
    this._state = state;
    // Expects the usual background at index 0 and the selected one at 1; a missing entry gives
    // null.
    this._plate.part = this._frames[state === SELECT ? 1 : 0] ?? null;
    this._itemName.node.color = INKS[state].name;
    this._level.node.color = INKS[state].level;
  }

  // Dragging

  isUnder(world: Point): boolean {
    // The point comes in world coordinates, so it is converted to those of the node before the
    // test.
    return this.node.contains(this.node.toLocal(world));
  }

  /**
   * Fades the figure alone, leaving name and level as they are. A possible place drops to 170, and
   * the one under the finger returns to 255.
   */
  offer(state: 'nothing' | 'place' | 'here'): void {
    this._figure.node.opacity = OPACITY[state];
  }
}
