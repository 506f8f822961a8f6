/*
 * Shows the teams against the selected boss and handles creating, inviting, kicking, leaving and
 * setting out. The state lives in the account's knightTower: _refresh() reads it and sets
 * pictures, texts, panels and buttons, while the button methods check it, send requests and
 * sometimes change teamState ahead of the answer. Two values matter together: teamState gives the
 * player's part in a team, and selfTeamId is -1 until a team has an id. KnightTowerView calls the
 * update methods when new data arrives and supplies the callback for changing panels.
 */
import { Account } from '@/cache/account/Account';
import { TEAM_LINK } from '@/cache/chat/ChatInvitation';
import { lineTo } from '@/cache/chat/lineTo';
import { VexaConfig } from '@/config/VexaConfig';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { CropsStateEnum } from '@/core/enum/CropsEnum';
import {
  KnightTowerShowEnum,
  KnightTowerTeamCountryLimitEnum,
  KnightTowerTeamEnum,
} from '@/core/enum/KnightTowerEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, Node, ref, Sprite } from '@/engine';
import { Connection } from '@/network/Connection';
import { exactId } from '@/network/exactId';
import { Protocol } from '@/network/protocol/Protocol';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import { pictureName } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { KnightTowerDropList } from './KnightTowerDropList';
import { KnightTowerTeamLimit } from './KnightTowerTeamLimit';
import { KnightTowerTeamList } from './KnightTowerTeamList';
import { KnightTowerTeamMember } from './KnightTowerTeamMember';

const { NONE, TEAM_LEADER, TEAM_MEMBER } = KnightTowerTeamEnum;

/** Milliseconds from one invitation to the next. */
const INVITE_PAUSE = 3000;
/** The pictures of the bosses are counted from here. */
const FIRST_PICTURE = 6021;

/** Teams against a boss: the list of all, and the player's own or the settings of a new one. */
export class KnightTowerTeamView extends UIView {
  private _bossPicture = ref(Sprite, 'left_node/portrait/boss');
  private _difficulty = ref(Label, 'left_node/difficulty');
  private _drops = ref(KnightTowerDropList, 'left_node/reward_list');
  private _title = ref(Label, 'team/team_list/team_title');
  private _list = ref(KnightTowerTeamList, 'team/team_list/list');
  private _noTeam = ref(Node, 'team/team_list/no_team');
  private _infoTitle = ref(Label, 'team/team_info/team_limit_title');
  private _limit = ref(KnightTowerTeamLimit, 'team/team_info/team_limit');
  private _member = ref(KnightTowerTeamMember, 'team/team_info/team_member');
  private _signOutBtn = ref(Node, 'sign_out_btn');
  private _createBtn = ref(Node, 'btn_group/create_btn');
  private _fireBtn = ref(Node, 'btn_group/fire_btn');
  private _invitationBtn = ref(Node, 'btn_group/invitation_btn');
  private _dissolutionBtn = ref(Node, 'btn_group/dissolution_btn');
  private _kickBtn = ref(Node, 'btn_group/kick_btn');

  /**
   * Time of the last invitation sent; 0 means none yet, so the first one need not wait.
   */
  private _clickCd = 0;
  private _callback: ((panel: KnightTowerShowEnum) => void) | null = null;
  private _boss: KnightBossRow | null = null;

  /** Hears which panel the player wants to see instead. */
  set changeCallback(callback: (panel: KnightTowerShowEnum) => void) {
    this._callback = callback;
  }

  override onEnable(): void {
    super.onEnable();
    this._refresh();
  }

  updateTeamList(): void {
    this._refresh();
    this._list.updateTeamList();
  }

  updateTeamMemberInfo(): void {
    this._refresh();
    this._member.updateMember();
  }

  // Display

  private _refresh(): void {
    const { teamNumInfo } = this._tower;
    const { knightTower } = StaticData.instance;
    this._boss = teamNumInfo && knightTower.getBossById(teamNumInfo.ident);
    // Comes before the early return, so that buttons and panels follow the team even while no boss
    // is known.
    this._updateState();
    if (!teamNumInfo || !this._boss) {
      return;
    }
    showAsyncImage(this._bossPicture, pictureOf(this._boss));
    const { ident, chaos_level } = teamNumInfo;
    this._difficulty.text = getText('kingtower.difficulty', chaos_level);
    const troop = knightTower.getTroopByIdLevel(ident, chaos_level);
    if (troop) {
      this._drops.show(troop.Reward);
    }
    this._title.text = `${this._boss.name} ${getText('kingtower.team.recruit')}`;
  }

