/*
 * Keeps the list of forces, the muster ground, the board and the skills in step with the player's
 * data. An update event redraws the list and then the chosen force, while a tap on a row changes
 * the choice and redraws only the details. _force and _level are shared by both paths: the one
 * says what is shown, the other whether its level has risen since.
 */
import { Account } from '@/cache/account/Account';
import { CountDown, firstOf } from '@/core/common/CountDown';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, prefabRef, ref, type Toggle, ToggleGroup } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { CommandArmyItem } from './CommandArmyItem';
import { CommandSkillItem } from './CommandSkillItem';
import { ForceBoard } from './ForceBoard';
import { MusteredForce } from './MusteredForce';

const IN_VIEW = 7;

/** The elite forces of the realm: a list of all, and the chosen one on the muster ground. */
export class CommandInfoUI extends UIView {
  _armyItemPrefab = prefabRef();

  private _armies = ref(ToggleGroup, 'armyNode/sv/view/content');
  private _muster = ref(MusteredForce, 'muster');
  private _board = ref(ForceBoard, 'infoNode');
  private _downNode = ref(Node, 'downNode');

  private _force: CommandSoldierData | null = null;
  /** The level in which the player has last seen it. */
  private _level = Number.POSITIVE_INFINITY;
  /** A training that ends brings new rates, which come with the list. */
  private readonly _nextEnd = new CountDown(
    this,
    () => {},
    () => Account.get().role.command.loadForces(),
  );

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT, this._updateArmyList);
    // Draws at once from the data already held, without waiting for the first update event.
    this._updateArmyList();
  }

  override onTabShown(): void {
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST);
  }

  private _updateArmyList(): void {
    const { soldiersMap } = Account.get().role.command;
    const forces = [...soldiersMap.values()];
    // Keeps an earlier choice through updates. With no forces at all it stays null, and _showForce
    // then leaves the details alone.
    this._force ??= forces[0] ?? null;
    // Equal sortTypes give 0, which lets the id decide: (2, id 5), (1, id 9), (1, id 3) become 3,
    // 9, 5.
    forces.sort((one, other) => one.sortType - other.sortType || one.id - other.id);
    const itemOf = keepRows(
      this._armies.node,
      this._armyItemPrefab,
      CommandArmyItem,
      forces,
      ({ id }) => id,
    );
    fillInTurns(this, forces, IN_VIEW, (force) => this._showItem(itemOf(force), force));
    // The ends of all trainings are reduced to one, so a single countdown serves the whole list
    // and is set anew on each update.
    this._nextEnd.run(firstOf(forces.map(({ upgradeCD }) => upgradeCD)));
    this._showForce();
  }

  private _showItem(item: CommandArmyItem, force: CommandSoldierData): void {
    item.node.name = `force${force.id}`;
    item.initItem(force);
    // Compared as objects, not by id, so the row stays marked only while soldiersMap keeps the
    // same force objects.
    item.toggle.setSilently(force === this._force);
  }

  onArmy({ node }: Toggle): void {
    this._force = node.getComponent(CommandArmyItem)?.itemData ?? null;
    // No level exceeds infinity, so picking another force never sets off the shine that belongs to
    // a rise in level.
    this._level = Number.POSITIVE_INFINITY;
    this._showForce();
  }

  private _showForce(): void {
    const { _force: force } = this;
    if (!force) {
      return;
    }
    this._muster.show(force);
    this._board.show(force);
    const skills = this._downNode.getComponentsInChildren(CommandSkillItem);
    for (const [pos, item] of skills.entries()) {
      // Items are matched by their order below downNode, so the force needs a skill at each of
      // these positions.
      item.initItem(force.skillsArray[pos], force);
    }
    // After a pick at level 8 the test is 8 > Infinity and nothing shines; 8 is then stored, and
    // an update to 9 makes the captain shine.
    if (force.level > this._level) {
      shine(this._muster.captain);
    }
    this._level = force.level;
  }

  _posHelpClickEvent(): void {
    UIManager.instance.open(ViewModule.COMMAND_POS_HELP_VIEW);
  }
}
