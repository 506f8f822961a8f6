import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISPATCH_STATUS_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Node, prefabRef, ref, type Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { fitSlots } from '@/rules/dispatch';
import type { DispatchTaskInfo } from '@/static_data/DispatchTaskInfo';
import type { GeneralData } from '@/static_data/GeneralData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { CommandDispatchHeadItem } from './CommandDispatchHeadItem';
import { chooseHeroes } from './chooseHeroes';
import { DispatchBoard } from './DispatchBoard';
import { refusedByTasks } from './refusedByTasks';

const IN_VIEW = 20;
const CERTAIN = 100;

/** Screen that shows a task. */
interface TaskHolder {
  readonly itemData: DispatchTaskInfo | null;
}

/** Chooses who leaves for a task: as many generals as its grade says, best such as have the arms that it asks for. */
export class CommandDispatchPopView extends UIView {
  _headPrefab = prefabRef();

  private _board = ref(DispatchBoard, 'container/leftNode');
  private _heads = ref(Node, 'container/rightNode/sv/view/content');

  private _task: DispatchTaskInfo | null = null;
  /** Selected generals in the order of their selection. */
  private readonly _chosen: CommandDispatchHeadItem[] = [];
  private _chance = 0;
  /** The arm of those who are shown, 0 for all. */
  private _filter = 0;

  get selectIds(): number[] {
    return this._chosen.map(({ generalData }) => generalData?.id ?? 0);
  }

  get most(): number {
    return this._task?.ident ?? 0;
  }

  override init({ itemData }: TaskHolder): void {
    this._task = itemData;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMMAND_DISPATCH_HERO_SELECT_EVENT, this._selectHeroEvent);
    this.on(EventEnum.COMMAND_DISPATCH_INFO_EVENT, this._onTasks);
    if (this._task) {
      this._board.show(this._task);
      this._showChosen();
    }
    const { allGenerals } = Account.get().role.general;
    fillInTurns(this, allGenerals, IN_VIEW, (general) => this._addHead(general));
  }

  private _addHead(general: GeneralData): void {
    const node = instantiate(this._headPrefab);
    node.name = String(general.id);
    this._heads.addChild(node);
    node.getComponent(CommandDispatchHeadItem)?.initItem(general, this);
    this._applyFilter();
  }

  /** Meanwhile others may have left, or the task may be gone. */
  private _onTasks(): void {
    const { tasksList } = Account.get().role.command;
    this._task = tasksList.find(({ id }) => id === this._task?.id) ?? null;
    if (this._task?.status !== DISPATCH_STATUS_TYPE.WILL) {
      // The list can come before the answer to those who have left from here.
      const { selectIds } = this;
      if (!this._task?.generals.some(({ gernalId }) => selectIds.includes(gernalId))) {
        warn('server.changed');
      }
      this.disposeSelf();
      return;
    }
    this._board.show(this._task);
    for (const item of this._items) {
      item.updateAway();
    }
  }

  private get _items(): CommandDispatchHeadItem[] {
    return this._heads.getComponentsInChildren(CommandDispatchHeadItem);
  }

  // Generals

  private _selectHeroEvent(head: CommandDispatchHeadItem): void {
    const place = this._chosen.indexOf(head);
    if (place >= 0) {
      this._chosen.splice(place, 1);
    } else {
      this._chosen.push(head);
    }
    this._showChosen();
  }

  private _showChosen(): void {
    this._chance = this._task ? this._board.showChosen(this._task, this._chosen) : 0;
  }

  _toggleClickEvent(_toggle: Toggle, arm: string): void {
    this._filter = Number(arm);
    this._applyFilter();
  }

  private _applyFilter(): void {
    for (const { node, arms } of this._items) {
      node.active = this._filter === 0 || arms.includes(this._filter);
    }
  }

  _onekeyClickEvent(): void {
    const needs = (this._task?.generals ?? []).map(({ needType }) => needType);
    const fits = fitSlots(
      needs,
      this._chosen.map(({ arms }) => arms),
    );
    const missing = needs.filter((need, slot) => need > 0 && !fits[slot]);
    if (missing.length === 0) {
      warn('command.dispatch.15');
      return;
    }
    const free = this._items.filter(({ isSelected, isAway }) => !isSelected && !isAway);
    for (const hero of chooseHeroes(missing, free)) {
      if (hero) {
        hero.nodeClickEvent();
      } else {
        warn('command.dispatch.14');
      }
    }
  }

  // The start

  _startClickEvent(): void {
    if (this._chosen.length === 0) {
      warn('command.dispatch.1');
    } else if (this._chance < CERTAIN) {
      MessageBox.Show(getText('command.dispatch.11'), '', () => this._send());
    } else {
      this._send();
    }
  }

  private _send(): void {
    const [general_id1 = 0, general_id2 = 0, general_id3 = 0, general_id4 = 0] = this.selectIds;
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH,
      { id: this._task?.id ?? 0, general_id1, general_id2, general_id3, general_id4 },
      Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH,
      {
        ...refusedByTasks,
        onRefusal: (isCertain) => this.isValid && refusedByTasks.onRefusal(isCertain),
      },
    );
  }
}
