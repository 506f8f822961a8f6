import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, type Node, type PrefabElement, prefabRef } from '@/engine';
import { FightLayerItem } from './FightLayerItem';
import { FightUIItem } from './FightUIItem';
import { isWatching } from './isWatching';
import { leaveFight } from './leaveFight';
import { TeamFormation } from './TeamFormation';

/** The fight of a raid: the map with all that the team can attack, the team itself, and its formation. */
export class CrossBattleFightView extends View {
  _fightLayerPfb = prefabRef();
  _fightUIPfb = prefabRef();
  _formationPfb = prefabRef();

  private _layer: FightLayerItem | null = null;
  private _overlay: FightUIItem | null = null;
  private _formation: TeamFormation | null = null;
  private _isOpenFormation = false;
  /** The player's team has gone on without him, or is no more. */
  private _isOut = false;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_OPEN_FORMATION, this.openFormation);
    this.on(EventEnum.CROSSBATTLE_CLOSE_FORMATION, this.closeFormation);
    this.on(EventEnum.CROSSBATTLE_HAS_NEW_TEAM, this.updateView);
    this.on(EventEnum.CROSSBATTLE_LEAVE_TEAM, this._onLeave);
    this._layer = this._add(this._fightLayerPfb).getComponent(FightLayerItem);
    // Added above the formation, onto which its generals are dragged.
    this._overlay = this._add(this._fightUIPfb, 1).getComponent(FightUIItem);
  }

  override onDestroy(): void {
    super.onDestroy();
    CrossBattle.instance.msg.leaveBattleReq();
  }

  private _add(prefab: PrefabElement, zIndex = 0): Node {
    const node = instantiate(prefab);
    this.node.addChild(node, zIndex);
    return node;
  }

  override updateView(): void {
    this._layer?.updateData();
    this._overlay?.updateData();
  }

  /** The battle is over: now the player sees what has changed meanwhile. */
  override onRestart(): void {
    if (isWatching()) {
      return;
    }
    if (this._isOut && !CrossBattle.instance.hasTeam()) {
      leaveFight();
    } else if (this._layer?.showFall()) {
      this._formation?.onClose();
    }
  }

  /** The team often parts while its last battle is still being watched. */
  private _onLeave(): void {
    this._isOut = true;
    this.onRestart();
  }

  openFormation(): void {
    if (this._isOpenFormation) {
      return;
    }
    this._formation = this._add(this._formationPfb).getComponent(TeamFormation);
    if (CrossBattle.instance.isTeamLeader()) {
      CrossBattle.instance.msg.openFormationReq();
    }
    this._isOpenFormation = true;
  }

  closeFormation(): void {
    this._formation = null;
    this._isOpenFormation = false;
  }
}