  private _updateState(): void {
    const { teamState, teamInfoMap } = this._tower;
    // A leader has the dismiss button instead. For a player without a team this one leads back to
    // the choice of the boss.
    this._signOutBtn.active = teamState !== TEAM_LEADER;
    this._createBtn.active = teamState === NONE;
    const { _fireBtn, _invitationBtn, _dissolutionBtn, _kickBtn } = this;
    for (const button of [_fireBtn, _invitationBtn, _dissolutionBtn, _kickBtn]) {
      button.active = teamState === TEAM_LEADER;
    }
    // The state must be NONE as well: with an empty map but a team being created, the list panel
    // is shown.
    if (teamState === NONE && teamInfoMap.size === 0) {
      this._showNoTeam();
    } else {
      this._showTeamList();
    }
  }

  /** Shows the text for an empty list, once the server has answered. */
  private _showNoTeam(): void {
    this._list.node.active = false;
    // Until the first answer the list may be empty merely because nothing has arrived, so the text
    // stays hidden.
    this._noTeam.active = this._tower.isFirstInConnect;
    this._limit.node.active = true;
    this._member.node.active = false;
  }

  private _showTeamList(): void {
    // Goes by the id, not by teamState. After a click on create the player already counts as
    // leader, but the settings stay in view until the new team has its id.
    const hasTeam = this._tower.selfTeamId !== -1;
    this._list.node.active = true;
    this._noTeam.active = false;
    this._limit.node.active = !hasTeam;
    this._member.node.active = hasTeam;
    this._infoTitle.text = getText(`kingtower.team.${hasTeam ? 'myteam' : 'careate'}`);
  }

  private get _tower() {
    return Account.get().role.knightTower;
  }

  // Buttons

