/*
 * Shows the card of one house and lets the player act on it. init stores the lord's record and the
 * country's id, and start subscribes to events and fills the card from them, so init has to come
 * first. The relation worked out from country, name and server decides which buttons stand on the
 * right and what the first one does. The public message and the portrait come later, with the
 * server's answer to a request sent while the card is filled. When the server sends the lord's
 * record anew, the card is filled again from the start.
 */
import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CountDown } from '@/core/common/CountDown';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, refs, Sprite } from '@/engine';
import { pictureOfSkin } from '@/modules/area/CityShapeItem';
import { writeLetter } from '@/modules/mail/writeLetter';
import { PLACE_ACTIONS } from '@/modules/main_city/menuActions';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NationalWarCityMember } from '@/network/protocol/ProtocolNewWorld';
import { parseColor } from '@/static_data/color';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';

/** Relation of the player to a house. */
enum CITY_TYPE {
  NONE = 0,
  SELF = 1,
  FRIEND = 2,
  ENEMY = 3,
}
const { NONE, SELF, FRIEND, ENEMY } = CITY_TYPE;

/** Texts of the buttons in their order; an empty one hides its button. */
const BUTTONS: Readonly<Record<CITY_TYPE, readonly string[]>> = {
  [NONE]: [],
  [SELF]: ['area.enter', 'area.changeMsg', 'area.changeFlag', 'area.changeShape'],
  [FRIEND]: ['area.mail'],
  [ENEMY]: ['area.attack'],
};

/** Texts for a refused attack, by the server's answer. */
const REFUSALS: Readonly<Record<number, string>> = {
  1: 'cs.battle.text43',
  2: 'cs.battle.text43',
  4: 'battle.failed.text6',
};

/** Card of a house in the new world, with the player's actions there. */
export class NewWorldBuildingInfoUI extends UIView {
  /**
   * Labels inside the buttons, in the order of the texts in BUTTONS; the button that is shown or
   * hidden is the parent of its label's node.
   */
  _rightBtns = refs(Label);

  private _house = ref(Sprite, 'panel/leftBg/house');
  private _iconBg = ref(Sprite, 'panel/leftBg/iconBg');
  private _flag = ref(Sprite, 'panel/leftBg/flag');
  private _name = ref(Label, 'panel/leftBg/name/desc');
  private _level = ref(Label, 'panel/leftBg/level/desc');
  private _state = ref(Label, 'panel/leftBg/state/desc');
  private _protect = ref(Label, 'panel/leftBg/protect/desc');
  private _leaveMsg = ref(Label, 'panel/leftBg/descNode/desc');
  private _changeMsgBtn = ref(Node, 'panel/rightBtns/btn_2');

  private _memberData!: NationalWarCityMember;
  private _countryId = -1;
  private _viewType = NONE;
  /** Public message on the house. */
  private _message = '';
  private readonly _downProtectTime = new CountDown(
    this,
    (left) => this._showProtectDesc(left),
    () => this._showProtectDesc(0),
  );

