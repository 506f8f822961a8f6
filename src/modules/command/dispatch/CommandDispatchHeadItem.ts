import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, Picture, ref } from '@/engine';
import { PersonTileItem } from '@/modules/general/com/PersonTile';
import type { Arms } from '@/rules/dispatch';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { warn } from '@/utils/warn';

/** Screen for choosing the generals of a task. */
interface Choice {
  readonly selectIds: readonly number[];
  /** Largest number of generals. */
  readonly most: number;
}

/** A general who can be chosen for a task, unless he is away on another one. */
export class CommandDispatchHeadItem extends UIItem {
  private _tile = ref(PersonTileItem, '');
  private _selectNode = ref(Node, 'selected');
  private _doingNode = ref(Node, 'nodeIng');
  private _sp0 = ref(Picture, 'sp0');
  private _sp1 = ref(Picture, 'sp1');

  private _general: GeneralData | null = null;
  private _arms: Arms = [0, 0];
  private _choice: Choice | null = null;

  get generalData(): GeneralData | null {
    return this._general;
  }

  /** Kinds of both of his soldiers. */
  get arms(): Arms {
    return this._arms;
  }

  get isSelected(): boolean {
    return this._selectNode.active;
  }

  get isAway(): boolean {
    return this._doingNode.active;
  }

  initItem(general: GeneralData, choice: Choice): void {
    this._general = general;
    this._choice = choice;
    this._arms = [armOf(general.soldier_id_1), armOf(general.soldier_id_2)];
    this._tile.show(general.norIconFile, general.name, general.quality_type);
    this._sp0.path = `${VexaPath.COMMAND_UI}ui_d_989_${this._arms[0]}`;
    this._sp1.path = `${VexaPath.COMMAND_UI}ui_d_989_${this._arms[1]}`;
    this.updateAway();
  }

  /** Deselects a general who has left meanwhile. */
  updateAway(): void {
    const { disptachingGenerals } = Account.get().role.command;
    this._doingNode.active = disptachingGenerals.has(this._general?.id ?? 0);
    if (this.isAway && this.isSelected) {
      this._flip();
    }
  }

  nodeClickEvent(): void {
    const { selectIds = [], most = 0 } = this._choice ?? {};
    if (this.isAway) {
      return;
    }
    if (!this.isSelected && selectIds.length >= most) {
      warn('command.dispatch.9');
      return;
    }
    this._flip();
  }

  private _flip(): void {
    this._selectNode.active = !this._selectNode.active;
    EventCenter.instance.emit(EventEnum.COMMAND_DISPATCH_HERO_SELECT_EVENT, this);
  }
}

const armOf = (soldier: number) => StaticData.instance.soldier.getSoldierById(soldier)?.type ?? 0;