  _onCreateBtn(): void {
    const { teamNumInfo } = this._tower;
    const { countryLimit, isSameServer } = this._limit;
    const { cropsState } = Account.get().role.crops;
    const isForCorps = countryLimit === KnightTowerTeamCountryLimitEnum.CORP_LIMIT;
    // A team for the corps only needs a leader who belongs to one.
    if (isForCorps && cropsState !== CropsStateEnum.CROPS) {
      warn('milleniumprison.error1');
      return;
    }
    if (!teamNumInfo || !this._boss) {
      return;
    }
    // The limit itself suffices: with a lvLimit of 30, level 29 is turned away and level 30
    // passes.
    if (Account.get().role.level < this._boss.lvLimit) {
      warn('crossBattle.text45', this._boss.lvLimit);
      return;
    }
    const { ident, chaos_level } = teamNumInfo;
    void AudioMgr.instance.playSfx('33-Attack1');
    // MasterShowView reads these two when it starts, to offer the same difficulty again for this
    // boss.
    VexaConfig.KNIGHT_SELECT_BOSS_ID = ident;
    VexaConfig.KNIGHT_SELECT_DIFFICULTY_LEVEL = chaos_level;
    const level = { boss_level: chaos_level };
    Connection.get().send(Protocol.C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID, level);
    const team = {
      ident,
      limit_level: countryLimit,
      server_limit: isSameServer ? 1 : 0,
      chaos_level,
    };
    // Either message counts as the answer to the request.
    const answers = [
      Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO,
      Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE,
    ];
    ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_CREATE, team, answers, {
      onRefusal: () => {
        // A refusal ends the team only while it has no id; a team that has one in the meantime is
        // kept.
        if (this._tower.selfTeamId === -1) {
          this._forgetTeam();
        }
      },
    });
    // Set without waiting for the answer. If the server refuses, _forgetTeam() takes it back to
    // NONE.
    this._tower.teamState = TEAM_LEADER;
  }

  _onFireBtn(): void {
    const { selfTeamMemberInfo } = this._tower;
    if (!selfTeamMemberInfo || !this._boss) {
      return;
    }
    // The boss's minCount is enough to set out; the team need not be full.
    if (selfTeamMemberInfo.player_data_ary.length < this._boss.minCount) {
      warn('milleniumprison.lackplayer');
    } else {
      UIManager.instance.open(ViewModule.KNIGHT_FIGHT_VIEW);
    }
  }

  _onInvitationBtn(): void {
    // After an invitation at 10000, one at 12999 is held back and one at 13000 goes out.
    if (this._clickCd !== 0 && clock.now - this._clickCd < INVITE_PAUSE) {
      inform('lk.tech.error4');
      return;
    }
    const { selfTeamInfo: team } = this._tower;
    if (!team || !this._boss) {
      return;
    }
    // The pause starts only here, so a click that found no team or boss costs no waiting time.
    this._clickCd = clock.now;
    const { crops_id, country_limit, server_id, create_id, player_count, is_first } = team;
    const call = is_first
      ? getText('dialog.af.info9') + getText('dialog.af.info12')
      : getText('dialog.af.info14');
    // Four values, joined with commas behind TEAM_LINK at the end of the message. Their order is
    // part of the link's format.
    const link = [ChatShowType.KNIGHT_TOWER, this._boss.ident, server_id, exactId(create_id)];
    const content = [
      this._boss.name,
      'Boss',
      getText('dialog.af.info17', team.limit_level),
      call,
      player_count,
      getText('dialog.af.info13'),
      TEAM_LINK,
      link.join(','),
    ].join('');
    const { CHAT_CROPS, CHAT_COUNTRY, CHAT_ALL } = ChatMsgType;
    // The invitation goes where those who may join can read it. Corps comes before country: with
    // both above 0 it is sent to the corps.
    const channel = crops_id > 0 ? CHAT_CROPS : country_limit > 0 ? CHAT_COUNTRY : CHAT_ALL;
    Connection.get().send(Protocol.C_2_S_CHAT_MSG, lineTo(channel, content));
    inform('crossBattle.invited');
  }

  _onSignOutBtn(): void {
    // A member leaves the team but stays on this panel; otherwise no team is left behind and only
    // the panel changes.
    if (this._tower.teamState === TEAM_MEMBER) {
      this._leave();
      this._tower.teamState = NONE;
    } else {
      this._callback?.(KnightTowerShowEnum.SHOW_MASTER);
    }
  }

  _onDissolution(): void {
    this._leave();
    // Takes effect only for a team without an id. With an id it changes nothing, and the state
    // waits for the server's messages.
    this._forgetTeam();
  }

  /** Ends a team that the server has never made, and so cannot dismiss. */
  private _forgetTeam(): void {
    if (this._tower.selfTeamId === -1) {
      this._tower.teamState = NONE;
      // A refusal can arrive after the view has been destroyed; the state is still reset, but
      // there is nothing left to draw.
      if (this.isValid) {
        this._refresh();
      }
    }
  }

  _onKickBtn(): void {
    const member = this._member.curSelectMember;
    if (!member) {
      inform('knight.text4');
      return;
    }
    const { name, server_id } = member;
    // Choosing oneself is passed over without a message, as a leader leaves by dismissing the
    // team.
    if (!this._tower.isSelf(server_id, name)) {
      ask(
        Protocol.C_2_S_KNIGHT_TOWER_TEAM_KICK,
        {
          player_name: name,
          server_id,
        },
        Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO,
      );
    }
  }

  private _leave(): void {
    // One request serves both cases: a member's leaving and a leader's dismissal, hence the two
    // possible answers.
    ask(Protocol.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, {}, [
      Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE,
      Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS,
    ]);
  }
}

/** The number behind the "_" of its icon chooses the picture of a boss. */
function pictureOf({ icon }: KnightBossRow): string {
  // An icon named "boss_3" gives 6021 + 3, so the file is bz6024_ui02. The name needs digits right
  // after its first "_", or the number becomes NaN.
  const [, piece = ''] = pictureName(icon).split('_');
  const number = FIRST_PICTURE + Number.parseInt(piece, 10);
  return `${VexaPath.IMAGES_UI}modules/knight_tower/bz${number}_ui02`;
}
