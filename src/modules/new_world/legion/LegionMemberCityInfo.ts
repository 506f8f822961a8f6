/*
 * Shows a player by name first and completes the card from the server's answer. The member passed
 * to init supplies the name and the two ids for the request that start sends. _onPlayerInfo then
 * adds level, message, flag and portrait and enables the mail button, which stays disabled until
 * that answer has come.
 */
import type { LegionMemberInfo } from '@/cache/new_world/LegionMemberInfo';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { Button, Label, ref, Sprite } from '@/engine';
import { writeLetter } from '@/modules/mail/writeLetter';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { levelText } from '@/utils/levelText';

const BOX = 'container';

/** A player met in the new world. */
export type Stranger = Pick<LegionMemberInfo, 'name' | 'accId' | 'serverId'>;

/** Card of a player in the new world, with the button to write to him. */
export class LegionMemberCityInfo extends UIView {
  private _mailBtn = ref(Button, `${BOX}/btn_mail`);
  private _name = ref(Label, `${BOX}/infoLayout/name/rightLabel`);
  private _level = ref(Label, `${BOX}/infoLayout/level/rightLabel`);
  private _message = ref(Label, `${BOX}/msg_content`);
  private _flag = ref(Sprite, `${BOX}/flag`);
  private _icon = ref(Sprite, `${BOX}/a168/icon`);

  /**
   * Set by init before start reads it; the ids serve the request, the name serves the label, the
   * answer check and the letter.
   */
  private _member!: Stranger;

  override init(member: Stranger): void {
    this._member = member;
  }

  override start(): void {
    super.start();
    const { name, accId: acc_id, serverId: server_id } = this._member;
    this._name.text = name;
    this._mailBtn.interactable = false;
    // The handler is registered before the request goes out, so the answer cannot arrive unheard.
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_INFO, this._onPlayerInfo);
    Connection.get().send(Protocol.C_2_S_FOLLOWER_INFO, { player_name: name });
    this.watch(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO, { acc_id, server_id });
  }

  /** Fills the card, unless the answer is about another player. */
  private _onPlayerInfo(card: Answers['S_2_C_NEWWORLD_PLAYER_INFO']): void {
    // The request goes by account and server id, but the answer is matched by name; an answer with
    // another name leaves the card as it is, mail button included.
    if (card.name !== this._member.name) {
      return;
    }
    this._level.text = levelText(card.level);
    this._message.text = card.leave_msg;
    this._mailBtn.interactable = true;
    showAsyncImage(this._flag, `${VexaPath.UI}common/d/d1039_${card.country_id}`);
    // Formula.generalIcon may give no path for a picture type and id, while showAsyncImage is
    // handed a string in either case.
    showAsyncImage(this._icon, Formula.generalIcon(card.img_type, card.img_id) ?? '');
  }

  onMail(): void {
    writeLetter(this._member.name);
  }
}