  /**
   * Stores the arguments without touching any node; start reads _memberData at once and would fail
   * without it.
   */
  override init(member: NationalWarCityMember, countryId: number): void {
    this._memberData = member;
    this._countryId = countryId;
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_INFO, this._s2cNewWorldPlayerInfo);
    this.on(EventEnum.NEW_WORLD_CHANGE_LEAVE_MSG, this._onChangeLeaveMsg);
    this.on(EventEnum.NEW_WORLD_CITY_INFO_BEGIN, this._legionInfoBegin);
    this.on(EventEnum.ON_CITY_SKIN_CHANGE, this._showHouse);
    this._updateInfo();
  }

  /**
   * Protection ends at the very second of protect_time: with equal times the house can already be
   * attacked.
   */
  get isProtect(): boolean {
    return this._memberData.protect_time > KeepAlive.instance.serverUTCTime;
  }

  // Lord of the house

  private _updateInfo(): void {
    const { acc_id, server_id, name, level, protect_time } = this._memberData;
    // The answer arrives in _s2cNewWorldPlayerInfo, which completes the card with message and
    // portrait.
    this.watch(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO, { acc_id, server_id });
    this._setViewType();
    this._name.text = name;
    this._level.text = level;
    this._showState();
    this._showHouse();
    // Country 0 has no flag to load, so the picture stays as it is.
    if (this._countryId) {
      showAsyncImage(this._flag, `${VexaPath.COMMAND_UI}ui_d_828_${this._countryId}`);
    }
    // When no countdown starts, its callbacks cannot set the text, so it is set here.
    if (!this._downProtectTime.run(protect_time)) {
      this._showProtectDesc(0);
    }
  }

  /**
   * Country is compared before name and server. In the player's own country his own house gives
   * SELF and another lord's FRIEND; a house of another country gives ENEMY even if name and server
   * are his.
   */
  private _setViewType(): void {
    const isFriend = this._countryId === Account.get().role.countryId;
    const friend = isPlayer(this._memberData.name, this._memberData.server_id) ? SELF : FRIEND;
    this._viewType = isFriend ? friend : ENEMY;
    // A label beyond the end of the list gets undefined: FRIEND has one text, so the label at
    // index 0 shows it and those from index 1 on are hidden with their buttons.
    this._rightBtns.forEach((label, index) => {
      const text = BUTTONS[this._viewType][index];
      const button = label.node.parent;
      if (button) {
        button.active = text !== undefined;
      }
      label.text = text === undefined ? '' : getText(text);
    });
    // Hidden until the present message has come, so that it cannot be overwritten unseen.
    this._changeMsgBtn.active = false;
  }

  private _showState(): void {
    const state = StaticData.instance.types.getNewWorldAttackObj(this._memberData.attack_val);
    // Without an entry for this attack_val the former text and colour stay.
    if (state) {
      this._state.text = state.name;
      this._state.node.color = parseColor(state.color);
    }
  }

  private _showHouse(): void {
    showAsyncImage(this._house, pictureOfSkin(this._memberData.city_skin));
  }

  private _showProtectDesc(left: number): void {
    this._protect.text = left > 0 ? DateTimeUtil.downTime(left) : getText('area.canAttack');
  }

  private _s2cNewWorldPlayerInfo(card: Answers['S_2_C_NEWWORLD_PLAYER_INFO']): void {
    const { name, server_name } = this._memberData;
    // Answers about other lords reach this handler too. Without the comparison their message would
    // replace this one and be offered for editing.
    if (card.name !== name || card.server_name !== server_name) {
      return;
    }
    this._showMessage(card.leave_msg);
    // _message now holds the present words, so the editor can start from them; in houses of others
    // the button stays hidden.
    this._changeMsgBtn.active = this._viewType === SELF;
    const portrait = Formula.generalIcon(card.img_type, card.img_id);
    if (portrait) {
      showAsyncImage(this._iconBg, portrait);
    }
  }

  private _showMessage(text: string): void {
    this._message = text;
    // The placeholder goes to the label alone. _message stays empty, so the editor does not open
    // with the placeholder as the player's words.
    this._leaveMsg.text = text || getText('newWorld.house.blank');
  }

  /** Updates the lord, who may have moved or been attacked. */
  private _legionInfoBegin({
    city_legion_ary,
  }: Answers['S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN']): void {
    const { member_id, server_id, name } = this._memberData;
    // Member id, server and name must agree together. If the lord is not in this list, the card
    // keeps its last record.
    const member = city_legion_ary.find(
      (one) => one.member_id === member_id && one.server_id === server_id && one.name === name,
    );
    if (member) {
      this._memberData = member;
      this._updateInfo();
    }
  }

  // Buttons

  onFirst(): void {
    // The first button carries the text at index 0 of BUTTONS, so these branches have to match
    // that table: enter, write a letter, attack.
    if (this._viewType === SELF) {
      PLACE_ACTIONS.mainCityBtn();
    } else if (this._viewType === FRIEND) {
      writeLetter(this._memberData.name);
    } else if (this.isProtect) {
      inform('battle.failed.text6');
    } else {
      this._attack();
    }
  }

  onMessage(): void {
    UIManager.instance.open(ViewModule.CHANGE_LEAVE_MSG_UI, this._message);
  }

  onFlag(): void {
    UIManager.instance.open(ViewModule.AREA_CITY_CHANGE_FLAG, this._memberData.flag_name);
  }

  onSkin(): void {
    UIManager.instance.open(ViewModule.AREA_CITY_CHANGE_SKIN);
  }

  private _attack(): void {
    const { acc_id, server_id, name } = this._memberData;
    const { C_2_S_NEWWORLD_ATTACK_PLAYER, S_2_C_NEWWORLD_ATTACK_ENEMY } = Protocol;
    ask(C_2_S_NEWWORLD_ATTACK_PLAYER, { acc_id, server_id }, S_2_C_NEWWORLD_ATTACK_ENEMY, {
      onAnswer: ({ error, report_id, add_ress }) => {
        // Zero and negative codes mean that the battle took place. Of the positive ones 1, 2 and 4
        // have a text, and others pass without a message.
        if (error <= 0) {
          Account.get().role.battle.showBattle(report_id, add_ress);
        } else if (REFUSALS[error]) {
          inform(REFUSALS[error], name);
        }
      },
    });
  }

  private _onChangeLeaveMsg({ msg }: { msg: string }): void {
    // The new words are shown without waiting for an answer, and _showMessage also keeps them for
    // the next time the editor is opened.
    Connection.get().send(Protocol.C_2_S_CHANGE_LEAVE_MSG, { leave_msg: msg });
    this._showMessage(msg);
  }
}
