/*
 * Draws one member of the team: name, level, leader's icon, ready mark and the colours of the
 * choice. The list hands over the player with init and then sets isChosen; both end in updateData,
 * which reads the toggle to pick the colours. The list also reads data back to learn whom a tap
 * has chosen.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Toggle } from '@/engine';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { KitSprite } from '@/theme';

const AWAY = 0x8b8b8b;
const CHOSEN = { name: 0xffffff, level: 0xffffcc };
const RESTING = { name: 0x78a3a1, level: 0x78a3a1 };

/** The leader has nobody beside him: his name can be longer. */
const LEADER_WIDTH = 200;

/** The name of a member below his table; a tap chooses him. */
export class MemberItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _toggle = ref(Toggle, '');
  private _memberName = ref(Label, 'member_name');
  private _memberLevel = ref(Label, 'member_level');
  private _leaderIcon = ref(Node, 'leader_icon');
  private _ready = ref(Node, 'ready');

  private _data: CrossBattlePlayer | null = null;

  /**
   * Null until the first init. A hidden row keeps its last member, since the list does not call
   * init for an empty seat.
   */
  get data(): CrossBattlePlayer | null {
    return this._data;
  }

  override init(data: CrossBattlePlayer): void {
    this._data = data;
    this.updateData();
  }

  makeRoomForLeader(): void {
    this.node.width = LEADER_WIDTH;
    // The label gets 188 of the 200, which leaves 12 free.
    this._memberName.maxWidth = LEADER_WIDTH - 12;
  }

  set isChosen(isChosen: boolean) {
    // The toggle must be turned first, because updateData reads the choice from it.
    this._toggle.setSilently(isChosen);
    this.updateData();
  }

  updateData(): void {
    const { _data: member } = this;
    // The list redraws its rows after a tap, including those of seats that nobody has taken yet.
    if (!member) {
      return;
    }
    const { isChecked } = this._toggle;
    this._memberName.text = `[${member.serverName}]${member.name}`;
    this._memberLevel.text = `Lv.${member.level}`;
    this._leaderIcon.active = CrossBattle.instance.isTeamLeader(member);
    this._ready.active = member.ready !== 0;
    const colours = isChecked ? CHOSEN : RESTING;
    const isAway = member.offline !== 0;
    // Being away outranks the choice for the text, while the ground below still shows that the row
    // is chosen.
    this._memberName.node.color = isAway ? AWAY : colours.name;
    this._memberLevel.node.color = isAway ? AWAY : colours.level;
    this._ground.part = isChecked ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
  }
}
