/*
 * Shows one member's name, power, head and rank in a row, and lets the leader ask to remove him.
 * updateData keeps the member and sets every part anew, so a row can be given another member at
 * any time. onKickClick then works on the member kept last.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { askToKick } from './askToKick';

const NAME = 0xffffe6;
const POWER = 0xfeffaa;
const AWAY = 0x9c9890;

/** A member of the team beside the map of the raid. */
export class FightMemberItem extends UIItem {
  private _ground = ref(KitSprite, '');
  private _headIcon = ref(Sprite, 'icon');
  private _leaderIcon = ref(Node, 'leader_icon');
  private _memberName = ref(Label, 'member_name');
  private _memberPower = ref(Label, 'member_power');
  private _kick = ref(Node, 'kick');

  /**
   * Null until the first updateData; a tap on the kick button before that does nothing.
   */
  private _data: CrossBattlePlayer | null = null;

  get data(): CrossBattlePlayer | null {
    return this._data;
  }

  updateData(member: CrossBattlePlayer): void {
    this._data = member;
    const { instance: raid } = CrossBattle;
    const isSelf = raid.isSelfMember(member);
    this._memberName.text = `[${member.serverName}]${member.name}`;
    this._memberPower.text = getText('dialog.ancientBattle.text18') + inShort(member.power, 1);
    // With a member, isTeamLeader asks about him; without one, as on the next line, about the
    // player himself.
    this._leaderIcon.active = raid.isTeamLeader(member);
    // The leader sees the button on the rows of the others, but not on his own.
    this._kick.active = raid.isTeamLeader() && !isSelf;
    this._ground.part = isSelf ? 'ui/kit/listRowOwn' : 'ui/kit/listRow';
    // Any value of offline other than 0 greys both the name and the power.
    const isAway = member.offline !== 0;
    this._memberName.node.color = isAway ? AWAY : NAME;
    this._memberPower.node.color = isAway ? AWAY : POWER;
    const head = Formula.generalIcon(member.imgType, member.imgID);
    showAsyncImage(this._headIcon, head ?? '');
  }

  onKickClick(): void {
    // Asked again at the tap, since the button shows only who led at the last update.
    if (this._data && CrossBattle.instance.isTeamLeader()) {
      askToKick(this._data);
    }
  }
}
