/*
 * Redraws the raid's overlay from the shared CrossBattle cache whenever one of four events reports
 * a change. All four lead to the same updateData, which reads everything afresh, so no copy of the
 * team's state is held here. One sorted list of members feeds both sets of items through fill, so
 * the same position in each stands for the same member. The button handlers open other views or
 * start leaving, and do not touch the display themselves.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventCenter } from '@/cache/EventCenter';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  Button,
  type Component,
  type ComponentType,
  instantiate,
  Label,
  Node,
  type PrefabElement,
  prefabRef,
  ref,
} from '@/engine';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { MOST_ASSISTS } from '@/rules/raid';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { CrossBattleGeneralItem } from './CrossBattleGeneralItem';
import { FightMemberItem } from './FightMemberItem';
import { leaveFight } from './leaveFight';

/** Overlay for the raid's map: the team's progress, its members, and their generals. */
export class FightUIItem extends View {
  _memberPfb = prefabRef();
  _generalPfb = prefabRef();

  private _raidName = ref(Label, 'head/raid');
  private _passed = ref(Label, 'head/passed');
  private _assists = ref(Label, 'head/assists');
  private _ownFlags = ref(Node, 'head/own_flags');
  private _formation = ref(Button, 'formation');
  private _members = ref(Node, 'members');
  private _generals = ref(Node, 'generals');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST, this.updateData);
    this.on(EventEnum.CROSSBATTLE_UPDATE_GENERAL, this.updateData);
    this.on(EventEnum.CROSSBATTLE_UPDATE_PROGRESS, this.updateData);
    this.on(EventEnum.CROSSBATTLE_ON_BATTLE_RESULT, this.updateData);
    // These screens exist only once, for all buttons.
    const enable = (value: boolean) => () => {
      // Off while the formation is open and on again once it closes, so that it cannot be asked
      // for twice from here.
      this._formation.interactable = value;
    };
    this.on(EventEnum.CROSSBATTLE_OPEN_FORMATION, enable(false));
    this.on(EventEnum.CROSSBATTLE_CLOSE_FORMATION, enable(true));
    this.updateData();
  }

  updateData(): void {
    const { members, team, battleID, progress } = CrossBattle.instance;
    // A missing team counts as progress 0, which also hides the own flags below.
    const bits = team?.progress ?? 0;
    const { passCount, max } = CrossBattle.instance.calPassCount(bits);
    this._raidName.text = StaticData.instance.raidCfgJson.getItemById(battleID)?.name ?? '';
    this._passed.text = `${passCount}/${max}`;
    this._assists.text = `${progress?.assistNum ?? 0}/${MOST_ASSISTS}`;
    this._ownFlags.active = bits !== 0;
    // The leader comes first.
    const isLeader = (member: CrossBattlePlayer) =>
      Number(CrossBattle.instance.isTeamLeader(member));
    // The copy leaves the cache's array in its own order, since sort works in place. A leader
    // compared with another member gives 0 - 1 = -1 and moves ahead; two ordinary members give 0
    // and keep their order, as the sort is stable.
    const rows = [...members].sort((one, other) => isLeader(other) - isLeader(one));
    fill(this._members, rows, this._memberPfb, FightMemberItem);
    fill(this._generals, rows, this._generalPfb, CrossBattleGeneralItem);
  }

  onFormation(): void {
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION);
  }

  /** Opens the choice of the player's general. */
  onChoose(): void {
    UIManager.instance.open(ViewModule.CROSSBATTLE_SELECT_GENERAL_VIEW);
  }

  /** Opens the list of all flags. */
  onFlags(): void {
    UIManager.instance.open(ViewModule.CROSSBATTLE_DROP_FLAG_ALL_VIEW);
  }

  /** Opens the player's flags from the last beaten target. */
  onOwnFlags(): void {
    const { team, msg } = CrossBattle.instance;
    // Finds the highest set bit: progress 5 is binary 101, has 29 leading zeros in 32 bits and
    // gives 2. Progress 0 gives -1. A mark of 0 in the last victory still wins over this, because
    // ?? passes over null and undefined only.
    const highest = 31 - Math.clz32(team?.progress ?? 0);
    const last = msg.lastVictory?.mark ?? highest;
    UIManager.instance.open(ViewModule.CROSSBATTLE_SELF_DROP_FLAG_VIEW, last);
  }

  onLeaveTeam(): void {
    MessageBox.Show(getText('crossBattle.askLeave'), '', () => {
      CrossBattle.instance.msg.leaveTeamReq();
    });
  }

  /** The player keeps his seat, and can come back. */
  onClose(): void {
    leaveFight();
  }
}

interface MemberItem extends Component {
  updateData(member: CrossBattlePlayer): void;
}

/** An item for each member. They stay in place, so that nobody is lost from under a finger. */
function fill<Item extends MemberItem>(
  list: Node,
  members: readonly CrossBattlePlayer[],
  prefab: PrefabElement,
  type: ComponentType<Item>,
): void {
  // Items are added here but not removed; spare ones are hidden below and used again when the team
  // grows. With five items and three members, indexes 3 and 4 find no member and go inactive.
  while (list.children.length < members.length) {
    list.addChild(instantiate(prefab));
  }
  for (const [index, node] of [...list.children].entries()) {
    const member = members[index];
    node.active = member !== undefined;
    if (member) {
      node.getComponent(type)?.updateData(member);
    }
  }
}
